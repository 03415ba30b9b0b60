import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { activityGroups, redDotModules, redDotTree } from "./redDotTree.ts";
import { RedMgr } from "./RedMgr.ts";
import { addTo, takeFrom } from "./sets.ts";

const homeIcon = (id: number | string) => `M_ACTIVE_${id}`;

/** Collects the dots of all home icons that are in no other group. */
const iconSummary = "M_ACTIVITY_SUMMARY";

/** Knows which red dots turn on which others. This changes when icons appear on or disappear from the home screen. */
export class RedConsts {
  /**
   * `tipsMapList` has the dots that turn a dot on (its children), in their order; `tipsMap` has the dots that a dot
   * turns on (its parents). `RedMgr` reads both maps directly.
   */
  static readonly tipsMapList = new Map<string, string[]>();
  static readonly tipsMap = new Map<string, Set<string>>();

  static init(): void {
    this.tipsMapList.clear();
    this.tipsMap.clear();
    for (const [parent, children] of Object.entries(redDotTree)) this.tipsMapList.set(parent, [...children]);
    for (const [parent, group] of Object.entries(activityGroups)) {
      this.tipsMapList.set(parent, membersOf(group));
    }
    for (const [parent, children] of this.tipsMapList) {
      for (const child of children) addTo(this.tipsMap, child, parent);
    }
    RedMgr.init(this.tipsMap, this.tipsMapList, redDotModules);
  }

  /** Called when an icon appears on the home screen. If the icon already belongs to a group, it stays there. */
  static autoAddIconInfoRedMap(icon: number | string): void {
    const key = homeIcon(icon);
    if (this.tipsMap.has(key)) return;
    addTo(this.tipsMap, key, iconSummary);
    this.tipsMapList.set(iconSummary, [...(this.tipsMapList.get(iconSummary) ?? []), key]);
  }

  /** Called when an icon disappears: its dot is turned off and no longer affects others. */
  static autoDeleteIconInfoRedMap(icon: number | string): void {
    const key = homeIcon(icon);
    // A dot with children keeps following them: the city may have another icon for the same feature.
    if (this.tipsMapList.get(key)?.length) return;
    RedMgr.updateValue(key, false);
    this.tipsMap.delete(key);
    const others = this.tipsMapList.get(iconSummary)?.filter((other) => other !== key);
    if (others) this.tipsMapList.set(iconSummary, others);
  }

  /** Sets the children of a dot. The caller may add to the same list and call this again. */
  static addMap(parent: string, children: string[]): void {
    this.removeMap(parent);
    for (const child of children) addTo(this.tipsMap, child, parent);
    RedMgr.updateValue(
      parent,
      children.some((child) => RedMgr.getTips(child)),
    );
    this.tipsMapList.set(parent, children);
  }

  /** Turns a dot off and removes its children. */
  static removeMap(parent: string): void {
    RedMgr.updateValue(parent, false);
    for (const child of this.tipsMapList.get(parent) ?? []) takeFrom(this.tipsMap, child, parent);
    this.tipsMapList.delete(parent);
  }
}

/** The dots of a group: of the activities that its row lists, and of icons that open pages of their own. */
function membersOf({ group, list }: { group: number; list: number }): string[] {
  const rowOf = (id: number | string) => JsonTableMgr.getByKey(ConfigType.activity, id);
  const rows = String(rowOf(group)?.subType ?? "")
    .split(",")
    .map(rowOf);
  const others = (JsonTableMgr.getList(ConfigType.iconInfo) ?? []).filter(
    ({ position, className }) => position === list && className,
  );
  return [
    ...rows.filter((row) => row !== undefined).map(({ activityId }) => `V_ACTIVE_${activityId}`),
    ...others.map(({ id }) => homeIcon(id)),
  ];
}

register("RedConsts", RedConsts);
declare module "#declarations/classes.ts" {
  interface Classes {
    RedConsts: typeof RedConsts;
  }
}
