import { readdirSync, readFileSync } from "node:fs";
import { Failure } from "../failure.ts";
import { root } from "../paths.ts";
import { comments, type Source } from "./sourceFaults.ts";

/** These folders are complete lists of names, so unused exports are allowed there. */
const glossaries = /^src\/(?:schema|declarations|net\/requests|shell\/ui\/addresses)\//;
const exported = /^export (?:abstract |async )*(?:const|let|function|class|enum|interface|type) (\w+)/gm;

const wordsOf = (text: string): string[] => text.replace(comments, "").match(/[A-Za-z_]\w*/g) ?? [];

/**
 * Finds exports that only their own file uses. A developer who wants to change them would search in vain for other
 * users.
 */
export function idleExports(files: readonly Source[] = allSources()): Failure[] {
  const users = new Map<string, number>();
  for (const [, text] of files)
    for (const word of new Set(wordsOf(text))) users.set(word, (users.get(word) ?? 0) + 1);
  return files
    .filter(
      ([file]) => /^(?:src|server|tests|tools)\/.*(?<!\.test|\.d)\.ts$/.test(file) && !glossaries.test(file),
    )
    .flatMap(([file, text]) =>
      [...text.matchAll(exported)]
        .filter(([, name]) => users.get(name!) === 1)
        .filter(({ 0: start, 1: name, index }) => {
          // A class that is only used inside itself is allowed: it is meant for others, which may be added later.
          const end = start.includes("class ") ? text.indexOf("\n}", index) : index + start.length;
          return wordsOf(text.slice(0, index) + text.slice(end)).includes(name!);
        })
        .map(([, name]) => new Failure(file, `only this file uses "${name}": it needs no "export"`)),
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
