import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { AttributeIdType } from "../attributes/AttributeIdType.ts";
import { type Bonus, bonusesIn } from "../attributes/bonuses.ts";

/** The player's record in the guild, for members only. */
const member = () => (MyData.NewGuildPlayerInfo?.guildId > 0 ? MyData.NewGuildPlayerInfo : undefined);

/** For the player's activity in the guild. */
export function activityBonuses(): readonly Bonus[] {
  const level: number | undefined = member()?.activeId;
  // The rows count from 1, the levels from 0.
  return level ? bonusesIn(JsonTableMgr.getByKey(ConfigType.guildMemberActive, level + 1)?.attr) : [];
}

/** How far the guild has come in its research on an occupation, 0 for nowhere. */
export const getGuildSkillIdByType = (
  job: number,
  ids: readonly number[] = member()?.guildSkillIds ?? [],
): number => ids.find((id) => Math.floor(id / 10_000) === job) ?? 0;

/** For the guild's research on an occupation: what the present level of each of its skills gives. */
export function researchBonuses(
  job: number,
  ids: readonly number[] = member()?.guildSkillIds ?? [],
): readonly Bonus[] {
  const reached = getGuildSkillIdByType(job, ids);
  const row = reached && JsonTableMgr.getByKey(ConfigType.guildSkill, reached);
  if (!row) return [];
  let bonuses = researched.get(row);
  if (!bonuses) researched.set(row, (bonuses = getGuildSkillById(reached, job)));
  return bonuses;
}

/** By the row that was reached: hundreds of rows lead to the last ones. */
const researched = new WeakMap<object, readonly Bonus[]>();

/** What the research on an occupation gives up to a row of it. */
export function getGuildSkillById(reached: number, job: number): Bonus[] {
  const present = new Map<number, Bonus>();
  for (let id = job * 10_000 + 1; id && id <= reached;) {
    const row = JsonTableMgr.getByKey(ConfigType.guildSkill, id);
    if (!row) break;
    for (const bonus of bonusesIn(row.attr)) present.set(bonus.attrType, bonus);
    id = Number(row.nextId);
  }
  return [...present.values()];
}

/** Of the guardians that the guild has raised: the first bonus of each. */
export function guardianBonuses(
  guardians: readonly { id: number }[] = (member() && MyData.myUnionInfo?.guildAttrUpInfo) ?? [],
): Bonus[] {
  return guardians.flatMap(({ id }) => {
    const [first] = bonusesIn(JsonTableMgr.getByKey(ConfigType.GuildGuardskills, id)?.attr);
    if (!first) return [];
    // A text of kind 0 leaves it to the attribute whether it is a percentage.
    const isPercent = first.attrAbs ? first.attrAbs === 2 : AttributeIdType.isPercentAttr(first.attrType);
    return { ...first, attrAbs: isPercent ? 2 : 1 };
  });
}
