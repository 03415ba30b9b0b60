/*
 * Creates a player's starting state for two dungeons, pushes it to the client on entering and
 * reports the tower's progress to the tasks.
 */
import { HP_proto, TrialTower_proto } from "#schema/schema.ts";
import { onEnter } from "#server/core/answers.ts";
import { perPlayer } from "#server/core/Player.ts";
import { onProgress } from "#server/tasks/deeds.ts";

/** How far each player has come in the daily copies and the trial tower. */
export const dungeonsOf = perPlayer(() => ({
  daily: [1, 2, 3, 4, 5, 6].map((type) => ({ dailyFbType: type, dailyFbId: 100 * type + 1, highFbId: 0 })),
  trialTower: { ...TrialTower_proto.TrialTowerInfo(), ingId: 1 },
}));

// ingId is the floor being tried, so a new player with ingId 1 has passed 0.
onProgress("towerFloor", (player) => dungeonsOf(player).trialTower.ingId - 1);

onEnter((player) => {
  const { daily, trialTower } = dungeonsOf(player);
  player.push(HP_proto.code.DAILY_FB_SYNC_S, { DailyFbInfo: daily });
  player.push(HP_proto.code.TRIAL_TOWER_SYNC_S, { TrialTowerInfo: trialTower });
});
