/*
 * Bundles groups of source files in memory with esbuild and runs the result in this process, so
 * that callers get the exported values themselves. A made-up entry for each group re-exports its
 * files under their paths, which is why the exports come out by file. All groups are first built
 * together. If that ends in a `Failure`, each group is tried again alone, and the failing ones get
 * their `Failure` as their result.
 */
import { build, type BuildFailure, type Plugin } from "esbuild";
import { createRequire, SourceMap } from "node:module";
import { Script } from "node:vm";
import { Failure, failuresOf, inLine } from "../failure.ts";
import { root } from "../paths.ts";

/** The result of `loadModules`: the module's exports, and all files that it depends on. */
export interface Loaded {
  /**
   * The first key is the file as it is named in the group, the second is the name of the export.
   */
  exports: Record<string, Record<string, unknown>>;
  inputs: string[];
}

type Groups = ReadonlyMap<string, readonly string[]>;

/**
 * Runs groups of source files. Each call starts from scratch, so that changes take effect at once. Each group has a
 * name, and its exports are listed by file. If a group fails, the others still run.
 */
export async function loadModules(groups: Groups): Promise<Map<string, Loaded | Failure>> {
  try {
    return await loadTogether(groups);
  } catch (error) {
    if (!(error instanceof Failure)) throw error;
    // A group that fails alone ends the recursion. Without this line it would be retried forever.
    if (groups.size === 1) return new Map([...groups.keys()].map((name) => [name, error]));
    const single = await Promise.all([...groups].map((group) => loadModules(new Map([group]))));
    return new Map(single.flatMap((loaded) => [...loaded]));
  }
}

async function loadTogether(groups: Groups): Promise<Map<string, Loaded>> {
  if (!groups.size) return new Map();
  const names = [...groups.keys()];
  // The outputs are named by position, so the first group becomes `out/0.js` whatever characters
  // its name contains.
  const made = await build({
    entryPoints: names.map((name, index) => ({ in: `group:${name}`, out: String(index) })),
    outdir: "out",
    absWorkingDir: root,
    bundle: true,
    write: false,
    metafile: true,
    sourcemap: "external",
    format: "cjs",
    platform: "node",
    target: "node20",
    logLevel: "silent",
    plugins: [groupEntries(groups)],
  }).catch((error: BuildFailure) => {
    throw failuresOf(error)[0];
  });
  const textOf = (path: string) => made.outputFiles.find((file) => file.path.endsWith(`/out/${path}`))!.text;
  return new Map(
    names.map((name, index) => {
      // The source map is passed as a function because it is needed only if the code throws.
      const exports = run(textOf(`${index}.js`), () => textOf(`${index}.js.map`));
      const inputs = Object.keys(made.metafile.outputs[`out/${index}.js`].inputs);
      return [name, { exports, inputs }];
    }),
  );
}

function groupEntries(groups: Groups): Plugin {
  return {
    name: "groups",
    setup(builder) {
      builder.onResolve({ filter: /^group:/ }, ({ path }) => ({ path: path.slice(6), namespace: "group" }));
      builder.onLoad({ filter: /.*/, namespace: "group" }, ({ path }) => ({
        contents: groups
          .get(path)!
          .map((file) => `export * as ${JSON.stringify(file)} from ${JSON.stringify(`./${file}`)};`)
          .join("\n"),
        resolveDir: root,
      }));
    },
  };
}

const require = createRequire(import.meta.url);

function run(code: string, sourceMap: () => string): Loaded["exports"] {
  const module = { exports: {} };
  try {
    // The code starts on the line of the wrapper, so its line numbers still agree with the source
    // map. The line break before the closing brace keeps a final line comment from hiding it.
    const script = new Script(`(function (module, exports, require) {${code}\n})`, {
      filename: "sources.js",
    });
    script.runInThisContext()(module, module.exports, require);
  } catch (error) {
    // The first match is the innermost call within the bundle. Stacks count from 1 and `findEntry`
    // counts from 0, so 12:5 is looked up as 11 and 4.
    const [, line, column] = /sources\.js:(\d+):(\d+)/.exec((error as Error).stack ?? "") ?? [];
    const entry = new SourceMap(JSON.parse(sourceMap())).findEntry(Number(line) - 1, Number(column) - 1);
    const known = "originalSource" in entry;
    const file = known ? entry.originalSource.replace(/^(\.\.\/)+/, "") : "assets";
    throw new Failure(file, inLine(known ? entry.originalLine + 1 : undefined, (error as Error).message));
  }
  return module.exports;
}
