import { privilegesAt } from "#assets/tables/vip/privileges.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { dailyCopies, towerSweep } from "#declarations/dailyDeeds.ts";
import { HP_proto } from "#schema/schema.ts";
import type { TestClient } from "#server/core/TestClient.ts";

const { code } = HP_proto;

/** The player of `playAWeek.ts`, as the adventures know him. */
export interface Adventurer {
  client: TestClient;
  /** Sends his best heroes into the fights of a type. */
  setTeam(type: FightTypeEnum): Promise<void>;
  /** Asks for something that takes a tap. Tells whether the server did it. */
  tried(request: Promise<unknown>): Promise<boolean>;
  /** The same for a fight, which takes longer. It may have been lost. */
  fought(request: Promise<unknown>): Promise<boolean>;
}

type Adventure = (player: Adventurer) => Promise<unknown>;

const free = ({ rights: [right] }: (typeof dailyCopies)[number]) => privilegesAt(0)[right]!;

/** Wins the next difficulty where he can, and sweeps the last one where he cannot. */
async function playDailyCopies({ client, setTeam, tried, fought }: Adventurer): Promise<void> {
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

/** Climbs until a floor is too hard, sweeps the highest one and takes what the new floors have earned. */
async function climbTower({ client, setTeam, tried, fought }: Adventurer): Promise<void> {
  await setTeam(FightTypeEnum.TOWER_BATTLE);
  const floor = () => client.pushed(code.TRIAL_TOWER_SYNC_S)!.TrialTowerInfo!.ingId;
  for (let before = 0; floor() > before;) {
    before = floor();
    await fought(client.ask(code.TRIAL_TOWER_FIGHT_C, {}));
  }
  const cleared = floor() - 1;
  for (let left = free(towerSweep); left > 0; left--)
    await tried(client.ask(code.TRIAL_TOWER_MOP_C, { towerId: cleared }));
  await tried(client.ask(code.TRIAL_TOWER_REACH_AWARD_C, { awardId: cleared }));
}

/** What he plays once a day, by the module that opens it. */
export const adventures: Readonly<Record<number, Adventure>> = {
  151: playDailyCopies,
  152: climbTower,
};
