/*
 * Runs a support desk whose tickets live in an array in memory, not in the database. Each request
 * is first tied to an owner, through a full session or a token for a proven address, and sees only
 * the tickets of that owner. Customers write through the routes, and the desk replies through
 * actions on the office list; both work on the same ticket objects, so a change on one side shows
 * at once on the other.
 */
import { checkCaptcha } from '../captcha.ts';
import { refuse, type Sandbox } from '../context.ts';
import { sendCode, takeCode } from '../mail.ts';
import { type Exchange, type Here, ok, text } from './api.ts';

interface Message {
  id: number;
  authorIsCustomer: boolean;
  time: string;
  message: string;
  uploadedFileName?: string;
}
interface Ticket {
  id: number;
  /** The account's id, or the address that somebody has proven. */
  owner: string;
  title: string;
  category: string;
  /**
   * A ticket is open at first, pending after an answer from the desk, and closed when either side
   * ends it.
   */
  status: string;
  messages: Message[];
  /** What else was told: the details of a deposit, and each file by name, type and size. */
  details: Record<string, unknown>;
}

/**
 * The support desk. Its tickets last as long as the sandbox runs. A test answers one with `sandbox.decide`, a person on the
 * page /office; what was sent, `sandbox.carriedOut` tells.
 */
export function support(api: Exchange, sandbox: Sandbox) {
  const { everyone, region } = api;
  const { db, now, tokens } = sandbox;
  const tickets: Ticket[] = [];
  // Tickets and messages share this counter. Outside TOVRA_US the first ticket is 1001, its first
  // message 1002, and a ticket opened after that 1003.
  let last = region === 'TOVRA_US' ? 5000 : 1000;

  /** Who lost the second factor may still write, with a proven address. */
  const ownerOf = (call: Here) => {
    const { userId, exchange } = call.var.session ?? {};
    // A session that still waits for approval or owes a factor does not count, and the support
    // token has to do instead.
    if (userId && exchange && !exchange.waitsForApproval && !exchange.owesFactor) return userId;
    const claims = tokens.read(call.req.header('authorization')?.replace('Bearer ', ''));
    // The expiry is in seconds, as usual in such tokens, while now() is in milliseconds.
    if (!claims?.support || Number(claims.exp) * 1000 < now()) refuse(401, 'Not logged in');
    const address = String(claims?.support);
    // An address that belongs to a user becomes that user's id, so the same tickets appear with a
    // support token as after signing in. Otherwise the address itself is the owner.
    return db.all('user').find(({ email }) => email === address)?.id ?? address;
  };
  const find = (call: Here) => {
    const owner = ownerOf(call);
    return (
      tickets.find((one) => one.owner === owner && String(one.id) === call.req.param('id')) ??
      refuse(404, 'Ticket not found')
    );
  };
  const told = ({ id, title, category, status }: Ticket) => ({ id, title, category, status });
  // Leaves the status alone, so callers that want it changed do that themselves.
  const say = (ticket: Ticket, message: string, authorIsCustomer: boolean, uploadedFileName?: string) => {
    last += 1;
    ticket.messages.push({
      id: last,
      authorIsCustomer,
      time: new Date(now()).toISOString(),
      message,
      uploadedFileName,
    });
  };
  // The ticket starts without messages. Both callers add one straight away, and the office list
  // quotes the latest.
  const open = (owner: string, title: string, category: string, details: Ticket['details'] = {}) => {
    last += 1;
    const ticket: Ticket = { id: last, owner, title, category, status: 'open', messages: [], details };
    tickets.push(ticket);
    return ticket;
  };
  // Only the description of a file is kept, never its contents.
  const describe = (value: unknown) =>
    value instanceof File ? { name: value.name, type: value.type, size: value.size } : value;

  everyone.get('/api/support/tickets', (call) => {
    const owner = ownerOf(call);
    return ok(call, tickets.filter((one) => one.owner === owner).map(told));
  });
  everyone.post('/api/support/tickets', (call) => {
    const owner = ownerOf(call);
    const { title, message, category, ...rest } = call.var.body;
    if (!text(title).trim()) refuse(400, 'Title is missing');
    // Whatever the form sends besides title, message and category ends up in the details.
    const details = Object.fromEntries(Object.entries(rest).map(([name, value]) => [name, describe(value)]));
    const ticket = open(owner, text(title), text(category), details);
    say(ticket, text(message), true);
    // Each file also gets a message of its own that carries its name, so that it shows in the
    // conversation.
    for (const value of Object.values(rest)) if (value instanceof File) say(ticket, ' ', true, value.name);
    return ok(call, told(ticket));
  });
  everyone.post('/api/support/open_video_ticket', (call) => {
    const ticket = open(ownerOf(call), 'Video upload', 'fiat deposit');
    say(ticket, 'Please record the video that the app asks for.', false);
    return ok(call, ticket.id);
  });
  everyone.get('/api/support/tickets/:id/messages', (call) => {
    const ticket = find(call as Here);
    return ok(call, { messages: ticket.messages, ticket: told(ticket) });
  });
  everyone.post('/api/support/tickets/:id/messages', (call) => {
    const ticket = find(call as Here);
    const { message, supportFile } = call.var.body;
    if (ticket.status === 'closed') refuse(400, 'This ticket is closed');
    // Exactly 50,000,000 bytes still pass.
    if (supportFile instanceof File && supportFile.size > 50_000_000) refuse(413, 'Payload too large');
    say(ticket, text(message), true, supportFile instanceof File ? supportFile.name : undefined);
    // A new message from the customer puts a pending ticket back to open.
    ticket.status = 'open';
    return ok(call);
  });
  everyone.post('/api/support/tickets/:id/status', (call) => {
    const ticket = find(call as Here);
    // Anything but "closed" opens the ticket, which is also the way to reopen a closed one.
    ticket.status = text(call.var.body.status) === 'closed' ? 'closed' : 'open';
    return ok(call);
  });
  everyone.post('/api/support/tickets/:id/mark_as_read', (call) => {
    // Nothing is recorded; the call only fails if the ticket is not the caller's.
    find(call as Here);
    return ok(call);
  });

  everyone.post('/api/support/verification_code', (call) => {
    checkCaptcha(sandbox, call.var.body);
    const email = text(call.var.body.email);
    // The address has to match that of an existing user exactly, including case.
    if (!db.all('user').some((user) => user.email === email)) refuse(400, 'No account has this email');
    sendCode(sandbox, { to: email, purpose: 'support' }, 'Contact support', {
      link: `${sandbox.url}/www/support/verification?authCode=@code@&remove=SupportAuthenticationStack`,
    });
    return ok(call);
  });
  everyone.post('/api/support/support_only_token', (call) => {
    const { to } = takeCode(sandbox, call.var.body.code, 'support');
    // The token lasts an hour. Its expiry is written in seconds because ownerOf multiplies it by
    // 1000.
    return ok(call, tokens.sign({ support: to, exp: Math.floor(now() / 1000) + 3600 }));
  });

  // The list is built anew on each call, so closed tickets drop out of it. The region in the name
  // keeps the desks of two regions apart.
  sandbox.office.set(`Tickets ${region}`, () =>
    tickets
      .filter(({ status }) => status !== 'closed')
      .map((ticket) => ({
        id: String(ticket.id),
        accountId: ticket.owner,
        text: `${ticket.title} (${ticket.category}, ${ticket.status}): ${ticket.messages.at(-1)?.message}`,
        actions: {
          Answer: () => {
            say(ticket, 'Thank you for writing. Have you read https://example.com/help already?', false);
            ticket.status = 'pending';
          },
          Close: () => {
            ticket.status = 'closed';
          },
        },
      })),
  );
}
