import type { Plugin } from "esbuild";
import { readdirSync } from "node:fs";
import { root } from "../paths.ts";

/** What the first screens need, and what the features build on: that comes when somebody imports it. */
const start = "bridge";
const ground = ["declarations", "engine", "kit", "shell", "schema", "net"];

/** The folders whose modules the game loads so that their classes are found by name. */
const folders: Record<string, () => string[]> = {
  start: () => [start],
  features: () =>
    readdirSync(`${root}src`, { withFileTypes: true })
      .filter((entry) => entry.isDirectory() && ![start, ...ground].includes(entry.name))
      .map(({ name }) => name),
};

/** The modules of some folders, by their paths below `src`. */
export function modulesOf(name: string): string[] {
  const files = folders[name]!().flatMap((folder) => {
    const entries = readdirSync(`${root}src/${folder}`, { recursive: true }) as string[];
    return entries.map((file) => `${folder}/${file.replaceAll("\\", "/")}`);
  });
  return files.filter((file) => /(?<!\.test|\.d)\.ts$/.test(file)).toSorted();
}

/** "virtual:start" and "virtual:features" for the game's scripts. */
export const features: Plugin = {
  name: "features",
  setup(build) {
    build.onResolve({ filter: /^virtual:/ }, ({ path }) => ({ path: path.slice(8), namespace: "virtual" }));
    build.onLoad({ filter: /.*/, namespace: "virtual" }, ({ path }) => ({
      contents: modulesOf(path)
        .map((file) => `import ${JSON.stringify(`#${file}`)};`)
        .join("\n"),
      resolveDir: root,
    }));
  },
};
