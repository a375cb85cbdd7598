/*
 * Makes chosen calls go wrong on purpose and offers a web page to choose them. The middleware and
 * the pages work on the same `faults` array, which the caller passes in, so an entry added or
 * removed on the page counts from the next call on. The first entry that matches a call decides
 * alone; without one the call goes straight on.
 */
import type { HttpBindings } from '@hono/node-server';
import { Hono, type MiddlewareHandler } from 'hono';
import { html } from 'hono/html';
import { page } from './page.ts';

/** What goes wrong with the calls whose "METHOD /path" contains `match`. */
export interface Fault {
  match: string;
  /**
   * `fail`: refused without being carried out. `lose`: carried out, but no answer arrives. `hang`: nothing ever comes.
   * `late`: answered after `ms`. `twice`: carried out twice, as when a network repeats a request.
   */
  kind: 'fail' | 'lose' | 'hang' | 'late' | 'twice';
  status?: number;
  /** The answer's body for `fail`, or the text of its error. */
  body?: unknown;
  ms?: number;
  /** How many more calls it is for; without it, all of them. */
  times?: number;
}

const kinds = ['fail', 'lose', 'hang', 'late', 'twice'] as const;

export function createFaults(faults: Fault[], handle: (request: Request, env: object) => Response | Promise<Response>) {
  const middleware: MiddlewareHandler<{ Bindings: HttpBindings }> = async (call, next) => {
    const line = `${call.req.method} ${call.req.path}`;
    // A browser's preflight is spared, which keeps the fault and its count for the real call.
    const fault = call.req.method === 'OPTIONS' ? undefined : faults.find(({ match }) => line.includes(match));
    if (!fault) return next();
    // The count drops before the fault acts: with `times` 2 the first call leaves 1, the second
    // reaches 0 and takes the entry out.
    if (fault.times !== undefined && --fault.times <= 0) faults.splice(faults.indexOf(fault), 1);
    const { kind, status = 500, body = 'Internal Server Error', ms = 3000 } = fault;
    if (kind === 'fail') {
      const answer = typeof body === 'string' ? { success: false, status, error: body, message: body } : body;
      return Response.json(answer, { status });
    }
    if (kind === 'hang') return new Promise(() => {});
    if (kind === 'late') await new Promise((done) => setTimeout(done, ms));
    if (kind === 'twice') {
      // The extra call may pass through this middleware again, so the entry leaves the list
      // meanwhile, or it would match without end. It returns to its old place because order
      // decides; -1 means its count has already removed it.
      const at = faults.indexOf(fault);
      if (at >= 0) faults.splice(at, 1);
      // A body can be read only once, hence the clone. This first answer is dropped.
      await handle(call.req.raw.clone(), call.env);
      if (at >= 0) faults.splice(at, 0, fault);
    }
    await next();
    // The handlers have run by now, so what they changed stays while the caller sees a broken
    // connection.
    if (kind === 'lose') call.env.incoming.socket.destroy();
  };

  const pages = new Hono();
  pages.get('/faults', (call) =>
    call.html(
      page(
        'Faults',
        html`<ul>${faults.map((fault) => html`<li><code>${JSON.stringify(fault)}</code></li>`)}</ul>
      <form method="post">
        <label>Calls that contain <input name="match" required placeholder="POST /platform/api/v1/portfolios" size="40" /></label>
        <label>do this <select name="kind">${kinds.map((kind) => html`<option>${kind}</option>`)}</select></label>
        <label>with status <input name="status" size="4" value="500" /> and text <input name="body" /></label>
        <label>after <input name="ms" size="6" value="3000" /> ms, <input name="times" size="4" /> times (empty: always)</label>
        <button>Add</button> <button name="clear" value="true" formnovalidate>Remove all</button>
      </form>`,
      ),
    ),
  );
  pages.post('/faults', async (call) => {
    const json = call.req.header('content-type')?.includes('json');
    const given: Record<string, unknown> = json ? await call.req.json() : await call.req.parseBody();
    // Empty fields become undefined, so the middleware's defaults apply and a missing `times` sets
    // no limit.
    const count = (value: unknown) => (value === undefined || value === '' ? undefined : Number(value));
    // Emptied in place, because the middleware holds this same array.
    if (given.clear) faults.length = 0;
    else
      faults.push({
        match: String(given.match),
        kind: kinds.find((kind) => kind === given.kind) ?? 'fail',
        status: count(given.status),
        body: given.body || undefined,
        ms: count(given.ms),
        times: count(given.times),
      });
    return json ? call.json(faults) : call.redirect('/faults');
  });
  pages.delete('/faults', (call) => {
    faults.length = 0;
    return call.json(faults);
  });
  return { middleware, page: pages };
}
