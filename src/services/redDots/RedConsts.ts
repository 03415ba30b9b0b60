import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { activityGroups, redDotModules, redDotTree } from "./redDotTree.ts";
import { RedMgr } from "./RedMgr.ts";
import { addTo, takeFrom } from "./sets.ts";

const homeIcon = (id: number | string) => `M_ACTIVE_${id}`;

/** The dot of all home icons that lie in no other group. */
const iconSummary = "M_ACTIVITY_SUMMARY";

/** Which red dots light which. The icons of the home screen come and go, and change it. */
export class RedConsts {
  /** The dots that light a dot, in their order, and the dots that a dot lights. The store reads both as they are. */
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

  /** An icon has come to the home screen. One that belongs to a group stays with it. */
  static autoAddIconInfoRedMap(icon: number | string): void {
    const key = homeIcon(icon);
    if (this.tipsMap.has(key)) return;
    addTo(this.tipsMap, key, iconSummary);
    this.tipsMapList.set(iconSummary, [...(this.tipsMapList.get(iconSummary) ?? []), key]);
  }

  /** An icon has gone: its dot goes out and lights nothing any more. */
  static autoDeleteIconInfoRedMap(icon: number | string): void {
    const key = homeIcon(icon);
    // What other dots light follows them: the city may have another icon for the same.
    if (this.tipsMapList.get(key)?.length) return;
    RedMgr.updateValue(key, false);
    this.tipsMap.delete(key);
    const others = this.tipsMapList.get(iconSummary)?.filter((other) => other !== key);
    if (others) this.tipsMapList.set(iconSummary, others);
  }

  /** Replaces what lights a dot. The caller may add to the list and call again. */
  static addMap(parent: string, children: string[]): void {
    this.removeMap(parent);
    for (const child of children) addTo(this.tipsMap, child, parent);
    RedMgr.updateValue(
      parent,
      children.some((child) => RedMgr.getTips(child)),
    );
    this.tipsMapList.set(parent, children);
  }

  /** Puts a dot out and lets nothing light it any more. */
  static removeMap(parent: string): void {
    RedMgr.updateValue(parent, false);
    for (const child of this.tipsMapList.get(parent) ?? []) takeFrom(this.tipsMap, child, parent);
    this.tipsMapList.delete(parent);
  }
}

/** The dots of a group's activities, which it names by their rows, and of those that bring pages of their own. */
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
