import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { AttributeIdType } from "../attributes/AttributeIdType.ts";
import { type Bonus, bonusesIn } from "../attributes/bonuses.ts";

/** The player's record in the guild, if he is in one. */
const member = () => (MyData.NewGuildPlayerInfo?.guildId > 0 ? MyData.NewGuildPlayerInfo : undefined);

/** The bonuses for the player's activity in the guild. */
export function activityBonuses(): readonly Bonus[] {
  const level: number | undefined = member()?.activeId;
  // Rows are counted from 1, levels from 0.
  return level ? bonusesIn(JsonTableMgr.getByKey(ConfigType.guildMemberActive, level + 1)?.attr) : [];
}

/** The last row that the guild has reached in its research on an occupation, 0 if none. */
export const getGuildSkillIdByType = (
  job: number,
  ids: readonly number[] = member()?.guildSkillIds ?? [],
): number => ids.find((id) => Math.floor(id / 10_000) === job) ?? 0;

/** The bonuses from the guild's research on an occupation: the present level of each skill. */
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

/** The result by the last row. It is kept because hundreds of rows have to be read for it. */
const researched = new WeakMap<object, readonly Bonus[]>();

/** The bonuses from the research on an occupation, up to the given row. */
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

/** The bonuses of the guild's guardians: only the first bonus of each counts. */
export function guardianBonuses(
  guardians: readonly { id: number }[] = (member() && MyData.myUnionInfo?.guildAttrUpInfo) ?? [],
): Bonus[] {
  return guardians.flatMap(({ id }) => {
    const [first] = bonusesIn(JsonTableMgr.getByKey(ConfigType.GuildGuardskills, id)?.attr);
    if (!first) return [];
    // If the kind is 0, the attribute itself decides whether the bonus is a percentage.
    const isPercent = first.attrAbs ? first.attrAbs === 2 : AttributeIdType.isPercentAttr(first.attrType);
    return { ...first, attrAbs: isPercent ? 2 : 1 };
  });
}
