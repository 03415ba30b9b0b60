import type { Plugin } from "esbuild";
import { readdirSync, readFileSync } from "node:fs";
import { root } from "../paths.ts";
import { wrongLayouts } from "./wrongLayouts.ts";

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

/** Classes are found by name, so two of one name would silently replace each other. */
function takenNames(): { text: string }[] {
  const files = (readdirSync(`${root}src`, { recursive: true }) as string[]).filter((file) =>
    /(?<!\.test|\.d)\.ts$/.test(file),
  );
  const owners = new Map<string, string>();
  const faults: { text: string }[] = [];
  for (const file of files) {
    for (const [, name] of readFileSync(`${root}src/${file}`, "utf8").matchAll(/^register\(\s*"(\w+)"/gm)) {
      const owner = owners.get(name);
      if (owner) faults.push({ text: `"${name}" is registered by src/${owner} and by src/${file}` });
      owners.set(name, file);
    }
  }
  return faults;
}

/** `import "virtual:features"` for the game's script. */
export const features: Plugin = {
  name: "features",
  setup(build) {
    build.onResolve({ filter: /^virtual:features$/ }, ({ path }) => ({ path, namespace: "features" }));
    build.onLoad({ filter: /.*/, namespace: "features" }, () => ({
      contents: featuresModule(),
      resolveDir: root,
      errors: [...takenNames(), ...wrongLayouts()],
    }));
  },
};

/** The same for the unit tests. */
export const featuresInTests = {
  name: "features",
  resolveId: (id: string) => (id === address ? `\0${address}` : undefined),
  load: (id: string) => (id === `\0${address}` ? featuresModule() : undefined),
};
