import type { Context as Call, MiddlewareHandler } from 'hono';
import type { Sandbox } from './context.ts';
import type { Session, User } from './records.ts';

/** A call that changed something, or could have. Kept in memory alone: it may hold pictures' names and tax numbers. */
export interface CarriedOut {
  /** As in "POST /com/api/wallet/withdrawals" */
  call: string;
  /** The e-mail address of whoever called, if they had signed in. */
  who?: string;
  /** What was sent, in its order; of a file only its name, type and size. */
  fields: Record<string, unknown>;
  time: number;
}

const readFields = async (call: Call) => {
  const type = call.req.header('content-type') ?? '';
  if (type.includes('json')) return call.req.json();
  const form = type.includes('form') ? await call.req.parseBody() : {};
  const described = Object.entries(form).map(([key, value]) =>
    value instanceof File ? [key, { name: value.name, type: value.type, size: value.size }] : [key, value],
  );
  return { ...call.req.query(), ...Object.fromEntries(described) };
};

/**
 * Remembers every call but reads, once it was carried out, whether or not its answer arrives. A handler that recognises
 * a call that came before, and does nothing more, says so by `call.set('repeated', true)`.
 */
export const remember =
  (
    sandbox: Sandbox,
    calls: CarriedOut[],
  ): MiddlewareHandler<{ Variables: { session?: Session; user?: User; repeated?: boolean } }> =>
  async (call, next) => {
    const { method, path } = call.req;
    await next();
    if (method === 'GET' || method === 'OPTIONS' || !call.res.ok || call.get('repeated')) return;
    const { email: who } = call.get('user') ?? sandbox.db.get('user', call.get('session')?.userId) ?? {};
    const fields = await readFields(call).catch(() => ({}));
    if (calls.push({ call: `${method} ${path}`, who, fields, time: sandbox.now() }) > 5000) calls.shift();
  };
