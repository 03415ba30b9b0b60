import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";

const skills = ["activeSkill", "passiveSkill1", "passiveSkill2", "passiveSkill3"] as const;
const camps = 6;
const rowOf = (id: number) => JsonTableMgr.getByKey(ConfigType.hero, id);

/** Look-ups in the older table of heroes. */
export class HeroConfigs {
  /**
   * Finds the first skill that differs between a hero and its next form. `num` starts at 1; all values are 0 if there
   * is none.
   */
  static getHeroSkillDiff(hero: number, next: number): { num: number; skillId1: number; skillId2: number } {
    const [before, after] = [rowOf(hero), rowOf(next)];
    const place =
      before && after && before.star !== 4 ? skills.findIndex((skill) => before[skill] !== after[skill]) : -1;
    const skill = skills[place];
    if (!skill) return { num: 0, skillId1: 0, skillId2: 0 };
    return { num: place + 1, skillId1: before![skill], skillId2: after![skill] };
  }

  static getHeroRaceStr(races: readonly number[] | null | undefined): string {
    if (races?.length === camps) return lang(2004);
    return (races ?? []).map((race) => lang(660 + race)).join();
  }

  static getHeroStar(hero: number): number {
    return rowOf(hero)?.star ?? 0;
  }
}

register("HeroConfigs", HeroConfigs);
declare module "#declarations/classes.ts" {
  interface Classes {
    HeroConfigs: typeof HeroConfigs;
  }
}
