import type { DisplayObject } from "#engine/DisplayObject.ts";
import { List } from "#kit/List.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { Step } from "./GuideDates.ts";

interface ItemTips {
  getButtByIndex(index: number): DisplayObject | undefined;
}

export interface Target {
  control: DisplayObject;
  /** The list that contains the control, or that is the control. */
  list?: List;
}

/** The control at which a step points, if it exists. */
export function targetOf({ ui, finger, fingerFather }: Step): Target | undefined {
  if (typeof finger === "number") {
    const control = (FairyGUI.getOpenUI(ui)[0] as unknown as ItemTips | undefined)?.getButtByIndex(finger);
    return control && { control };
  }
  const [name, index, part] = typeof finger === "string" ? [finger] : finger;
  const object = FairyGUI.control(ui, [...wayTo(fingerFather), name].join("/"));
  if (index === undefined || !(object instanceof List)) return object && { control: object };
  const isMeant = meantBy(part);
  const found = isMeant ? placeOf(object, isMeant) : index;
  // For an item that the player does not have, the first one is used. An entry that leads to a window has no substitute.
  const place = typeof part === "number" ? Math.max(0, found) : found;
  if (place < 0) return undefined;
  if (!object.cellAt(place) && place < object.numItems) object.scrollToItem(place);
  const cell = object.cellAt(place);
  const control = typeof part === "string" && !isMeant ? cell?.find(part) : cell;
  return control && { control, list: object };
}

/** The names of the children that lead to the control. Two short forms mean the present content of a window. */
function wayTo([first, ...others]: readonly string[]): readonly string[] {
  if (first === undefined) return [];
  if (first === "curView") return ["viewStack", ...others];
  return first === "map" && !others.length ? ["map", "map"] : [first, ...others];
}

type Choice = (item: any) => boolean;

/** Returns a test for an item of a list. The item is given by its id, or by the window that it opens. */
function meantBy(part: string | number | undefined): Choice | undefined {
  if (typeof part === "number") return part ? (item) => (item?.itemID ?? item?.id) === part : undefined;
  const [, window] = /^view:(\w+)$/.exec(part ?? "") ?? [];
  return window
    ? (item) => [item?.click, item?.window, item?.view].some((way) => way === window || way === part)
    : undefined;
}

/** The index of an item, even if it has to be scrolled to. */
const placeOf = (list: List, isMeant: Choice) =>
  Array.from({ length: list.numItems }, (_, index) => list.getDataAt(index)).findIndex(isMeant);
