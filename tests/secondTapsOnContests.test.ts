/*
 * Lets a player fight twice in activity 402, then hands costOnce three rows: an award, a purchase
 * and a further fight. The fights come first because the award and the price of the next fight
 * depend on them.
 */
import { HP_proto } from "#schema/schema.ts";
import type { TestClient } from "./TestClient.ts";
import { costOnce, onPage } from "./costOnce.ts";

const { code } = HP_proto;
const challenge = "ActivityMainView";

/** Fights as often as it is free, which opens a box. The next fight costs something. */
async function fight(player: TestClient): Promise<void> {
  const { Id } = player.pushed(code.CARD_INFO_SYNC_S)!.CardInfos[0]!;
  // The hero takes the first of seven places, and the other six stay 0.
  await player.ask(code.SET_SETTING_C, { key: "1000_901", value: `${Id},0,0,0,0,0,0` });
  const { stageId } = await player.ask(code.ACTIVITY_402_INFO, {});
  // Each stage advances the id by 15: stage 1 gives 1, stage 2 gives 16, stage 3 gives 31.
  const activityId = 15 * stageId - 14;
  for (let times = 0; times < 2; times++) await player.ask(code.ACTIVITY_402_FIGHT, { activityId });
}

const words = ["activity_402_1", "guide_99999", "addCard_40511_1_100_8"];

costOnce({ account: "rival", words, prepare: fight }, [
  ["ACTIVITY_402_AWARD", `["${challenge}", 44]`, onPage(challenge, "attackList.cellAt(0)")],
  [
    "ACTIVITY_402_SHOP_BUY",
    `["${challenge}", 45]`,
    onPage(challenge, "listExchange.cellAt(3)?.child('btnBuy')"),
  ],
  [
    "ACTIVITY_402_FIGHT",
    `["${challenge}", 44]`,
    onPage(challenge, "btnFight.ui"),
    ["FightReadyView", "window.btnBattle"],
  ],
]);
