import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** What a privilege is worth on a level and on the next one. */
export interface Privilege {
  label: string;
  now?: number;
  next?: number;
  isPercentage: boolean;
  /** It comes with the next level: what is told is its worth there and one level later. */
  isNew: boolean;
  /** Nothing more follows its next worth. */
  isMax: boolean;
}

const rightsOf = (level: number) =>
  MyData.getAttrArr(JsonTableMgr.getByKey(ConfigType.freeVip, level)?.right);

/** The privileges of a level of the free VIP and of the next one, those that are new first. */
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
