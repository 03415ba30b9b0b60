import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";

interface StarRow {
  /** The skills of the slots, joined by ",". */
  skill: string;
  nextId: number;
}

const slots = ["activeSkill", "passiveSkill1", "passiveSkill2", "passiveSkill3"] as const;

/** Reads the tables of skills. */
export const SkillConfig = {
  /** A skill of a medal. */
  getNormalConfig(id: number | string) {
    return JsonTableMgr.getByKey(ConfigType.medalSkill, id);
  },

  getMedalSkillConfig(id: number | string) {
    return JsonTableMgr.getByKey(ConfigType.skillPassive, id);
  },

  /** The description of a medal's skill, or its id if there is none. */
  getNormalSkillDesc(id: number | string, _level?: number): string {
    return this.getNormalConfig(id)?.desc ?? String(id);
  },

  getNormalSkillName(id: number | string, _level?: number): string {
    return this.getNormalConfig(id)?.name ?? String(id);
  },

  /** A skill of heroes, active or passive. */
  getSkill(id: number | string) {
    return JsonTableMgr.getByKey(ConfigType.skillActive, id) ?? this.getMedalSkillConfig(id);
  },

  getSkillInfoConfigById(id: number | string) {
    return JsonTableMgr.getByKey(ConfigType.skillActive, id);
  },

  /** The skills that a hero has. */
  getHeroSkillList(hero: number | string): number[] {
    const row = JsonTableMgr.getByKey(ConfigType.hero, hero);
    return row ? slots.map((slot) => row[slot]).filter(Number) : [];
  },

  /**
   * How many stars a hero of five stars needs for a level of a skill. Kind 1 is the active skill, 2 to 4 are the
   * passive ones.
   */
  getSkillStar(kind: number, levelIndex: number): number {
    const stars: Record<string, number[]> = CommonConfig.getData(Enumcommon.ID_2102);
    return stars[slots[kind - 1] ?? "passiveSkill3"][levelIndex] ?? 0;
  },

  /** All levels of a skill. In the table they follow each other and have the same name and icon. */
  getSkillListBySkillId(id: number | string): number[] {
    const table = [ConfigType.skillActive, ConfigType.skillPassive].find((one) =>
      JsonTableMgr.getByKey(one, id),
    );
    if (!table) return [];
    const skill = JsonTableMgr.getByKey(table, id)!;
    const rows = JsonTableMgr.getList(table)!;
    const isLevel = (row: (typeof rows)[number]) =>
      row.icon && row.name === skill.name && row.icon === skill.icon;
    const first = rows.findIndex(isLevel);
    if (first < 0) return [];
    const end = rows.findIndex((row, index) => index > first && !isLevel(row));
    return rows.slice(first, end < 0 ? undefined : end).map((row) => Number(row.id));
  },

  /** The levels of the skill in a hero's slot, at the given star or at the first one. */
  getSkillList(hero: number, slot: number, star?: number): number[] {
    const heroes = serviceNamed("NewCardService");
    const config = heroes.getConfigByDefId(hero);
    if (!config) return [];
    const row = star
      ? heroes.getCardStarCfgByStar(hero, star)
      : heroes.getStarConfigByStarId(config.starBaseDefId);
    let id = skillIn(row, slot);
    if (config.initStar <= 4) return [id];
    // Some heroes get their last skill with the next star. It is shown before they have it.
    if (!id && slot === 4 && row?.nextId) id = skillIn(heroes.getStarConfigByStarId(row.nextId), slot);
    const levels = this.getSkillListBySkillId(id);
    return levels.length > 1 ? levels.filter((level) => level % 10) : levels;
  },
};

function skillIn(row: StarRow | undefined, slot: number): number {
  return Number(row?.skill.split(",")[slot] ?? 0);
}
