import { Failure } from "../failure.ts";
import { loadModules } from "../resources/modules.ts";
import type { Resources } from "../resources/Resources.ts";
import { registeredNames, type Source, sources, windowName } from "./sourceFaults.ts";

/** What names and numbers in the code may stand for. */
export interface Known {
  texts: ReadonlySet<number>;
  redDots: ReadonlySet<string>;
  /** What can be shown by its name: "event_11_png", "ui://common/newMark". */
  pictures: ReadonlySet<string>;
  /** Those that the tables give to icons with a name. */
  icons: readonly string[];
  /** Commands of the tables, as "view:ShopMainView,4", each with its table. */
  commands: readonly (readonly [table: string, command: string])[];
}

const treeFile = "src/services/redDots/redDotTree.ts";

/** Runs the tree of red dots anew each time, so that a changed one counts at once. */
export async function findKnown({ tables, pictures }: Resources): Promise<Known> {
  const loaded = (await loadModules(new Map([["tree", [treeFile]]]))).get("tree")!;
  if (loaded instanceof Failure) throw loaded;
  const { redDotTree, activityGroups } = loaded.exports[
    treeFile
  ] as typeof import("#services/redDots/redDotTree.ts");
  const rowsOf = (name: string) => (tables.get(name)?.rows ?? []) as readonly Record<string, unknown>[];
  const activities = [...rowsOf("activity"), ...rowsOf("iconInfo")];
  return {
    texts: new Set(rowsOf("languageConfig").map(({ id }) => Number(id))),
    pictures,
    icons: activities.filter(({ name, icon }) => name && icon !== "0").map(({ icon }) => String(icon)),
    redDots: new Set([
      ...Object.entries(redDotTree).flat(2),
      ...Object.keys(activityGroups),
      ...activities.flatMap(({ id, activityId = id }) => [`M_ACTIVE_${id}`, `V_ACTIVE_${activityId}`]),
    ]),
    commands: [...tables].flatMap(([name, { rows }]) =>
      rows
        .flatMap((row) => Object.values(row).flat())
        .filter((value) => typeof value === "string")
        .map((value) => [name, value] as const),
    ),
  };
}

/** Names that nothing stands behind. Without this only a player would notice: a text is empty, a tap does nothing. */
export function nameFaults(known: Known, files: Iterable<Source> = sources()): Failure[] {
  const all = [...files].map(([file, text]): Source => [file, text.replace(comments, "")]);
  return [
    ...all.flatMap((source) => missingTexts(source, known)),
    ...all.flatMap((source) => missingRedDots(source, known)),
    ...all.flatMap((source) => missingPictures(source, known)),
    ...known.icons
      .filter((icon) => !known.pictures.has(icon))
      .map((icon) => new Failure("the tables of icons", `there is no picture "${icon}"`)),
    ...missingWindows(all, known),
  ];
}

const comments = /^\s*(?:\/\/|\/?\*).*$/gm;

/** What a constant of a module is set to, as it is written there. */
const valueOf = (constant: string, text: string): string =>
  new RegExp(`\\bconst ${constant}\\b[^=;]*=\\s*([^;]*);`).exec(text)?.[1] ?? "";

/** The first argument of `lang`. */
const textUses = /\blang\(\s*((?:[^(),]|\([^()]*\))*)/g;
/** What stands there by itself, or between what a condition chooses: a number, a constant, or something of a record. */
const choices = /(?<=^|[?:]\s*)(\w+)(?:\.(\w+)|(\[[^\]]*\])!?)?(?=\s*(?::|$))/g;
const number = "\\d[\\d_]*";

function missingTexts([file, text]: Source, { texts }: Known): Failure[] {
  const numbersOf = ([, name, member, index]: readonly string[]): readonly string[] => {
    if (/^\d/.test(name!)) return [name!];
    const wanted = member ? `(?<=\\b${member}: )${number}` : index ? `\\b${number}\\b(?!:)` : `^${number}$`;
    return valueOf(name!, text).match(new RegExp(wanted, "g")) ?? [];
  };
  return [...text.matchAll(textUses)]
    .flatMap(([, id]) => [...id!.trim().matchAll(choices)].flatMap(numbersOf))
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

/**
 * The name of a resource or of what a package holds; a part of it may be filled in or added later. What something is
 * compared with may also never come.
 */
const pictureUses =
  /(?<![!=]== )["`]((?:ui:\/\/\w+\/|\w+(?=[^"`\s]*_(?:png|jpg)["`]))(?:[^"`$]|\$\{[^{}"`]*\})+)["`]/g;

/** These tell how pictures are called by the operator's tables, which may have more of them. */
const addresses = "src/shell/ui/addresses/";

function missingPictures([file, text]: Source, { pictures }: Known): Failure[] {
  if (file.startsWith(addresses)) return [];
  const isThere = (name: string) => {
    const pattern = name.replace(/\$\{[^}]*\}|(?<=_)$/g, ".*");
    return pattern === name ? pictures.has(name) : [...pictures].some((one) => one.match(`^${pattern}$`));
  };
  return [...text.matchAll(pictureUses)]
    .filter(([, name]) => !isThere(name!))
    .map(([, name]) => new Failure(file, `there is no picture "${name}"`));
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

const windowUses =
  /(?:\bFairyGUI\.\w+|\bopenScreen|\.popup)\(\s*\[?\s*(?:"(\w+)"|(\w+)\b(?!\.))|(?<![\w/])WindowType\.(\w+)/g;
const windowCommands = /^(?:view|close|openByCondition):(\w+)/;
/** The same in the code, as in `click: "view:MailMainView"`. */
const commandUses = /(?<![!=]== )["`](?:view|close|openByCondition):(\w+)/g;

function missingWindows(files: readonly Source[], { commands }: Known): Failure[] {
  const registered = new Set(files.flatMap(registeredNames));
  const uses = [
    ...files.flatMap(([file, text]) =>
      [...text.matchAll(windowUses)].flatMap(([, literal, constant, member]) => {
        const name = constant
          ? /^"(\w+)"$/.exec(valueOf(constant, text))?.[1]
          : (literal ?? windowName(member!));
        return name ? [[file, name] as const] : [];
      }),
    ),
    ...files.flatMap(([file, text]) =>
      [...text.matchAll(commandUses)].map(([, name]) => [file, name!] as const),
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
