import type { Plugin } from "esbuild";
import { readdirSync } from "node:fs";
import { root } from "../paths.ts";
import { sourceFaults } from "./sourceFaults.ts";

/**
 * The folders whose modules the game loads so that their classes are found by name: those of the first screens, and all
 * that comes after them.
 */
const folders: Record<string, string> = {
  start: "bridge",
  features:
    "services home battle world heroes equipment bloodWeapons superWeapons recruitment guild pvp bosses dungeons activities shop social tasks",
};

/** The module that imports all modules of some folders. */
function moduleOf(name: string): string {
  const files = folders[name]!.split(" ").flatMap((folder) => {
    const entries = readdirSync(`${root}src`).includes(folder)
      ? (readdirSync(`${root}src/${folder}`, { recursive: true }) as string[])
      : [];
    return entries.map((file) => `${folder}/${file.replaceAll("\\", "/")}`);
  });
  const modules = files.filter((file) => /(?<!\.test|\.d)\.ts$/.test(file)).toSorted();
  return modules.map((file) => `import ${JSON.stringify(`#${file}`)};`).join("\n");
}

/** "virtual:start" and "virtual:features" for the game's scripts. */
export const features: Plugin = {
  name: "features",
  setup(build) {
    build.onResolve({ filter: /^virtual:/ }, ({ path }) => ({ path: path.slice(8), namespace: "virtual" }));
    build.onLoad({ filter: /.*/, namespace: "virtual" }, ({ path }) => ({
      contents: moduleOf(path),
      resolveDir: root,
      errors: path === "features" ? sourceFaults() : [],
    }));
  },
};
