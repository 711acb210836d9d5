// Expo puts every module that two lazy screens use into one chunk, which grows with the app, and loads it with the
// first page. This takes it out of the page and cuts it in two; `sharedChunk.web.ts` loads the halves when needed.
import {createHash} from 'node:crypto';
import {readdirSync, readFileSync, rmSync, writeFileSync} from 'node:fs';
import {basename, dirname} from 'node:path/posix';

/** The chunks of a signed-in start. What they need of the shared chunk becomes its first half. */
const START_CHUNKS = /^(DrawerNavigator|FindFreelancers|FindJobs)-\w+\.js$/;

/** Metro writes each module as `__d(factory,id,dependencies);`, the last an array or an object of module ids. */
function readModules(file) {
  const [, ...definitions] = readFileSync(file, 'utf8')
    .replace(/^\/\/# .*/gm, '')
    .split(/^(?=__d\()/m);
  return definitions.map((code) => {
    const [, id, dependencies] = code.match(/\},(\d+),(\[[^[\]]*\]|\{"0":[^()]*\})\);\s*$/);
    return {code, id: Number(id), dependencies: Object.values(JSON.parse(dependencies))};
  });
}

/** The modules of `shared` that `users` import, directly or through each other. */
function neededBy(users, shared) {
  const byId = new Map(shared.map((module) => [module.id, module]));
  const reached = new Set(users);
  for (const {dependencies} of reached) for (const id of dependencies) if (byId.has(id)) reached.add(byId.get(id));
  return shared.filter((module) => reached.has(module));
}

export function splitSharedChunk(folder) {
  const page = readFileSync(`${folder}/index.html`, 'utf8');
  const [tag, url] = page.match(/<script src="([^"]*\/__common-[^"]*)"[^>]*><\/script>/) ?? [];
  if (!tag) return;

  const scripts = folder + dirname(url);
  const startChunks = readdirSync(scripts).filter((file) => START_CHUNKS.test(file));
  const shared = readModules(`${scripts}/${basename(url)}`);
  const start = neededBy(
    startChunks.flatMap((file) => readModules(`${scripts}/${file}`)),
    shared,
  );
  const rest = shared.filter((module) => !start.includes(module));

  function writeChunk(name, modules) {
    const code = modules.map((module) => module.code).join('');
    const file = `${name}-${createHash('md5').update(code).digest('hex')}.js`;
    writeFileSync(`${scripts}/${file}`, code);
    return `${dirname(url)}/${file}`;
  }
  const links = [
    `<link rel="shared-start" href="${writeChunk('__start', start)}" data-enough-for="${startChunks.join(' ')}">`,
    `<link rel="shared-rest" href="${writeChunk('__rest', rest)}">`,
  ];
  writeFileSync(`${folder}/index.html`, page.replace(tag, links.join('')));
  rmSync(folder + url);
}
