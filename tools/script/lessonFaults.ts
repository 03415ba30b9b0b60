import type { NewguideRow } from "#assets/tables/newguide.ts";
import type { ComponentSource } from "#kit/layout/source.ts";
import { Failure } from "../failure.ts";
import type { Source } from "./sourceFaults.ts";

/** The steps of the tutorial, and everything that they can point at. */
export interface Lessons {
  steps: readonly Pick<NewguideRow, "id" | "ui" | "finger" | "fingerFather" | "extra_des">[];
  /** By address, for example "Home/HomeView". */
  components: ReadonlyMap<string, ComponentSource>;
  /** Commands in the tables, such as "view:ShopMainView,4", each with its table. */
  commands: readonly (readonly [table: string, command: string])[];
}

const windows = /^export class (\w+) extends \w+Of<[^;{}]*?>\(\s*"([^"]*)"/gm;

/** Finds steps that point at a control or an entry that does not exist. In the game the player would be stuck there. */
export function lessonFaults({ steps, components, commands }: Lessons, files: readonly Source[]): Failure[] {
  const known = new Map(
    files.flatMap(([file, text]) =>
      [...text.matchAll(windows)].map(([, name, layout]) => [name!, { file, text, layout }] as const),
    ),
  );
  return steps.flatMap(({ id, ui, finger, fingerFather, extra_des }) => {
    const window = known.get(ui);
    if (!window || typeof finger === "number" || !finger) return [];
    const [name, index, part] = typeof finger === "string" ? [finger] : finger;
    const way = typeof part === "string" ? /^view:\w+/.exec(part)?.[0] : undefined;
    const inItem = typeof part === "string" && !way ? [String(index), part] : [];
    const lost = firstLost(window.layout, [...fingerFather, name, ...inItem], components);
    const isThere =
      !way ||
      new RegExp(`\\b${way.slice("view:".length)}\\b`).test(window.text) ||
      commands.some(([table, command]) => table !== "newguide" && command.split(",")[0] === way);
    if (!lost && isThere) return [];
    const lesson = extra_des.replace(/\d+$/, "");
    const reason = lost
      ? `"${lost}", which ${ui} does not have`
      : `"${way}", but nothing in ${window.file} leads there`;
    return [new Failure("assets/tables/tutorial", `step ${id} ("${lesson}") points at ${reason}`)];
  });
}

/** The first name in a path that the layout does not have. What code fills in cannot be checked. */
function firstLost(
  layout: string | undefined,
  [name, ...rest]: readonly string[],
  components: Lessons["components"],
): string | undefined {
  const component = components.get(layout ?? "");
  if (!component || name === undefined || name === "curView") return undefined;
  const child = component.children.find((one) => one.name === name);
  if (!child) return name;
  if (child.kind === "part") return firstLost(child.src, rest, components);
  if (child.kind === "list" && Number(rest[0]) >= 0) return firstLost(child.item, rest.slice(1), components);
  return undefined;
}
