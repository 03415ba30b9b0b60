/*
 * Lets a player with six strong heroes win a daily trial and five tower fights, then hands
 * costOnce two rows for sweeping and one for a tower reward. The lineups must be stored before the
 * first fight.
 */
import { FightTypeEnum } from "#declarations/battle.ts";
import { ClientSettingType } from "#declarations/player.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import type { TestClient } from "./TestClient.ts";
import { costOnce } from "./costOnce.ts";

const { code } = HP_proto;
const { DAILY_TRIAL, TOWER_BATTLE } = FightTypeEnum;
const fighter = 10_510;

/** Wins fights that can be swept afterwards, and floors with a reward. */
async function win(player: TestClient): Promise<void> {
  // Collects heroes from the whole history of pushes, not just the latest one. Records without
  // CardInfos add nothing.
  const heroes = player.pushes.flatMap(({ record }): CardInfo[] => record.CardInfos ?? []);
  const ids = heroes.filter(({ DefId }) => DefId === fighter).map(({ Id }) => Id);
  for (const type of [DAILY_TRIAL, TOWER_BATTLE]) {
    const key = `${ClientSettingType.FIGHT_LINEUP}_${type}`;
    // Six heroes give seven entries: their six Ids, joined by commas, and a final 0.
    await player.ask(code.SET_SETTING_C, { key, value: [...ids, 0].join() });
  }
  await player.ask(code.DAILY_FB_FIGHT_C, { fbType: 1 });
  // The fights run one after another, since each is awaited before the next begins.
  for (let floor = 1; floor <= 5; floor++) await player.ask(code.TRIAL_TOWER_FIGHT_C, {});
}

costOnce({ account: "climbr", words: [`addCard_${fighter}_6_80_8`], prepare: win }, [
  ["DAILY_FB_MOP_C", `"TrialCopyView"`, ["TrialCopyView", "window.copyList.cellAt(0)?.child('fightBtn')"]],
  ["TRIAL_TOWER_MOP_C", `"NewTowerView"`, ["NewTowerView", "window.towerList.cellAt(9)?.child('fastBtn')"]],
  [
    "TRIAL_TOWER_REACH_AWARD_C",
    `"TowerRewardView"`,
    ["TowerRewardView", "window.rewardList.cellAt(0)?.child('getBtn')"],
  ],
]);
