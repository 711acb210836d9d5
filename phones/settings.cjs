/* global __dirname */
// The settings that are inlined into a phone bundle. Don't import this in app.config.ts, which Expo first evaluates
// before it has loaded the .env files.
const {readFileSync} = require('node:fs');
const fromEnvironment = require('../buildSettings.cjs');

const edition = process.env.USER_TYPE === '1' ? 'employer' : 'freelancer';
const usesLocalMarketplace = process.env.LOCAL_MARKETPLACE === '1';

function localAddresses() {
  const port = edition === 'employer' ? (process.env.EMPLOYER_PORT ?? 4101) : (process.env.FREELANCER_PORT ?? 4102);
  const origin = `http://localhost:${port}`;
  return {
    BASE: `${origin}/site`,
    BASE_API_URL: `${origin}/api/`,
    MS_API_URL: `${origin}/ms/`,
    API_DOCS_URL: `${origin}/site`,
    IMAGE_URL: `${origin}/pictures`,
    IMAGE_UPLOAD_URL: `${origin}/pictures`,
  };
}

const settings = {...(usesLocalMarketplace && localAddresses()), ...fromEnvironment};

// The defaults in settings.ts describe the local marketplace, so a release has to replace them, except these.
const realDefaults = ['PROBE_URL', 'FACEBOOK_HOST', 'FACEBOOK_MOBILE_HOST'];
const source = readFileSync(`${__dirname}/../src/foundation/platform/settings.ts`, 'utf8');
const withDefault = [...source.matchAll(/process\.env\.(\w+)\s+\?\?\s+'[^']/g)].map(([, name]) => name);
const required = withDefault.filter((name) => !realDefaults.includes(name));

const isUrl = (name) => /^BASE$|(URL|URI|DSN)$/.test(name);

/** Throws unless the settings are fit for a release build. It prints names only: values can be secret. */
function checkReleaseSettings() {
  if (usesLocalMarketplace) return;
  const missing = required.filter((name) => !settings[name]);
  const notHttps = Object.keys(settings).filter(
    (name) => isUrl(name) && settings[name] && !settings[name].startsWith('https://'),
  );
  if (!missing.length && !notHttps.length) return;
  const lines = [
    'The settings are not fit for a release build.',
    missing.length && `Missing: ${missing.join(', ')}.`,
    notHttps.length && `Not https: ${notHttps.join(', ')}.`,
    'Set them (see docs/release.md), or build for the local marketplace with LOCAL_MARKETPLACE=1.',
  ];
  throw new Error(lines.filter(Boolean).join('\n'));
}

module.exports = {settings, checkReleaseSettings};
