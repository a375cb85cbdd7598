export function provideWebCrypto() {}
