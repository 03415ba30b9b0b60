import type { TableSource } from "#declarations/tables.ts";
import { Failure } from "../failure.ts";
import { loadModules } from "../resources/modules.ts";
import { registeredNames, type Source, sources, windowName } from "./sourceFaults.ts";

/** What names and numbers in the code may stand for. */
export interface Known {
  texts: ReadonlySet<number>;
  redDots: ReadonlySet<string>;
  /** Commands of the tables, as "view:ShopMainView,4", each with its table. */
  commands: readonly (readonly [table: string, command: string])[];
}

const treeFile = "src/services/redDots/redDotTree.ts";

/** Runs the tree of red dots anew each time, so that a changed one counts at once. */
export async function findKnown(tables: ReadonlyMap<string, TableSource>): Promise<Known> {
  const loaded = (await loadModules(new Map([["tree", [treeFile]]]))).get("tree")!;
  if (loaded instanceof Failure) throw loaded;
  const { redDotTree, activityGroups } = loaded.exports[
    treeFile
  ] as typeof import("#services/redDots/redDotTree.ts");
  const rowsOf = (name: string) => (tables.get(name)?.rows ?? []) as readonly Record<string, unknown>[];
  const activities = [...rowsOf("activity"), ...rowsOf("iconInfo")];
  return {
    texts: new Set(rowsOf("languageConfig").map(({ id }) => Number(id))),
    redDots: new Set([
      ...Object.entries(redDotTree).flat(2),
      ...Object.keys(activityGroups),
      ...activities.flatMap(({ id, activityId = id }) => [`M_ACTIVE_${id}`, `V_ACTIVE_${activityId}`]),
    ]),
    commands: [...tables].flatMap(([name, { rows }]) =>
      rows
        .flatMap(Object.values)
        .filter((value) => typeof value === "string")
        .map((value) => [name, value] as const),
    ),
  };
}

/** Names that nothing stands behind. Without this only a player would notice: a text is empty, a tap does nothing. */
export function nameFaults(known: Known, files: Iterable<Source> = sources()): Failure[] {
  const all = [...files];
  return [
    ...all.flatMap((source) => missingTexts(source, known)),
    ...all.flatMap((source) => missingRedDots(source, known)),
    ...missingWindows(all, known),
  ];
}

/** The first argument of `lang`. */
const textUses = /\blang\(\s*((?:[^(),]|\([^()]*\))*)/g;
/** A number by itself, or those between which a condition chooses. */
const numbers = /(?<=^|[?:]\s*)\d[\d_]*(?=\s*(?::|$))/g;

function missingTexts([file, text]: Source, { texts }: Known): Failure[] {
  const constant = (name: string) => new RegExp(`\\bconst ${name} = (\\d[\\d_]*);`).exec(text)?.[1];
  return [...text.matchAll(textUses)]
    .flatMap(([, id]) => ((/^\w+$/.test(id) && constant(id)) || id).trim().match(numbers) ?? [])
    .filter((id) => !texts.has(Number(id.replaceAll("_", ""))))
    .map((id) => new Failure(file, `there is no text ${id}`));
}

/** A key that the red dots are given, or another text that looks like one: that may also be completed later. */
const redDotUses = /(?:\bRedMgr(?:"\)\??)?\.\w+\(\s*|\bredot: )"(\w+)"|["`]([MV]_[A-Z]\w*)/g;

function missingRedDots([file, text]: Source, { redDots }: Known): Failure[] {
  const isBegun = (start: string) =>
    [...redDots].some((key) => key.startsWith(start) && /^(_|\d|$)/.test(key.slice(start.length)));
  return [...text.matchAll(redDotUses)]
    .filter(([, key, start]) => (key ? !redDots.has(key) : !isBegun(start)))
    .map(([, key, start]) => new Failure(file, `the red dot "${key ?? start}" is in no tree`));
}

/** Windows that are named on purpose although they have no class. */
const withoutClass = new Set([
  // Whoever taps on requests for bonds hears that they are still to come.
  "HeroYokeRequestView",
  // Each fight has a settlement of its own; the command for a plain one answers that it is still to come.
  "FightSettlementView",
  // Their icons are never shown.
  "ActivityQQRedPackageView",
  "ActivityQQBackView",
]);

const windowUses = /(?:\bFairyGUI\.\w+|\bopenScreen|\.popup)\(\s*\[?\s*"(\w+)"|(?<![\w/])WindowType\.(\w+)/g;
const windowCommands = /^(?:view|close|openByCondition):(\w+)/;

function missingWindows(files: readonly Source[], { commands }: Known): Failure[] {
  const registered = new Set(files.flatMap(registeredNames));
  const uses = [
    ...files.flatMap(([file, text]) =>
      [...text.matchAll(windowUses)].map(
        ([, literal, member]) => [file, literal ?? windowName(member)] as const,
      ),
    ),
    ...commands.flatMap(([table, command]) => {
      const name = windowCommands.exec(command)?.[1];
      return name ? [[`the table "${table}"`, name] as const] : [];
    }),
  ];
  return uses
    .filter(([, name]) => !registered.has(name) && !withoutClass.has(name))
    .map(([place, name]) => new Failure(place, `no class is registered as "${name}"`));
}
