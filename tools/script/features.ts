import type { Plugin } from "esbuild";
import { readdirSync } from "node:fs";
import { root } from "../paths.ts";

/** The first screens, and the lower layers, which are loaded only when another module imports them. */
const start = "bridge";
const ground = ["declarations", "engine", "kit", "shell", "schema", "net"];
/** Modules that the game does not use. */
const spare = "spare";

/** The folders whose modules are always loaded, so that their classes can be found by name. */
const folders: Record<string, () => string[]> = {
  start: () => [start],
  features: () =>
    readdirSync(`${root}src`, { withFileTypes: true })
      .filter((entry) => entry.isDirectory() && ![start, spare, ...ground].includes(entry.name))
      .map(({ name }) => name),
};

/** All modules in some folders, as paths below `src`. */
export function modulesOf(name: string): string[] {
  const files = folders[name]!().flatMap((folder) => {
    const entries = readdirSync(`${root}src/${folder}`, { recursive: true }) as string[];
    return entries.map((file) => `${folder}/${file.replaceAll("\\", "/")}`);
  });
  return files.filter((file) => /(?<!\.test|\.d)\.ts$/.test(file)).toSorted();
}

/** Provides the modules "virtual:start" and "virtual:features" for the game's scripts. */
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
