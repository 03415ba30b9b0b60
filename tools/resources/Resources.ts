import { existsSync, readdirSync } from "node:fs";
import { Failure } from "../failure.ts";
import type { Files } from "../GameBuild.ts";
import { root } from "../paths.ts";
import { versionOf } from "../versions.ts";
import { makeManifests } from "./manifests.ts";
import { makeMedia } from "./media.ts";
import { type Loaded, loadModules } from "./modules.ts";
import { makePackage, MadePackage } from "./packages.ts";
import { checkReferences } from "./references.ts";
import type { Made } from "./resource.ts";
import { makeTables } from "./tables.ts";

/** Sources that are made anew together: a UI package, all tables, one file of media. */
interface Unit {
  files: readonly string[];
  made: Made;
  /** Everything that it was made from, also outside its own files. */
  inputs: ReadonlySet<string>;
}

/** All that the game loads beside its script. Only what a change touches is made again. */
export class Resources {
  private readonly units = new Map<string, Unit>();
  files: Files = new Map();
  /** Stands in the names of the manifests. */
  version = "";

  constructor(private readonly release = false) {}

  /** Brings the files up to date. `changed` are the project's files that changed since the last time. */
  async update(changed: Iterable<string> = []): Promise<void> {
    const sources = findSources();
    const touched = [...changed];
    for (const [name, { files, inputs }] of this.units) {
      const same = sources.get(name)?.join() === files.join() && !touched.some((file) => inputs.has(file));
      if (!same) this.units.delete(name);
    }
    const stale = new Map([...sources].filter(([name]) => !this.units.has(name)));
    for (const [name, loaded] of await loadModules(stale)) {
      this.units.set(name, {
        files: sources.get(name)!,
        made: make(name, loaded),
        inputs: new Set(loaded.inputs),
      });
    }
    this.check();
    this.collect();
  }

  private check(): void {
    const origins = new Map<string, string>();
    for (const [name, { made }] of this.units) {
      for (const key of Object.keys(made.resources)) {
        const other = origins.get(key);
        if (other)
          throw new Failure(`assets/${name}`, `the resource "${key}" is also made by assets/${other}`);
        origins.set(key, name);
      }
    }
    const packages = [...this.units.values()]
      .map(({ made }) => made)
      .filter((made) => made instanceof MadePackage);
    const keys = [...this.units.values()].flatMap(({ made }) =>
      Object.entries(made.resources).flatMap(([key, { parts }]) => [key, ...Object.keys(parts ?? {})]),
    );
    checkReferences(packages, new Set(keys));
  }

  private collect(): void {
    const names = [...this.units.keys()].toSorted();
    const made = new Map(names.map((name) => [name, this.units.get(name)!.made]));
    this.files = new Map([...made.values()].flatMap(({ files }) => [...files]));
    if (this.release) this.version = versionOf(this.files.values());
    for (const [file, manifest] of Object.entries(makeManifests(made, this.version))) {
      this.files.set(`resource/${file}`, JSON.stringify(manifest));
    }
  }
}

function make(name: string, loaded: Loaded): Made {
  if (name === "tables") return makeTables(loaded);
  return name.startsWith("ui/") ? makePackage(name.slice(3), loaded) : makeMedia(loaded);
}

/** The source files of every unit. */
function findSources(): Map<string, readonly string[]> {
  const sources = new Map([["tables", sourcesIn("assets/tables")]]);
  for (const folder of readdirSync(`${root}assets/ui`, { withFileTypes: true })) {
    const files = folder.isDirectory() ? sourcesIn(`assets/ui/${folder.name}`) : [];
    if (files.length) sources.set(`ui/${folder.name}`, files);
  }
  for (const file of sourcesIn("assets/media")) sources.set(file.slice("assets/".length), [file]);
  return sources;
}

function sourcesIn(folder: string): string[] {
  if (!existsSync(root + folder)) return [];
  const files = readdirSync(root + folder).filter(
    (file) => file.endsWith(".ts") && !file.endsWith(".test.ts"),
  );
  return files.toSorted().map((file) => `${folder}/${file}`);
}
