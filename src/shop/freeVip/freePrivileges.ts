import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The value of a privilege at a level and at the next one. */
export interface Privilege {
  label: string;
  now?: number;
  next?: number;
  isPercentage: boolean;
  /**
   * Whether the privilege only starts with the next level. The values are then those of the next level and the one
   * after it.
   */
  isNew: boolean;
  /** Whether the value does not change after the next level. */
  isMax: boolean;
}

const rightsOf = (level: number) =>
  MyData.getAttrArr(JsonTableMgr.getByKey(ConfigType.freeVip, level)?.right);

/** The privileges of a level and those of the next one. New privileges come first. */
export function privilegesOn(level: number): Privilege[] {
  const top = JsonTableMgr.getList(ConfigType.freeVip)?.at(-1)?.lv ?? 0;
  if (level > top) return [];
  const current = rightsOf(level);
  const coming = level < top ? rightsOf(level + 1) : current;
  const later = rightsOf(level + 2);
  const privileges = coming.map(({ attrType: right, attrValue: worth }, place): Privilege => {
    const isNew = level > 0 && place >= current.length;
    const [label = "", unit = ""] = (JsonTableMgr.getByKey(ConfigType.vipRight, right)?.right ?? "").split(
      "：",
    );
    return {
      label,
      isNew,
      isPercentage: unit.includes("%"),
      isMax: level >= top - 1,
      ...(isNew
        ? { now: worth, next: later[place]?.attrValue }
        : { now: current[place]?.attrValue, next: worth }),
    };
  });
  return privileges.toSorted((a, b) => Number(b.isNew) - Number(a.isNew));
}
