/*
 * Serves the signals that coin teams publish, along with their ratings, polls, teams and metrics.
 * Stored rows go out through the record builders near the top, which join team, author and poll
 * and fit ratings and votes to the profile that is reading. The list routes hand a predicate to
 * `feed`, which sorts, cuts out a page and only then builds records. New and edited signals both
 * pass through `written`, which settles who may write and under which name before anything is
 * stored. Voting changes a poll's `votes` map alone, and totals are added up on reading.
 */
import type { Context as Call } from 'hono';
import {
  coinRecord,
  type Env,
  type Fields,
  fields,
  flag,
  found,
  number,
  type Platform,
  page,
  refuse,
  type Sandbox,
} from './context.ts';
import { newId } from './db.ts';
import { send } from './mail.ts';
import { parseUtc, utc } from './market/market.ts';
import { profileOf } from './news.ts';
import type { Member, Poll, Signal, Team } from './records.ts';

/**
 * The keys double as the list of accepted categories: `written` refuses one without an entry here,
 * and `signalRecord` sends the value as its description.
 */
const categories: Record<string, string> = {
  COMMUNITY: 'Community',
  EMERGENCY: 'Emergency',
  MARKETING: 'Marketing',
  TECHNICAL: 'Technical',
};

/** The spans of a text that can be tapped: addresses, and coins written as $BTC. */
function richText(sandbox: Sandbox, text: string) {
  const { market, url } = sandbox;
  // An address runs to the next white space, while a coin is a dollar sign and 2 to 8 capitals or
  // digits. In "Buy $BTC now" the span has offset 4 and length 4, dollar sign included, but the
  // captured symbol is BTC. Inside this callback `found` is the match and hides the imported
  // helper.
  const textItems = [...text.matchAll(/https?:\/\/[^\s]+|\$([A-Z0-9]{2,8})\b/g)].flatMap((found) => {
    const span = { offset: found.index, length: found[0].length, text: found[0] };
    // The capture group belongs to the coin half of the pattern, so a match without it is an
    // address.
    if (!found[1])
      return {
        ...span,
        textType: 'URL',
        token: found[0],
        metaData: { title: 'Read the whole announcement', ogImage: `${url}/media/news/${text.length}.svg?from=https` },
      };
    // The first coin with this symbol wins. An unknown symbol yields an empty array, which flatMap
    // drops, so it stays plain text.
    const coin = [...market.coins.values()].find(({ symbol }) => symbol === found[1]);
    return coin
      ? { ...span, textType: 'SYMBOL', token: coin.symbol, metaData: { coin: { id: coin.id, symbol: coin.symbol } } }
      : [];
  });
  return { text, textItems };
}

