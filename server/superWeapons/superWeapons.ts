/*
 * Keeps each player's super weapons, from unlocking to resetting, and works out their bonuses for
 * fights. A weapon stores only ids of table rows and its spare experience; costs, effects and the
 * next step are looked up from those rows. The requests that raise something follow one path: find
 * the weapon, refuse an impossible step, take the cost, change the weapon, then let `tellWeapon`
 * update both client and record.
 */
import { artifactRefineUp } from "#assets/tables/artifactRefineUp.ts";
import { artifactSkillUp } from "#assets/tables/artifactSkillUp.ts";
import { artifactUnLock } from "#assets/tables/artifactUnLock.ts";
import { artifactUp } from "#assets/tables/artifactUp.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { ArtifactInfo } from "#schema/Artifact_proto.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { type Bonuses, bonusesIn } from "#services/attributes/bonuses.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { give, show, take } from "#server/services/goods.ts";
import { hasClaimed, onClaim } from "#server/tasks/tasks.ts";
import { coreBonuses, coresOf } from "./weaponCores.ts";
import { changeWeaponState } from "./weaponState.ts";
import { did } from "#server/tasks/deeds.ts";

/** How much experience an alloy gives. */
const experienceOfAlloy = 10;

const byId = <Row extends { id: number }>(rows: readonly Row[]) => new Map(rows.map((row) => [row.id, row]));
const levels = byId(artifactUp.rows);
const skills = byId(artifactSkillUp.rows);
const refinements = byId(artifactRefineUp.rows);

/** The super weapons of each player, by their ids. */
export const weaponsOf = perPlayer(() => new Map<number, ArtifactInfo>());

const weaponOf = (player: Player, id: number) => weaponsOf(player).get(id) ?? refuse(ReturnCode.failed);

/** The fields about weapons in the player's record. */
function stateOf(player: Player) {
  // The field names come from the position in the map, which keeps the order of unlocking and thus
  // that of the table. Skill 2001 of the second weapon gives `weapon2` with `skillLevel` 1.
  const weapons = [...weaponsOf(player).values()];
  const skills = weapons.map(({ skillId }, index) => [`weapon${index + 1}`, { skillLevel: skillId % 1000 }]);
  return { activeCount: weapons.length, ...Object.fromEntries(skills) };
}

onEnter((player) => {
  player.json.godWeaponSys = { ...stateOf(player), weaponCore: coresOf(player) };
}, Moment.server);

onEnter((player) => {
  player.push(HP_proto.code.ARTIFACT_SYNC_S, { artifactInfo: [...weaponsOf(player).values()] });
});

function tellWeapon(player: Player, weapon: ArtifactInfo): void {
  player.push(HP_proto.code.ARTIFACT_SYNC_S, { artifactInfo: [weapon] });
  changeWeaponState(player, stateOf(player));
}

// Unlocking. The weapons are unlocked one after the other

const begun = ({ id, initLevelId, initSkillId, initRefineId }: (typeof artifactUnLock.rows)[number]) => ({
  Id: id,
  levelId: initLevelId,
  levelExp: 0,
  skillId: initSkillId,
  refineId: initRefineId,
});

function unlock(player: Player, row: (typeof artifactUnLock.rows)[number]): void {
  const weapon = begun(row);
  weaponsOf(player).set(row.id, weapon);
  tellWeapon(player, weapon);
}

onClaim(TaskType.ARTIFACT, (player) => {
  // The number of weapons owned is also the index of the next row, so weapons must be added in
  // table order. The loop stops at the first row with an unclaimed task but can unlock several: if
  // the tasks of weapon 2 were claimed first, the last one of weapon 1 unlocks both.
  for (const row of artifactUnLock.rows.slice(weaponsOf(player).size)) {
    if (!row.unlockTaskIds.split("_").every((id) => hasClaimed(player, Number(id)))) return;
    unlock(player, row);
  }
});

/** Unlocks the first weapons without their tasks. */
export function unlockWeapons(player: Player, count: number): void {
  // `count` is the total wanted, not an addition: with two weapons owned, 3 unlocks one more and 2
  // unlocks nothing.
  for (const row of artifactUnLock.rows.slice(weaponsOf(player).size, count)) unlock(player, row);
}

// Levels, skills and refinements

