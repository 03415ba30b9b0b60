import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import { GM_SHOW_TYPE, GM_TYPE } from "#declarations/player.ts";
import { getConfigByDefId, getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";

/** Something that a command can give. The key is used to build the command: "item_1001_100". */
export interface Found {
  label: string;
  gm: string;
}

const { ItemType_3: hero, ItemType_5: bloodEquipment, ItemType_7: special } = ShowItemType;

/** The tables to search, and how many of a thing are given. */
const sources = [
  { table: ConfigType.card, kind: "card", count: 1 },
  { table: ConfigType.item, kind: "item", count: 100 },
  { table: ConfigType.bloodBaseEquip, kind: "bloodEquip", count: 1 },
] as const;

/** Searches ids for a number, and names for any other text. */
export function findThings(text: string): Found[] {
  if (!text) return [];
  const column = Number(text) ? "id" : "name";
  return sources.flatMap(({ table, kind, count }) =>
    (JsonTableMgr.getList(table) ?? [])
      .filter((row) => String(row[column]).includes(text))
      .map(({ id, name }) => ({ label: `${name} :${id}`, gm: `${kind}_${id}_${count}` })),
  );
}

/** The command that gives a found thing. */
export function commandFor({ gm }: Found): string {
  const [kind, id, count] = gm.split("_");
  if (kind === "card") return `s_add_${hero}_${id}_${count}`;
  if (kind === "bloodEquip") return `s_add_${bloodEquipment}_${id}_${count}`;
  const type = JsonTableMgr.getByKey(ConfigType.item, id)?.itemtype;
  return `s_add_${type}_${id}_${type === special ? 1 : count}`;
}

export type Prepared = Pick<TableRow<"gmorder">, "gm_type" | "name" | "order">;

/** The prepared commands: first those of the upper list, then those of the lower one. */
export function preparedCommands(): Prepared[] {
  const rows = (type: GM_SHOW_TYPE) => JsonTableMgr.getTypeList(ConfigType.gmorder, "type", type) ?? [];
  const preview: Prepared = { gm_type: GM_TYPE.CMD, name: lang(20130), order: "battlePreview" };
  return [...rows(GM_SHOW_TYPE.TOP), preview, ...rows(GM_SHOW_TYPE.BOTTON)];
}

/** The name for an item's id, or the id for its name. */
export function counterpart(text: string): string | undefined {
  const items = JsonTableMgr.getList(ConfigType.item) ?? [];
  const id = Number(text);
  if (id) return items.find((row) => row.id === id)?.name;
  const row = items.find(({ name }) => name === text);
  return row && String(row.id);
}

/** Commands that take only numbers, and how many. */
const plainWords: Readonly<Record<string, number>> = {
  add: 3,
  guide: 1,
  activity: 2,
  clock: 1,
  time: 1,
  age: 1,
  stage: 1,
  superBoss: 1,
  weapons: 1,
  vip: 1,
  pay: 1,
  dice: 1,
  tokens: 1,
  mail: 2,
  rivals: 1,
  raid: 1,
};

/** What is wrong with a command; nothing if it can be sent. */
export function faultOf(command: string): string | undefined {
  const [start, name, ...values] = command.split("_");
  if (start === "s" && Object.hasOwn(plainWords, name ?? "") && plainWords[name!] === values.length)
    return undefined;
  const isHero = start === "s" && name === "addCard" && values.length === 4;
  return isHero ? faultOfHero(values.map(Number)) : "GM命令错误";
}

function faultOfHero([id, count, level, star]: number[]): string | undefined {
  if (!count || !level || !star) return "GM命令错误";
  const row = getConfigByDefId(id!);
  if (!row) return "卡牌ID错误";
  const first = getStarConfigByStarId(row.starBaseDefId)?.star ?? 0;
  return star < first || star > row.maxStar ? "卡牌星级错误" : undefined;
}
