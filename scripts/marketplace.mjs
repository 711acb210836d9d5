/*
 * Starts the sandbox server for the scripts, checks whether one is up and prints the accounts for
 * signing in.
 */
import {fail} from './setUp.mjs';

/**
 * Read once, when the module loads.
 */
export const ports = {
  employer: Number(process.env.EMPLOYER_PORT ?? 4101),
  freelancer: Number(process.env.FREELANCER_PORT ?? 4102),
};

/**
 * Asks the employer port only. A refused connection counts as not running instead of throwing.
 */
export const isMarketplaceRunning = () =>
  fetch(`http://localhost:${ports.employer}/store-version.json`).then(
    ({ok}) => ok,
    () => false,
  );

/** Starts the local marketplace on both ports, or exits with a one-line reason. */
export async function startMarketplace(options) {
  // `tsx` lets Node import the TypeScript server. It is loaded only here, so the other exports do
  // not need it.
  const {tsImport} = await import('tsx/esm/api');
  const {serve} = await tsImport('../sandbox/server.ts', import.meta.url);
  return serve(ports, options).catch((error) =>
    fail(
      error.code === 'EADDRINUSE'
        ? `Port ${error.port} is taken. Stop the program that uses it, or set EMPLOYER_PORT and FREELANCER_PORT.`
        : error.stack,
    ),
  );
}

/** Prints both URLs, each with its accounts. */
export function printAccounts(marketplace) {
  // An account without an answer gets blanks in that column, so the descriptions stay aligned.
  for (const edition of ['employer', 'freelancer']) {
    console.log(`\nThe ${edition} edition: ${marketplace[edition]}`);
    const accounts = marketplace.accounts.filter((account) => account.edition === edition);
    for (const {user, password, answer = '', about} of accounts)
      console.log(`  ${user.padEnd(8)} ${password}  ${answer.padEnd(8)} ${about}`);
  }
  console.log('\nEach line: user name, password, answer to the security question. Ctrl+C stops everything.\n');
}
