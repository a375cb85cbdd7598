import type { Sandbox } from '../context.ts';
import { sendCode, takeCode } from '../mail.ts';
import { type Exchange, kept, ok, text } from './api.ts';

/** The support desk. */
export function support(api: Exchange, sandbox: Sandbox) {
  const { everyone } = api;
  kept(api, sandbox, { '/api/support/tickets': [] });

  everyone.post('/api/support/verification_code', (call) => {
    sendCode(sandbox, { to: text(call.var.body.email), purpose: 'support' }, 'Contact support', {
      link: `${sandbox.url}/www/support/verification?authCode=@code@&remove=SupportAuthenticationStack`,
    });
    return ok(call);
  });
  everyone.post('/api/support/support_only_token', (call) => {
    const { to } = takeCode(sandbox, call.var.body.code, 'support');
    return ok(call, sandbox.tokens.sign({ support: to, exp: Math.floor(sandbox.now() / 1000) + 3600 }));
  });
}
