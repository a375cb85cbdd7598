import type { Sandbox } from '../context.ts';
import { code, send } from '../mail.ts';
import { checkCode, type Exchange, kept, ok, text } from './api.ts';

/** The support desk. */
export function support(api: Exchange, sandbox: Sandbox) {
  const { everyone } = api;
  kept(api, sandbox, { '/api/support/tickets': [] });

  everyone.post('/api/support/verification_code', (call) => {
    send(sandbox, text(call.var.body.email), 'Contact support', {
      text: `Your code is ${code}.`,
      link: `${sandbox.url}/www/support/verification?authCode=@code@&remove=SupportAuthenticationStack`,
    });
    return ok(call);
  });
  everyone.post('/api/support/support_only_token', (call) => {
    checkCode(call.var.body.code);
    return ok(call, sandbox.tokens.sign({ support: true, exp: Math.floor(sandbox.now() / 1000) + 3600 }));
  });
}
