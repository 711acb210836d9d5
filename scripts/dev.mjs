// Like start.mjs, with live reload.
import {spawn} from 'node:child_process';
import {install} from './setUp.mjs';

await install();

const port = process.env.METRO_PORT ?? '4100';
const metro = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--web', '--port', port], {
  stdio: ['ignore', 'inherit', 'inherit'],
  env: {...process.env, BROWSER: 'none', CI: 'false'},
});
// Either side takes the other down: leaving kills Metro, and Metro's end passes its exit code on.
// The signals are turned into an ordinary exit so that the kill runs for them too.
process.on('exit', () => metro.kill());
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());
metro.on('close', (code) => process.exit(code ?? 0));

/**
 * Imported dynamically, so that it loads only after `install` has finished.
 */
const {printAccounts, startMarketplace} = await import('./marketplace.mjs');
const liveApp = `http://localhost:${port}`;
printAccounts(await startMarketplace({liveApp, stateFile: process.env.SANDBOX_STATE, say: console.log}));
