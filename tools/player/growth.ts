import { artifactUnLock } from "#assets/tables/artifactUnLock.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { guildOf } from "#server/guild/guilds.ts";
import { weaponsOf } from "#server/superWeapons/superWeapons.ts";
import type { SimulatedPlayer } from "./SimulatedPlayer.ts";

const { code } = HP_proto;

/** Repeats a request until the server refuses it, but at most 100 times in a visit. */
async function onAndOn(player: SimulatedPlayer, ask: () => Promise<unknown>): Promise<void> {
  for (let left = 100; left > 0 && (await player.quietly(ask())); left--);
}

/** Spends all experience on the six best heroes, beginning with the weakest of them. */
export async function raiseLevels(player: SimulatedPlayer): Promise<void> {
  const { client, tried } = player;
  const stuck = new Set<string>();
  for (;;) {
    const hero = player.best.filter(({ Id }) => !stuck.has(Id)).sort((a, b) => a.LvDefId - b.LvDefId)[0];
    if (!hero) return;
    const OprCardId = hero.Id;
    const isRaised =
      (await tried(client.ask(code.CARD_LV_UP_C, { OprCardId, num: 5 }))) ||
      (await tried(client.ask(code.CARD_STEPS_UP_C, { OprCardId })));
    if (!isRaised) stuck.add(OprCardId);
  }
}

const parts = [1, 2, 3, 4];
/** The trainings that need only stones. */
const trainings = [201, 202];

/** Forges and upgrades equipment, puts it on, and trains the six best heroes. */
export async function equip(player: SimulatedPlayer): Promise<void> {
  const { client } = player;
  const wholePart = 2;
  for (const part of parts)
    await onAndOn(player, () => client.ask(code.EQUIP_NEW_COMPOUND_C, { CompoundType: wholePart, part }));
  await onAndOn(player, () => client.ask(NetConst.GW_CLIENT_ITEM_EQUIPENCHANT, { m_nData: 0 }));
  for (const cardId of player.bestTeam()) {
    await player.tried(client.ask(code.EQUIP_NEW_ONE_KEY_C, { cardId, type: 1 }));
    for (const holdType of trainings)
      await onAndOn(player, () => client.ask(code.CHIP_INTENSIFY, { cardId, holdType, nums: 1 }));
  }
}

/** Unlocks super weapons and uses all material for the first one, which fights together with his heroes. */
export async function raiseWeapon(player: SimulatedPlayer): Promise<void> {
  const { client, account } = player;
  const next = artifactUnLock.rows[weaponsOf(account).size];
  for (const taskId of next?.unlockTaskIds.split("_").map(Number) ?? [])
    await player.quietly(client.ask(code.TASK_GET_AWARD_C, { taskType: TaskType.ARTIFACT, taskId }));
  const [artifactId] = weaponsOf(account).keys();
  if (!artifactId) return;
  for (const id of [code.ARTIFACT_UP_C, code.ARTIFACT_SKILL_UP_C, code.ARTIFACT_REFINE_UP_C] as const)
    await onAndOn(player, () => client.ask(id, { artifactId, type: 0 }));
}

const occupations = [1, 2, 3, 4, 5];

/** Joins the first guild that accepts him, donates once a day, and spends the guild's coins on research. */
export async function visitGuild(player: SimulatedPlayer): Promise<void> {
  const { client, account, quietly } = player;
  const { guildInfo } = guildOf(account)
    ? { guildInfo: [] }
    : await client.ask(code.GUILD_GET_LIST_C, { index: 0, num: 20 });
  for (const { id: guildId } of guildInfo)
    if (!guildOf(account)) await quietly(client.ask(code.GUILD_APPLY_C, { guildId }));
  if (!guildOf(account)) return;
  await quietly(client.ask(code.GUILD_DONATE_C, { type: 1 }));
  for (const type of occupations) await onAndOn(player, () => client.ask(code.GUILD_SKILL_UP, { type }));
}