export function signals(api: Platform, sandbox: Sandbox) {
  const { db, now } = sandbox;
  const logo = (team: Team) => ({ cdnUrl: `${sandbox.url}/media/coins/${team.coinId}.svg` });
  const teamRecord = (team: Team) => ({
    id: team.id,
    name: team.name,
    slug: team.slug,
    useTeamNameForSignals: false,
    logoLight: logo(team),
    logoDark: logo(team),
    coin: coinRecord(sandbox, team.coinId),
  });
  // A user who is not in the store still gets a record with the id and placeholder names, so one
  // missing row does not break a whole list.
  const person = (id: string) => {
    const user = db.get('user', id);
    return { id, displayName: user?.displayName ?? '', username: user?.username ?? 'somebody' };
  };
  const authorRecord = (member: Member, team: Team) => ({
    user: person(member.userId),
    title: member.title,
    signalTeam: teamRecord(team),
  });
  const pollRecord = (poll: Poll, profileId: string) => {
    const vote = poll.votes[profileId];
    const own = Object.values(poll.votes);
    // Adds the votes held in the poll to the stored base counts. With counts of 10 and 5 and two
    // profiles voting for choice 1, the result is 10 and 7. The base is never raised by a vote, so
    // changing one's mind cannot count twice.
    const counts = poll.choices.map((_, i) => [
      `poll:${poll.id}:choice:${i}`,
      (poll.counts[i] ?? 0) + own.filter((choice) => choice === i).length,
    ]);
    // `status` is present only for a profile that has voted. The test is against undefined because
    // choice 0 is a valid vote.
    return {
      id: poll.id,
      text: poll.text,
      richText: richText(sandbox, poll.text),
      choices: poll.choices,
      counts: Object.fromEntries(counts),
      createdById: poll.createdById,
      dateStarted: poll.dateStarted,
      dateActive: poll.dateStarted,
      dateEnded: poll.dateEnded,
      ...(vote !== undefined && { status: { choiceId: vote } }),
    };
  };
  const signalRecord = (signal: Signal, { profileId }: { profileId: string }) => {
    const team = db.get('team', signal.teamId) as Team;
    // When the author is no longer among the members, the first member stands in, so a team with
    // signals needs at least one member.
    const author = team.members.find(({ userId }) => userId === signal.authorId) ?? (team.members[0] as Member);
    const poll = db.get('poll', signal.pollId);
    return {
      id: signal.id,
      text: signal.text,
      richText: richText(sandbox, signal.text),
      dateCreated: utc(signal.time),
      category: { id: signal.category, description: categories[signal.category] },
      sendAsPush: signal.sendAsPush,
      feedEntryType: 'signalTeamSignal',
      rating: signal.ratings[profileId] ?? { factuallyIncorrect: false, shilling: false },
      attributedAuthor: authorRecord(author, team),
      poll: poll ? pollRecord(poll, profileId) : null,
    };
  };
  // Sorting works in place, but on the new array that filter returns, so the order of what the
  // store handed out is untouched.
  const newest = (wanted: (signal: Signal) => boolean) =>
    db
      .all('signal')
      .filter(wanted)
      .sort((a, b) => b.time - a.time);
  const feed = (call: Call<Env>, wanted: (signal: Signal) => boolean) => {
    // The app's `afterCursor` is passed to `page` as `cursor`; the remaining query parameters go
    // along unchanged.
    const { afterCursor, ...query } = call.req.query();
    const { results, ...rest } = page(newest(wanted), { cursor: afterCursor, ...query }, 20);
    return { results: results.map((signal) => signalRecord(signal, call.var.session)), ...rest };
  };

  /** The signals of the coins that someone follows; of all coins for someone who follows none. */
  const followed = (profileId: string) => {
    // Gathers the watched coins over all portfolios of the profile; the set removes coins watched
    // in several of them.
    const coins = new Set(
      db.all('portfolio', profileId).flatMap(({ id }) => db.all('watch', id).map((one) => one.coinId)),
    );
    // Both sets are built once per call of `followed`, so the returned predicate costs one lookup
    // per signal. An empty coin set lets every team in.
    const teams = new Set(db.all('team').flatMap((team) => (!coins.size || coins.has(team.coinId) ? team.id : [])));
    return ({ teamId }: Signal) => teams.has(teamId);
  };
  api.get('/api/v1/profiles/self/signals/unread_count', (call) => {
    const { profileId } = call.var.session;
    const { signalsSeen } = profileOf(sandbox, profileId);
    // A profile that has never opened the list counts the last three days, 259,200,000 ms. The
    // comparison below is strict, so a signal from the very moment of the last visit counts as
    // read.
    const since = signalsSeen || now() - 3 * 86_400_000;
    return call.json({ unreadFeedCount: newest(followed(profileId)).filter(({ time }) => time > since).length });
  });
  api.get('/api/v1/profiles/self/signals', (call) => {
    const { profileId } = call.var.session;
    // Reading the list is what resets the unread count, whichever page is asked for. The profile
    // is spread first so that its other fields survive the write.
    db.put('profile', '', { ...profileOf(sandbox, profileId), signalsSeen: now() });
    return call.json(feed(call, followed(profileId)));
  });
  api.get('/api/v1/coins/:id/signals', (call) => {
    // Several teams may belong to one coin, so their signals are merged into one feed.
    const teams = db.all('team').filter((team) => team.coinId === call.req.param('id'));
    return call.json(feed(call, ({ teamId }) => teams.some(({ id }) => id === teamId)));
  });
  api.get('/api/v1/teams/:id/signals', (call) =>
    call.json(feed(call, ({ teamId }) => teamId === call.req.param('id'))),
  );
  api.get('/api/v1/signals', (call) =>
    call.json({ signal: signalRecord(found(db.get('signal', call.req.query('id')), 'Signal'), call.var.session) }),
  );
  api.put('/api/v1/signals/:id/rating', async (call) => {
    const signal = found(db.get('signal', call.req.param('id')), 'Signal');
    const given = await fields(call);
    const rating = { factuallyIncorrect: flag(given.factuallyIncorrect), shilling: flag(given.shilling) };
    // Ratings are keyed by profile: a new one replaces the reader's own earlier rating and leaves
    // those of others alone.
    const ratings = { ...signal.ratings, [call.var.session.profileId]: rating };
    return call.json({
      signal: signalRecord(db.put('signal', signal.teamId, { ...signal, ratings }), call.var.session),
    });
  });

  /** Writers post under their own name, ghostwriters under that of any author of their team. */
  const written = (call: Call<Env>, team: Team, given: Fields) => {
    const { userId, needs2fa, passed2fa } = call.var.session;
    // Someone who still owes the second factor is not matched as a member, and so gets the same
    // 403 as an outsider.
    const member = team.members.find((one) => one.userId === userId && (!needs2fa || passed2fa));
    if (!member?.roles.length) return refuse(403, 'Not a writer of this team');
    // A missing or empty author means that the caller writes as themselves.
    const authorId = given.attributedAuthorId || member.userId;
    const author = team.members.find((one) => one.userId === authorId);
    // The named member must be marked as an author even when it is the caller. Writing as somebody
    // else needs the ghostwriter role on top of that.
    if (!author?.author || (authorId !== userId && !member.roles.includes('TEAM_ROLE_GHOSTWRITER')))
      return refuse(403, 'Not allowed to write for this author');
    const { text = '', category = '' } = given;
    // Blank text is refused, yet the text is stored untrimmed and its full length counts: 1400
    // characters pass, 1401 do not. `refuse` has to end the call here, since the lines after it
    // rely on the checks.
    if (!text.trim() || text.length > 1400) refuse(400, 'Invalid text');
    if (!categories[category]) refuse(400, 'Invalid category');
    return { text, category, authorId };
  };
  api.patch('/api/v1/signals/:id', async (call) => {
    const signal = found(db.get('signal', call.req.param('id')), 'Signal');
    // Permission is checked against the team that owns the signal. Only text, category and author
    // are replaced, so time, ratings, poll and push flag stay, and an edit sends no further
    // notification.
    const changes = written(call, db.get('team', signal.teamId) as Team, await fields(call));
    return call.json({
      signal: signalRecord(db.put('signal', signal.teamId, { ...signal, ...changes }), call.var.session),
    });
  });
  api.post('/api/v1/teams/:id/signals', async (call) => {
    const team = found(db.get('team', call.req.param('id')), 'Team');
    const given = await fields(call);
    // `written` runs while the argument is being built, so a refusal comes before the write and
    // leaves nothing behind.
    const signal = db.put('signal', team.id, {
      id: newId(),
      teamId: team.id,
      ...written(call, team, given),
      pollId: given.pollId || undefined,
      sendAsPush: flag(given.sendAsPush),
      time: now(),
      ratings: {},
    });
    if (signal.sendAsPush) send(sandbox, 'Notification', `Signal from ${team.name}`, { text: signal.text });
    return call.json({ signal: signalRecord(signal, call.var.session) });
  });

  api.get('/api/v1/teams/self', (call) => {
    const { userId } = call.var.session;
    // Yields one entry per team the user belongs to, carrying the title held in that team; other
    // teams drop out through the empty array.
    const results = db.all('team').flatMap((team) => {
      const member = team.members.find((one) => one.userId === userId);
      return member ? [authorRecord(member, team)] : [];
    });
    return call.json({ results });
  });
  api.get('/api/v1/teams', (call) => {
    // With a slug the answer is a single `signalTeam`; without one it is a page of teams. The slug
    // is taken out so that `page` receives just the remaining parameters.
    const { slug, ...query } = call.req.query();
    const teams = db.all('team');
    if (slug)
      return call.json({
        signalTeam: teamRecord(
          found(
            teams.find((team) => team.slug === slug),
            'Team',
          ),
        ),
      });
    return call.json(page(teams.map(teamRecord), query));
  });
  api.get('/api/v1/teams/:id/users', (call) => {
    const team = found(db.get('team', call.req.param('id')), 'Team');
    const members = team.members.map(({ userId, ...rest }) => ({ user: person(userId), enabled: true, ...rest }));
    return call.json(page(members, call.req.query()));
  });

  const poll = (call: Call<Env>) => found(db.get('poll', call.req.param('id')), 'Poll');
  // Casts a vote when given a choice and withdraws it when called without one, which is how the
  // DELETE route uses it.
  const vote = (call: Call<Env>, choiceId?: number) => {
    const one = poll(call);
    const { profileId } = call.var.session;
    if (parseUtc(one.dateEnded) < now()) refuse(400, 'The poll has ended');
    // Choices are addressed by index. The PUT route turns an unusable number into -1, which has no
    // choice and is refused here.
    if (choiceId !== undefined && !one.choices[choiceId]) refuse(400, 'No such choice');
    // Takes the caller's earlier vote out of the map, so a withdrawal stores just the others and a
    // new vote replaces the old one.
    const { [profileId]: _, ...votes } = one.votes;
    const changed = db.put('poll', '', {
      ...one,
      votes: choiceId === undefined ? votes : { ...votes, [profileId]: choiceId },
    });
    return call.json({ poll: pollRecord(changed, profileId) });
  };
  api.get('/api/v1/polls/:id', (call) => call.json({ poll: pollRecord(poll(call), call.var.session.profileId) }));
  api.post('/api/v1/polls', async (call) => {
    const form = await call.req.parseBody({ all: true });
    // With `all`, a repeated form field arrives as an array and a single one as a plain value.
    // Wrapping and flattening gives a list either way, so one lone choice is counted as one and
    // refused.
    const choices = [form.choices ?? []].flat().map(String);
    if (choices.length < 2 || !form.text) refuse(400, 'A poll needs a question and two choices');
    if (!db.all('team').some((team) => team.members.some(({ userId }) => userId === call.var.session.userId)))
      refuse(403, 'Not a writer of any team');
    // The id is 101 plus the number of polls stored, so the fourth poll becomes 104. Dropping
    // polls would let an id come up twice.
    const made = db.put('poll', '', {
      // Their counters are found by a number.
      id: String(101 + db.all('poll').length),
      text: String(form.text),
      choices,
      counts: choices.map(() => 0),
      votes: {},
      createdById: String(form.createdById),
      dateStarted: String(form.dateStarted),
      dateEnded: String(form.dateEnded),
    });
    return call.json({ poll: pollRecord(made, call.var.session.profileId) });
  });
  api.put('/api/v1/polls/:id/vote', async (call) => vote(call, number((await fields(call)).choiceId, -1)));
  api.delete('/api/v1/polls/:id/vote', (call) => vote(call));

  // A team's figures. No screen shows them yet.
  const day = (n: number) => ({ count: 10 + n, date: utc(now() - n * 86_400_000) });
  // Worked out once, when the routes are set up, so the dates do not move with later requests.
  // Entries run backwards from that day: the first has count 10, the last has count 23 and lies 13
  // days earlier.
  const metrics = Array.from({ length: 14 }, (_, n) => day(n));
  api.get('/api/v1/teams/:id/followers/trending', (call) => call.json({ metrics }));
  api.get('/api/v1/teams/:id/signals/:signal/impressions', (call) => call.json({ metrics }));
  api.get('/api/v1/teams/:id/signals/all/metrics', (call) => call.json({ metrics: { impressions: 1840, taps: 212 } }));
  api.get('/api/v1/teams/:id/signals/metrics', (call) => {
    // Goes through the same feed as the team's signal list, so order and cursors agree with it.
    const { results, cursor } = feed(call, ({ teamId }) => teamId === call.req.param('id'));
    return call.json({ signalMetrics: results.map((signal) => ({ signal, metrics: { impressions: 184 } })), cursor });
  });
}