answer(HP_proto.code.ARTIFACT_UP_C, (player, { artifactId }) => {
  const weapon = weaponOf(player, artifactId);
  const { cost, nextId } = levels.get(weapon.levelId)!;
  if (!nextId) refuse(ReturnCode.failed);
  take(player, cost);
  did(player, "weaponLevels");
  weapon.levelExp += experienceOfAlloy * readDropText(cost)[0]!.count;
  // One payment can lift the weapon by more than a level, so the row is read again each time. If a
  // level needs 30, a weapon with 40 moves on and keeps 10, and exactly 30 is enough too. At the
  // last level the rest is dropped.
  for (;;) {
    const { exp, nextId: next } = levels.get(weapon.levelId)!;
    if (!next) weapon.levelExp = 0;
    if (!next || weapon.levelExp < exp) break;
    weapon.levelExp -= exp;
    weapon.levelId = next;
  }
  tellWeapon(player, weapon);
});

answer(HP_proto.code.ARTIFACT_SKILL_UP_C, (player, { artifactId }) => {
  const weapon = weaponOf(player, artifactId);
  const { cost, nextId, limitLv } = skills.get(weapon.skillId)!;
  // The skill can't run ahead of the weapon: its row sets the least weapon level for the next
  // step.
  if (!nextId || Number(levels.get(weapon.levelId)!.lv) < limitLv) refuse(ReturnCode.failed);
  take(player, cost);
  weapon.skillId = nextId;
  tellWeapon(player, weapon);
});

answer(HP_proto.code.ARTIFACT_REFINE_UP_C, (player, { artifactId }) => {
  const weapon = weaponOf(player, artifactId);
  const { cost, nextId } = refinements.get(weapon.refineId)!;
  if (!nextId) refuse(ReturnCode.failed);
  take(player, cost);
  weapon.refineId = nextId;
  tellWeapon(player, weapon);
});

// Resetting

type Step = { id: number; cost: string };

/** The materials for all steps before a row. Money is not returned. */
const materialsOf = (rows: Iterable<Step>, first: number, reached: number) =>
  [...rows]
    .filter(({ id }) => id >= first && id < reached)
    .flatMap(({ cost }) => readDropText(cost).slice(0, 1));

/** The alloys that were used for a weapon's levels. */
function alloysOf({ levelId, levelExp }: ArtifactInfo, first: number): ShowItem[] {
  const done = [...levels.values()].filter(({ id }) => id >= first && id < levelId);
  // The alloys are worked out from experience, not from the costs paid: 30 for a finished level
  // and 10 spare make 40, hence 4 alloys.
  const experience = done.reduce((sum, { exp }) => sum + exp, levelExp);
  const [alloy] = readDropText(levels.get(first)!.cost);
  return [{ ...alloy!, count: Math.floor(experience / experienceOfAlloy) }];
}

answer(NetConst.GW_CLIENT_GODWEAPON_RESET, (player, { godWID }) => {
  const row = artifactUnLock.rows[godWID - 1] ?? refuse(ReturnCode.failed);
  const weapon = weaponOf(player, row.id);
  // This has to be collected before the weapon is set back, since the ids it has reached tell what
  // was spent.
  const returns = [
    ...alloysOf(weapon, row.initLevelId),
    ...materialsOf(skills.values(), row.initSkillId, weapon.skillId),
    ...materialsOf(refinements.values(), row.initRefineId, weapon.refineId),
  ].filter(({ count }) => count);
  // Overwriting the fields of the same object keeps the map's entry and other references valid.
  Object.assign(weapon, begun(row));
  tellWeapon(player, weapon);
  show(player, give(player, returns));
});

// Effects in fights

/**
 * The attributes that a weapon adds to all heroes of its side. They come from its level, the last bonus of its skill,
 * and the cores.
 */
export function weaponBonuses(player: Player, { levelId, skillId }: ArtifactInfo): Bonuses {
  // Skill ids are the weapon's number times 1000 plus the level, so 1004 belongs to weapon 1. The
  // search takes the last row from 1001 to 1004 with a bonus; the lower limit keeps out the skills
  // of the weapons before.
  const weapon = Math.floor(skillId / 1000);
  const gift = artifactSkillUp.rows.findLast(
    ({ id, extraAttrAdd }) => id <= skillId && id > 1000 * weapon && extraAttrAdd !== "0",
  );
  return [
    ...bonusesIn(levels.get(levelId)!.extraAttrAdd),
    ...bonusesIn(gift?.extraAttrAdd),
    ...coreBonuses(player),
  ];
}

/** The additional damage of each hit of the weapon's skill. */
export const refinedDamage = ({ refineId }: ArtifactInfo) => refinements.get(refineId)?.addValue ?? 0;
