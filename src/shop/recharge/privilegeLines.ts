import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** Privileges from this id on have a value. It is inserted between "：" and the unit. */
const counted = 100;
/** Privileges above this id are listed at every level. */
const always = 500;
const green = (text: string) => `[color=#00dc46]${text}[/color]`;

/** Converts a value for display. Very high values are seconds, which are shown in hours; high ones are tenths. */
function scaled(worth: number): number {
  if (worth > 50_000) return worth / 3600;
  return worth > 1000 ? worth / 10 : worth;
}

const rightsOf = (level: number) => {
  const text = JsonTableMgr.getList(ConfigType.vipPrivilege)?.[level]?.vipRights;
  return text
    ? text.split(",").map((right) => right.split("_").map(Number) as [id: number, worth: number])
    : [];
};

function lineOf(id: number, worth: number): string {
  const text = JsonTableMgr.getByKey(ConfigType.vipRight, id)?.right ?? "";
  if (id < counted) return text;
  const [label, unit = ""] = text.split("：");
  return `${label}：${green(`${scaled(worth)}${unit}`)}`;
}

const incomes = [
  ["战场挂机钻石获得率：", "ratioCoin"],
  ["战场挂机玩家经验获得率：", "ratioExp"],
  ["战场挂机英雄经验获得率：", "ratioExp2"],
] as const;

/** The texts about the privileges that are new at a VIP level, and about the player's income there. */
export function privilegeLines(level: number): string[] {
  const before = rightsOf(level - 1);
  const rights = rightsOf(level).filter(
    ([id, worth], place) => worth && (id > always || (id < always && worth !== before[place]?.[1])),
  );
  const welfare = JsonTableMgr.getByKey(ConfigType.vipWelfare, level);
  return [
    ...rights.map(([id, worth]) => lineOf(id, worth)),
    ...incomes.map(([label, column]) => label + green(`${Math.floor((welfare?.[column] ?? 0) / 10)}%`)),
  ];
}
