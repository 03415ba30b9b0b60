import { boxPasses } from "#assets/tables/expeditionStage.ts";
import { trialTowerReachReward } from "#assets/tables/trialTowerReachReward.ts";
import { privilegesAt } from "#assets/tables/vip/privileges.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { dailyCopies, towerSweep } from "#declarations/dailyDeeds.ts";
import { canReach, isChapterEnd, isFight, lastPlanet } from "#declarations/planets.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { isOpen } from "#server/services/modules.ts";
import type { SimulatedPlayer } from "./SimulatedPlayer.ts";

const { code } = HP_proto;

type Adventure = (player: SimulatedPlayer) => Promise<unknown>;

const free = ({ rights: [right] }: (typeof dailyCopies)[number]) => privilegesAt(0)[right]!;

/** Fights at the next difficulty if he can win, and otherwise sweeps the last one. */
async function playDailyCopies({ client, setTeam, tried, fought }: SimulatedPlayer): Promise<void> {
  await setTeam(FightTypeEnum.DAILY_TRIAL);
  const highest = (type: number) =>
    client.pushed(code.DAILY_FB_SYNC_S)!.DailyFbInfo.find(({ dailyFbType }) => dailyFbType === type)!
      .highFbId;
  for (const [type, copy] of Object.entries(dailyCopies)) {
    const fbType = Number(type);
    for (let left = free(copy); left > 0; left--) {
      const before = highest(fbType);
      await fought(client.ask(code.DAILY_FB_FIGHT_C, { fbType }));
      if (highest(fbType) === before) await tried(client.ask(code.DAILY_FB_MOP_C, { fbId: before }));
    }
  }
}

/** Climbs until a floor is too hard, then sweeps the highest one and claims the rewards for the new floors. */
async function climbTower({ client, setTeam, tried, fought }: SimulatedPlayer): Promise<void> {
  await setTeam(FightTypeEnum.TOWER_BATTLE);
  const tower = () => client.pushed(code.TRIAL_TOWER_SYNC_S)!.TrialTowerInfo!;
  for (let before = 0; tower().ingId > before;) {
    before = tower().ingId;
    await fought(client.ask(code.TRIAL_TOWER_FIGHT_C, {}));
  }
  const cleared = tower().ingId - 1;
  for (let left = free(towerSweep); left > 0; left--)
    await tried(client.ask(code.TRIAL_TOWER_MOP_C, { towerId: cleared }));
  const { ingAwardId: claimed } = tower();
  for (const { floor } of trialTowerReachReward.rows)
    if (floor > claimed && floor <= cleared)
      await tried(client.ask(code.TRIAL_TOWER_REACH_AWARD_C, { awardId: floor }));
}

/**
 * Flies on as long as his heroes are alive. He prefers planets that heal, and takes the first skill that is offered.
 */
async function flyToPlanets({ client, setTeam, tried, fought }: SimulatedPlayer): Promise<void> {
  await setTeam(FightTypeEnum.STAR_BATTLE);
  const land = (index: number, objId = "0") => client.ask(code.PLANES_GET_EVENT_C, { index, objId });
  for (;;) {
    const route = (await client.ask(code.PLANES_GET_INFO_C, {})).planesInfo!;
    const { ingPlanesId: here, index: place, PlanesEvent, planesCardInfo } = route;
    if (here === lastPlanet) return;
    if (isChapterEnd(here)) {
      await tried(land(0));
      continue;
    }
    const events = PlanesEvent.find(({ planesId }) => planesId === here + 1)!.PlanesEventInfo;
    const near = events.map((_, index) => index).filter((index) => canReach(here, place, here + 1, index));
    const heals = (index: number) => !isFight(events[index]!.eventId);
    const target = near.find(heals) ?? near[0]!;
    if (heals(target)) {
      await tried(land(target, planesCardInfo[0]?.id ?? ""));
      continue;
    }
    await fought(land(target));
    const [skill] = (await client.ask(code.PLANES_GET_INFO_C, {})).planesInfo!.randSkillIds;
    if (!skill) return;
    await tried(client.ask(code.PLANES_CHOOSE_SKILL_C, { index: skill }));
  }
}

/** Follows the old road until a pass is too hard, and opens the boxes on the way. */
async function walkTheOldRoad({ client, bestTeam, tried, fought }: SimulatedPlayer): Promise<void> {
  await tried(client.ask(NetConst.GW_CLIENT_REMOTE_BATTLE_CHOOSE_DIFFICULTY, { m_nDifficulty: 1 }));
  const upCardIndexArr = bestTeam();
  let isWon = true;
  while (isWon && (await tried(client.ask(NetConst.GW_CLIENT_REMOTE_FIND_ENEMY, {})))) {
    isWon = false;
    const fight = client.ask(NetConst.GW_CLIENT_REMOTE_BATTLE, { upCardIndexArr });
    await fought(fight.then(({ jsonReport }) => (isWon = jsonReport.winTeamID === 1)));
  }
  for (const battleIndex of boxPasses)
    await tried(client.ask(NetConst.GW_CLIENT_REMOTE_GET_PASS_REWARD, { battleIndex }));
}

/** Fights in the space copy until all heroes have fallen, and claims the rewards for the defeated monsters. */
async function exploreSpace({ client, bestTeam, tried, fought }: SimulatedPlayer): Promise<void> {
  await tried(client.ask(code.BRAID_FORMATION_C, { cardIds: bestTeam() }));
  const look = () => client.ask(code.BRAID_DATA_C, {});
  for (let run = await look(); run.soldiers.some(({ hp }) => hp > 0); run = await look()) {
    const { seqId } = run.soldiers.find(({ hp }) => hp > 0)!;
    if (run.monsters[0]!.hp > 0) await fought(client.ask(code.BRAID_CHALLENGE_C, { seqId }));
    else if (!(await tried(client.ask(code.BRAID_NEXT_MONSTER_C, {})))) break;
  }
  for (let rewardId = 1; rewardId <= 5; rewardId++)
    await tried(client.ask(code.BRAID_DRAW_ACHIEVE_REWARD_C, { rewardId }));
}

/** The adventures by the module that opens them. */
const adventures: Readonly<Record<number, Adventure>> = {
  151: playDailyCopies,
  152: climbTower,
  153: flyToPlanets,
  154: walkTheOldRoad,
  155: exploreSpace,
};

/** Plays all open adventures, once a day. */
export async function goAdventuring(player: SimulatedPlayer): Promise<void> {
  for (const [module, play] of Object.entries(adventures))
    if (isOpen(player.account, Number(module))) await play(player);
}
