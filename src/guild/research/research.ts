import type { GuildSkillRow } from "#assets/tables/guildSkill.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { firstBonus } from "../bonusTexts.ts";

/** The research of a member. Each occupation has a chain of steps, six for each level. */

export const lastLevel = 40;
export const slots = 6;

const stepNumbered = (id: number): GuildSkillRow | undefined =>
  JsonTableMgr.getByKey(ConfigType.guildSkill, id);

/** The step that the player has reached for an occupation. */
export function reachedStep(occupation: number): GuildSkillRow | undefined {
  const ids: number[] = MyData.NewGuildPlayerInfo?.guildSkillIds ?? [];
  const id = ids.find((one) => Math.floor(one / 10_000) === occupation);
  return id === undefined ? undefined : stepNumbered(id);
}

export const nextStep = (step: GuildSkillRow | undefined) =>
  step?.nextId ? stepNumbered(step.nextId) : undefined;

export interface Price {
  coins: number;
  gold: number;
}

export function priceOf({ cost }: GuildSkillRow): Price {
  const [coins, gold] = readDropText(cost);
  return { coins: coins?.count ?? 0, gold: gold?.count ?? 0 };
}

export function canPay(step: GuildSkillRow): boolean {
  const { coins, gold } = priceOf(step);
  const { instance: money } = MoneyService;
  return Boolean(money.isEnough(MoneyType.GUILD_HB, coins) && money.isEnough(MoneyType.GOLD, gold));
}

/** The level that is being researched, and how many of its slots are finished. */
export function progressOf({ id, lv }: GuildSkillRow): { level: number; done: number } {
  const slot = id % 10;
  if (lv === 0) return { level: 1, done: 0 };
  return slot === slots && lv < lastLevel ? { level: lv + 1, done: 0 } : { level: lv, done: slot };
}

export const slotsOf = (occupation: number, level: number): GuildSkillRow[] =>
  Array.from({ length: slots }, (_, index) => stepNumbered(occupation * 10_000 + level * 10 + index + 1)!);

/** The present bonus of each slot, with the name and number of its attribute. */
export function gainsOf(occupation: number, { level, done }: ReturnType<typeof progressOf>) {
  const before = level > 1 ? slotsOf(occupation, level - 1) : [];
  return slotsOf(occupation, level)
    .map((step, index) => {
      const given = index < done ? step : before[index];
      return {
        name: step.desc2,
        value: given ? firstBonus(given.attr) : "0",
        attribute: bonusesIn(step.attr)[0]!.attrType,
      };
    })
    .sort((a, b) => a.attribute - b.attribute);
}
