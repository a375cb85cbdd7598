// Adds to app.json what depends on the build.
const { UPDATE_URL: url, UPDATE_CERTIFICATE: codeSigningCertificate } = process.env;

/** Code that comes over the air runs with all rights of the app: phones take it only with our signature. */
const updates = url && {
  url,
  codeSigningCertificate,
  codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
};

export default ({ config }) => {
  if (!url) return config;
  if (!codeSigningCertificate)
    throw new Error('UPDATE_URL needs UPDATE_CERTIFICATE: unsigned updates are not installed');
  return { ...config, runtimeVersion: { policy: 'appVersion' }, updates };
};
