// Builds the game and serves it to this machine, together with the trial server. Builds again after every change of a
// file: node tools/run.mjs tools/start.ts [--release]
import { createServer } from "node:http";
import { reasonOf } from "./failure.ts";
import { GameBuild } from "./GameBuild.ts";
import { listen } from "./listen.ts";
import { LivePages } from "./LivePages.ts";
import { serveFile } from "./serveFile.ts";
import { TrialServer } from "./TrialServer.ts";
import { watchFolders } from "./watchFolders.ts";

const build = new GameBuild(process.argv.includes("--release"));
const pages = new LivePages();
const http = createServer((request, response) => {
  if (!pages.answer(build.files, request, response)) serveFile(build.files, request, response);
});
const trialServer = new TrialServer(http);
const address = await listen(http, Number(process.env.PORT ?? 8080)).catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});

let waiting: string[] = [];
let working: Promise<void> | undefined;

/** Only one build runs at a time. Changes during a build start the next one. */
async function work(): Promise<void> {
  do {
    const changed = waiting;
    waiting = [];
    await update(changed);
  } while (waiting.length);
  working = undefined;
}

async function update(changed: readonly string[]): Promise<void> {
  const started = performance.now();
  // A build can fail while another branch is checked out and files disappear. The next change starts a new one.
  const failures = await Promise.all([build.update(changed), trialServer.update(changed)])
    .then((parts) => parts.flat())
    .catch((error: Error) => [error]);
  const faults = failures.map(reasonOf).join("\n");
  if (faults) console.error(faults);
  else if (changed.length) {
    console.log(`${changed.join(", ")}: built in ${Math.round(performance.now() - started)} ms`);
  }
  pages.renew(faults);
}

watchFolders(["src", "assets", "server"], (changed) => {
  waiting.push(...changed.filter((file) => /(?<!\.test)\.(ts|json)$/.test(file)));
  if (waiting.length) working ??= work();
});
await (working = work());
console.log(`The game runs at ${address} (all its pictures: ${address}pictures)`);
