import { barrierConfig } from "#assets/tables/barrierConfig.ts";
import { mainFb } from "#assets/tables/mainFb.ts";
import { mainFbReachReward } from "#assets/tables/mainFbReachReward.ts";
import { morePoints } from "#assets/tables/vip/freePrivileges.ts";
import { vipWelfare } from "#assets/tables/vipWelfare.ts";
import { quickExploration } from "#declarations/dailyDeeds.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { Const_proto, HP_proto, MainFb_proto } from "#schema/schema.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { incomeBonus } from "#services/lookups/incomeBonus.ts";
import { droppedNow } from "#server/activities/timeDrop.ts";
import { answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { every, now } from "#server/core/time.ts";
import { spendAttempt } from "#server/services/attempts.ts";
import { give, type Goods, showIfLost } from "#server/services/goods.ts";
import { purseOf, tell } from "#server/services/money.ts";
import { did, onProgress } from "#server/tasks/deeds.ts";

/** In seconds: the income that is ready for a new player. */
const firstIncome = 600;
/** In seconds: how often the income of online players is updated. */
const pace = 10;

/** The present main stage of each player. */
export const chaptersOf = perPlayer(() => ({
  ...MainFb_proto.MainFbInfo(),
  ingFbId: 1,
  lastOnHookTime: now() - firstIncome,
}));

/** The seconds of income since the last time it was collected, up to the player's limit. */
const waitingOf = (player: Player) =>
  Math.min(now() - chaptersOf(player).lastOnHookTime, player.json.privilegeData[115]);

export function tellChapters(player: Player): void {
  const MainFbInfo = Object.assign(chaptersOf(player), { onHookAwardTime: waitingOf(player) });
  player.push(HP_proto.code.MAIN_FB_SYNC_S, { MainFbInfo });
}

onEnter(tellChapters);
every(pace, () => everybody().forEach(tellChapters));

onProgress("stage", (player) => chaptersOf(player).ingFbId - 1);

/** The main stage at which a player is. */
export const stageOf = (player: Player) => mainFb.rows[chaptersOf(player).ingFbId - 1]!;

/** The gold and the heroes' experience for some minutes at the player's stage. Used for rewards that rise with it. */
export const minutesWorth = (player: Player, minutes: number): ShowItem[] =>
  readDropText(stageOf(player).onHookBaseAwards)
    .filter(({ itemID }) => itemID === MoneyType.GOLD || itemID === MoneyType.CARD_EXP)
    .map((entry) => ({ ...entry, count: Math.ceil(entry.count * minutes) }));

/** The income of some seconds at the player's stage. Bounty points above the limit are lost. */
function incomeOf(player: Player, seconds: number): ShowItem[] {
  const stage = stageOf(player);
  const minutes = seconds / 60;
  const level = vipWelfare.rows[player.info.VipLevel];
  const money = readDropText(stage.onHookBaseAwards);
  const found = [...readDropText(stage.hookShowItems), ...droppedNow()];
  const points = purseOf(MoneyType.XUANSHANGJIFEN)!.amount(player);
  const most = (currency: number) =>
    currency === MoneyType.XUANSHANGJIFEN
      ? stage.maxEnergy + morePoints(player.json.poorVIP.level) - points
      : Infinity;
  return [
    ...money.map((entry) => ({
      ...entry,
      count: Math.min(
        Math.floor(entry.count * minutes * incomeBonus(level, entry.itemID)),
        most(entry.itemID),
      ),
    })),
    ...found.map(({ rate = 0, ...entry }) => ({
      ...entry,
      count: Math.floor((entry.count * rate * minutes) / 6000 + Math.random()),
    })),
  ].filter((entry) => entry.count > 0);
}

const reward = (player: Player, goods: Goods) => ({ RewardInfo: { ShowItems: give(player, goods) } });

answer(HP_proto.code.MAIN_FB_ON_HOOK_C, (player) => {
  const seconds = waitingOf(player);
  if (seconds < 60) refuse(ReturnCode.failed);
  chaptersOf(player).lastOnHookTime = now();
  did(player, "income");
  tellChapters(player);
  return reward(player, incomeOf(player, seconds));
});

answer(HP_proto.code.MAIN_FB_QUICK_C, (player) => {
  spendAttempt(player, quickExploration);
  did(player, "quickExploration");
  return reward(player, incomeOf(player, barrierConfig.rows[0]!.fastTime));
});

/** The type of drops in which heroes are shown one by one. */
const likeDrawn = 2;

/** Shows new heroes in the same way as drawn ones. */
function welcome(player: Player, heroes: readonly ShowItem[]): void {
  const drop = {
    dropType: likeDrawn,
    2: Object.fromEntries(heroes.map(({ itemID, count }) => [itemID, count])),
  };
  const gains = give(player, heroes);
  player.session?.afterReply(() => {
    tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_DROP_DATA, JSON.stringify(drop));
    showIfLost(player, gains);
  });
}

/** Claims a reward and all earlier ones that were not claimed, because they could not be claimed later. */
answer(HP_proto.code.MAIN_FB_REACH_AWARD_C, (player, { awardId, type }) => {
  const chapters = chaptersOf(player);
  const [claimed, column] =
    type === 2 ? (["ingAward2Id", "award2"] as const) : (["ingAwardId", "award"] as const);
  const last = chapters[claimed] ?? 0;
  const due = mainFbReachReward.rows.filter(({ reached }) => reached > last && reached <= awardId);
  if (!due.some(({ reached }) => reached === awardId) || awardId >= chapters.ingFbId)
    refuse(ReturnCode.failed);
  chapters[claimed] = awardId;
  tellChapters(player);
  const goods = due.flatMap((row) => readDropText(row[column]));
  const heroes = goods.filter(({ type }) => type === ShowItemType.ItemType_3);
  if (heroes.length) welcome(player, heroes);
  return reward(
    player,
    goods.filter((entry) => !heroes.includes(entry)),
  );
});
