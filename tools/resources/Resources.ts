import type { TableSource } from "#declarations/tables.ts";
import type { ComponentSource } from "#kit/layout/source.ts";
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
import { makeTables, MadeTables } from "./tables.ts";

/** Sources that are always built together: a UI package, all tables, or one file of media. */
interface Unit {
  /** The source files of the unit. */
  files: readonly string[];
  made: Made;
  /** All files that affect the result, including those outside the unit. */
  inputs: ReadonlySet<string>;
}

/** Everything that the game loads besides its script. Only parts that are affected by a change are built again. */
export class Resources {
  private readonly units = new Map<string, Unit>();
  files: Files = new Map();
  /** Part of the names of the manifests. */
  version = "";

  constructor(private readonly release = false) {}

  /**
   * Updates the files and returns the errors in the sources. `changed` contains the files that have changed since the
   * last call. Parts with errors stay as they were.
   */
  async update(changed: readonly string[] = []): Promise<Failure[]> {
    const sources = findSources();
    for (const name of this.units.keys()) if (!sources.has(name)) this.units.delete(name);
    const stale = [...sources].filter(([name, files]) => {
      const unit = this.units.get(name);
      return unit?.files.join() !== files.join() || changed.some((file) => unit.inputs.has(file));
    });
    const failures: Failure[] = [];
    for (const [name, loaded] of await loadModules(new Map(stale))) {
      try {
        if (loaded instanceof Failure) throw loaded;
        const inputs = new Set(loaded.inputs);
        this.units.set(name, { files: sources.get(name)!, made: make(name, loaded), inputs });
      } catch (error) {
        if (!(error instanceof Failure)) throw error;
        failures.push(error);
        const unit = this.units.get(name);
        // Without files, the unit counts as changed until it can be built again.
        if (unit) unit.files = [];
      }
    }
    this.collect();
    return failures.length ? failures : this.check();
  }

  get tables(): ReadonlyMap<string, TableSource> {
    const made = this.units.get("tables")?.made;
    return made instanceof MadeTables ? made.tables : new Map();
  }

  /** The components of all UI packages by address, for example "common/ItemCell". */
  get components(): ReadonlyMap<string, ComponentSource> {
    const packages = [...this.units.values()].flatMap(({ made }) =>
      made instanceof MadePackage ? [made.source] : [],
    );
    return new Map(
      packages.flatMap(({ name, components }) =>
        Object.entries(components).map(([key, component]) => [`${name}/${key}`, component] as const),
      ),
    );
  }

  /**
   * Everything that can be shown by its name: resources, and the contents of packages, for example
   * "ui://common/newMark".
   */
  get pictures(): ReadonlySet<string> {
    return new Set(
      [...this.units.values()].flatMap(({ made }) => {
        const names = Object.entries(made.resources).flatMap(([key, { parts }]) => [
          key,
          ...Object.keys(parts ?? {}),
        ]);
        if (!(made instanceof MadePackage)) return names;
        const { name, pictures, components, clips } = made.source;
        return [
          ...names,
          ...Object.keys({ ...pictures, ...components, ...clips }).map((item) => `ui://${name}/${item}`),
        ];
      }),
    );
  }

  /** Whether all sources were built successfully, now or earlier. */
  get isWhole(): boolean {
    return [...findSources().keys()].every((name) => this.units.has(name));
  }

  private check(): Failure[] {
    const failures: Failure[] = [];
    const origins = new Map<string, string>();
    const keys = new Set<string>();
    const packages: MadePackage[] = [];
    for (const [name, { made }] of this.units) {
      if (made instanceof MadePackage) packages.push(made);
      for (const [key, { parts }] of Object.entries(made.resources)) {
        for (const known of [key, ...Object.keys(parts ?? {})]) {
          const other = origins.get(known);
          if (other)
            failures.push(new Failure(`assets/${name}`, `"${known}" is also made by assets/${other}`));
          origins.set(known, name);
          keys.add(known);
        }
      }
    }
    return [...failures, ...checkReferences(packages, keys)];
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
