import { readdirSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path/posix";
import { Failure } from "../failure.ts";
import { root } from "../paths.ts";
import { comments, type Source } from "./sourceFaults.ts";

/** These folders are complete lists of names, or keep what is not used. */
const glossaries = /^src\/(?:schema|declarations|net\/requests|shell\/ui\/addresses|spare)\//;
/** These names stay available although nothing uses them yet. */
const offered = new Set([
  "AttackMode",
  "AttackOrder",
  "AutoAttack",
  "createFairyRender",
  "getPlug",
  "GlistItemMethodRender",
  "HeroDetailSkillListRender",
  "LanguageUtils",
  "MoveOrder",
  "removePlug",
]);

const exported = /^export (?:abstract |async )*(?:const|let|function|class|enum|interface|type) (\w+)/gm;
/** Matches `export * from "./util/dates.ts"`, and `import * as records from "./records.ts"` */
const whole = /\b(?:export \*|import \* as \w+) from "([^"]+)"/g;

const wordsOf = (text: string): string[] => text.replace(comments, "").match(/[A-Za-z_]\w*/g) ?? [];

/** The modules whose exports are passed on all together, as in `Utils`. */
const passedOn = (files: readonly Source[]): ReadonlySet<string> =>
  new Set(
    files.flatMap(([file, text]) =>
      [...text.matchAll(whole)].map(([, path]) =>
        path!.startsWith("#") ? `src/${path!.slice(1)}` : join(dirname(file), path!),
      ),
    ),
  );

/**
 * Finds exports that nobody uses, or only their own file. A developer who wants to change them would search in vain for
 * other users.
 */
export function idleExports(files: readonly Source[] = allSources()): Failure[] {
  const users = new Map<string, number>();
  for (const [, text] of files)
    for (const word of new Set(wordsOf(text))) users.set(word, (users.get(word) ?? 0) + 1);
  const shared = passedOn(files);
  return files
    .filter(
      ([file]) =>
        /^(?:src|server|tests|tools)\/.*(?<!\.test|\.d)\.ts$/.test(file) &&
        !glossaries.test(file) &&
        !shared.has(file),
    )
    .flatMap(([file, text]) =>
      [...text.matchAll(exported)]
        .filter(([, name]) => users.get(name!) === 1 && !offered.has(name!))
        .map(({ 0: start, 1: name, index }) => {
          // What a class does with itself is no use.
          const end = start.includes("class ") ? text.indexOf("\n}", index) : index + start.length;
          const isUsed = wordsOf(text.slice(0, index) + text.slice(end)).includes(name!);
          const reason = isUsed
            ? `only this file uses "${name}": it needs no "export"`
            : `nothing uses "${name}": use it or remove it`;
          return new Failure(file, reason);
        }),
    );
}

const allSources = (): Source[] =>
  ["src", "assets", "server", "tests", "tools"].flatMap((folder) =>
    (readdirSync(root + folder, { recursive: true }) as string[])
      .filter((name) => name.endsWith(".ts"))
      .map((name): Source => {
        const file = `${folder}/${name.replaceAll("\\", "/")}`;
        return [file, readFileSync(root + file, "utf8")];
      }),
  );
