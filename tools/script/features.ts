import type { Plugin } from "esbuild";
import { readdirSync } from "node:fs";
import { root } from "../paths.ts";
import { sourceFaults } from "./sourceFaults.ts";

/** The folders whose modules the game loads at its start, so that their classes are found by name. */
const folders =
  "services bridge home battle world heroes equipment bloodWeapons superWeapons recruitment guild pvp bosses dungeons activities shop social tasks";

const address = "virtual:features";

/** The module that imports all modules of the features. */
function featuresModule(): string {
  const files = folders.split(" ").flatMap((folder) => {
    const entries = readdirSync(`${root}src`).includes(folder)
      ? (readdirSync(`${root}src/${folder}`, { recursive: true }) as string[])
      : [];
    return entries.map((file) => `${folder}/${file.replaceAll("\\", "/")}`);
  });
  const modules = files.filter((file) => /(?<!\.test|\.d)\.ts$/.test(file)).toSorted();
  return modules.map((file) => `import ${JSON.stringify(`#${file}`)};`).join("\n");
}

/** `import "virtual:features"` for the game's script. */
export const features: Plugin = {
  name: "features",
  setup(build) {
    build.onResolve({ filter: /^virtual:features$/ }, ({ path }) => ({ path, namespace: "features" }));
    build.onLoad({ filter: /.*/, namespace: "features" }, () => ({
      contents: featuresModule(),
      resolveDir: root,
      errors: sourceFaults(),
    }));
  },
};

/** The same for the unit tests. */
export const featuresInTests = {
  name: "features",
  resolveId: (id: string) => (id === address ? `\0${address}` : undefined),
  load: (id: string) => (id === `\0${address}` ? featuresModule() : undefined),
};
