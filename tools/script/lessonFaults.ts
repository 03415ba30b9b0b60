import type { NewguideRow } from "#assets/tables/newguide.ts";
import type { ComponentSource } from "#kit/layout/source.ts";
import { Failure } from "../failure.ts";
import { importedLayouts, type Source } from "./sourceFaults.ts";

/** The steps of the tutorial, and everything that they can point at. */
export interface Lessons {
  steps: readonly Pick<NewguideRow, "id" | "ui" | "finger" | "fingerFather" | "extra_des">[];
  /** By address, for example "Home/HomeView". */
  components: ReadonlyMap<string, ComponentSource>;
  /** Commands in the tables, such as "view:ShopMainView,4", each with its table. */
  commands: readonly (readonly [table: string, command: string])[];
}

/** Matches `class ShopView extends windowOf<typeof layout`, and `class SummonIngView extends CardShow` */
const heirs = /\bclass (\w+) extends (\w+)(?:<\s*typeof (\w+))?/g;

interface Heir {
  file: string;
  text: string;
  base: string;
  layout: string | undefined;
}

/** Finds steps that point at a control or an entry that does not exist. In the game the player would be stuck there. */
export function lessonFaults({ steps, components, commands }: Lessons, files: readonly Source[]): Failure[] {
  const known = new Map(
    files.flatMap(([file, text]) => {
      const layouts = importedLayouts(text);
      return [...text.matchAll(heirs)].map(([, name, base, layout]): [string, Heir] => [
        name!,
        { file, text, base: base!, layout: layouts.get(layout!) },
      ]);
    }),
  );
  const layoutOf = (name: string): string | undefined => {
    const heir = known.get(name);
    return heir && (heir.layout ?? layoutOf(heir.base));
  };
  return steps.flatMap(({ id, ui, finger, fingerFather, extra_des }) => {
    const window = known.get(ui);
    if (!window || typeof finger === "number" || !finger) return [];
    const [name, index, part] = typeof finger === "string" ? [finger] : finger;
    const way = typeof part === "string" ? /^view:\w+/.exec(part)?.[0] : undefined;
    const inItem = typeof part === "string" && !way ? [String(index), part] : [];
    const lost = firstLost(layoutOf(ui), [...fingerFather, name, ...inItem], components);
    const isThere =
      !way ||
      new RegExp(`\\b${way.slice("view:".length)}\\b`).test(window.text) ||
      commands.some(([table, command]) => table !== "newguide" && command.split(",")[0] === way);
    if (!lost && isThere) return [];
    const lesson = extra_des.replace(/\d+$/, "");
    const reason = lost
      ? `"${lost}", which ${ui} does not have: take the name from its layout`
      : `"${way}", but nothing in ${window.file} leads there`;
    return [new Failure("assets/tables/tutorial", `step ${id} ("${lesson}") points at ${reason}`)];
  });
}

/**
 * The first name in a path that the layout does not have. It is not known what code fills into a child; but a name that
 * no layout has is wrong there, too.
 */
function firstLost(
  layout: string | undefined,
  [name, ...rest]: readonly string[],
  components: Lessons["components"],
): string | undefined {
  if (name === undefined) return undefined;
  const component = components.get(layout ?? "");
  if (!component || name === "curView")
    return [name, ...rest].find((one) => one !== "curView" && !isAnywhere(one, components));
  const child = component.children.find((one) => one.name === name);
  if (!child) return name;
  if (child.kind === "part") return firstLost(child.src, rest, components);
  if (child.kind === "list" && Number(rest[0]) >= 0) return firstLost(child.item, rest.slice(1), components);
  return firstLost(undefined, rest, components);
}

const isAnywhere = (name: string, components: Lessons["components"]): boolean =>
  [...components.values()].some(({ children }) => children.some((child) => child.name === name));
