import { Failure } from "../failure.ts";
import { loadModules } from "../resources/modules.ts";
import type { Resources } from "../resources/Resources.ts";
import { type Lessons, lessonFaults } from "./lessonFaults.ts";
import { comments, registeredNames, type Source, sources, windowName } from "./sourceFaults.ts";

/** All names and ids that the code can refer to. */
export interface Known extends Lessons {
  texts: ReadonlySet<number>;
  redDots: ReadonlySet<string>;
  /** Everything that can be shown by its name: "event_11_png", "ui://common/newMark". */
  pictures: ReadonlySet<string>;
  /** The pictures of icons that the tables name. */
  icons: readonly string[];
}

const treeFile = "src/services/redDots/redDotTree.ts";

/** Loads the tree of red dots again in each call, so that changes take effect at once. */
export async function findKnown({ tables, pictures, components }: Resources): Promise<Known> {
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
    components,
    steps: rowsOf("newguide") as unknown as Lessons["steps"],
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

/** Finds names that do not exist. Otherwise only players would notice: a text is empty, or a tap does nothing. */
export function nameFaults(known: Known, files: Iterable<Source> = sources()): Failure[] {
  const all = [...files].map(([file, text]): Source => [file, text.replace(comments, "")]);
  return [
    ...all.flatMap((source) => missingTexts(source, known)),
    ...all.flatMap((source) => missingRedDots(source, known)),
    ...all.flatMap((source) => missingPictures(source, known)),
    ...known.icons
      .filter((icon) => !known.pictures.has(icon))
      .map((icon) => new Failure("the tables of icons", noPicture(icon))),
    ...missingWindows(all, known),
    ...lessonFaults(known, all),
  ];
}

/** The source text of a constant's value. */
const valueOf = (constant: string, text: string): string =>
  new RegExp(`\\bconst ${constant}\\b[^=;]*=\\s*([^;]*);`).exec(text)?.[1] ?? "";

/** The first argument of `lang`. */
const textUses = /\blang\(\s*((?:[^(),]|\([^()]*\))*)/g;
/**
 * The alternatives in that argument: a number, a constant, or a member of a record. There are several if it contains a
 * condition.
 */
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
    .map((id) => new Failure(file, `there is no text with the id ${id}`));
}

/**
 * A key that is passed to `RedMgr`, or another text that looks like a key. The latter may be only the beginning of a
 * key.
 */
const redDotUses = /(?:\bRedMgr(?:"\)\??)?\.\w+\(\s*|\bredot: )"(\w+)"|["`]([MV]_[A-Z]\w*)/g;

function missingRedDots([file, text]: Source, { redDots }: Known): Failure[] {
  const isBegun = (start: string) =>
    [...redDots].some((key) => key.startsWith(start) && /^(_|\d|$)/.test(key.slice(start.length)));
  return [...text.matchAll(redDotUses)]
    .filter(([, key, start]) => (key ? !redDots.has(key) : !isBegun(start)))
    .map(([, key, start]) => new Failure(file, `there is no red dot "${key ?? start}" in ${treeFile}`));
}

/**
 * The name of a resource or of something in a package. Parts of the name may be filled in or added later. Names in
 * comparisons are ignored, since they need not exist.
 */
const pictureUses =
  /(?<![!=]== )["`]((?:ui:\/\/\w+\/|\w+(?=[^"`\s]*_(?:png|jpg)["`]))(?:[^"`$]|\$\{[^{}"`]*\})+)["`]/g;

/** The names of pictures for the operator's tables, which may contain more pictures than the project. */
const addresses = "src/shell/ui/addresses/";

const noPicture = (name: string) =>
  `there is no picture "${name}": draw it in assets/media/ or in a UI package`;

function missingPictures([file, text]: Source, { pictures }: Known): Failure[] {
  if (file.startsWith(addresses)) return [];
  const isThere = (name: string) => {
    const pattern = name.replace(/\$\{[^}]*\}|(?<=_)$/g, ".*");
    return pattern === name ? pictures.has(name) : [...pictures].some((one) => one.match(`^${pattern}$`));
  };
  return [...text.matchAll(pictureUses)]
    .filter(([, name]) => !isThere(name!))
    .map(([, name]) => new Failure(file, noPicture(name!)));
}

/** Windows that are named although they have no class. */
const withoutClass = new Set([
  // A tap on requests for bonds only tells the player that they do not exist yet.
  "HeroYokeRequestView",
  // Each kind of fight has its own settlement. The command for a general one only tells the player that it does not
  // exist yet.
  "FightSettlementView",
  // The icons of these windows are never shown.
  "ActivityQQRedPackageView",
  "ActivityQQBackView",
]);

const windowUses =
  /(?:\bFairyGUI\.\w+|\bopenScreen|\.popup)\(\s*\[?\s*(?:"(\w+)"|(\w+)\b(?!\.))|(?<![\w/])WindowType\.(\w+)/g;
/** Commands, and the events that lessons wait for. */
const windowCommands = /^(?:view|close|openByCondition|openUIComplete|closeUI):(?:\/\/)?(\w+)/;
/** The same in the code, for example `click: "view:MailMainView"`. */
const commandUses = /(?<![!=]== )["`](?:view|close|openByCondition):(\w+)/g;

function missingWindows(files: readonly Source[], { commands, steps }: Known): Failure[] {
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
    ...steps.flatMap(({ ui }) => (ui ? [["assets/tables/tutorial", ui] as const] : [])),
  ];
  return uses
    .filter(([, name]) => !registered.has(name) && !withoutClass.has(name))
    .map(
      ([place, name]) =>
        new Failure(
          place,
          `there is no window "${name}": create its class, and register("${name}", …) below it`,
        ),
    );
}
