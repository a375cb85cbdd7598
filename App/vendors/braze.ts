// The messaging service is reached only through its native kit. A build without it is silent here.

export const braze = {
  logCustomEvent(_name: string, _properties: Record<string, unknown>): void {},
  changeUser(_userId: string): void {},
};
