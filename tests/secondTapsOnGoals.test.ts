/*
 * Hands costOnce a player who has already bought diamonds and raised a hero, with rows that claim
 * the rewards of several activities and buy one item. The rows name a page by its number and a
 * control by an expression in source text. The preparation must finish first, since it earns what
 * some of the rows claim.
 */
import { HP_proto } from "#schema/schema.ts";
import type { TestClient } from "./TestClient.ts";
import { costOnce, onPage } from "./costOnce.ts";

/**
 * Templates here insert this view name. The "window." inside quoted expressions is plain text and
 * doesn't refer to this constant.
 */
const window = "ActivityTimeMainView";
const page = (row: number) => `["${window}", ${row}]`;
/**
 * Without a first cell, the optional chain gives undefined instead of throwing.
 */
const claimFirst = (list: string) => onPage(window, `${list}.cellAt(0)?.child('reciveBtn')`);

/** The first row may contain goods on sale, which have another button. */
const goods = "window.viewStack.page?.itemList.cellAt(0)";

/** Buys diamonds. This finishes two tasks of one activity, and the other activity gives something back. */
async function spend(player: TestClient): Promise<void> {
  // Six requests in all: each of the two items is bought three times, one piece at a time.
  for (const ShopItemId of [51_003, 51_004])
    for (let count = 0; count < 3; count++)
      await player.ask(HP_proto.code.SHOP_C, { Type: 2, ShopId: 51, ShopItemId, ShopItemNum: 1 });
}

/** Raises a hero to the fifth star. */
async function raiseHero(player: TestClient): Promise<void> {
  // Adds heroes by a chat command and returns the Ids from the pushed card list. The callers take
  // these as the heroes just added, so the list is read before the next command.
  const add = async (hero: number, count: number, star: number) => {
    await player.say(`s_addCard_${hero}_${count}_1_${star}`);
    return player.pushed(HP_proto.code.CARD_INFO_SYNC_S)!.CardInfos.map(({ Id }) => Id);
  };
  // Three copies arrive: the first is the one to raise, and the other two are spent.
  const [OprCardId, ...CardCostIds] = await add(10_401, 3, 4);
  // Five heroes with four stars and four with three stars make nine Ids in one list.
  const OtherCardCostSameIds = [...(await add(10_405, 5, 4)), ...(await add(10_301, 4, 3))];
  await player.ask(HP_proto.code.CARD_STAR_UP_C, {
    OprCardId: OprCardId!,
    CardCostIds,
    OtherCardCostSameIds,
    OtherCardCostUnSameIds: [],
  });
}

costOnce(
  {
    account: "goaler",
    // By then, the first reward for online time can be claimed.
    words: ["activity_108_1", "activity_110_1", "activity_205_1", "activity_401_1", "clock_1"],
    async prepare(player) {
      await spend(player);
      await raiseHero(player);
    },
  },
  [
    ["ACTIVITY_TASK_ACTIVITY_AWARD_C", page(24), claimFirst("taskItem")],
    ["ACTIVITY_TASK_ACTIVITY_AWARD_ONE_KEY", page(24), onPage(window, "btngetAll")],
    ["GET_ACC_CONSUME_AWARD_C", page(38), claimFirst("itemList")],
    [
      "SHOP_C",
      page(40),
      [
        window,
        `[1, 2, 3, 4].map((place) => ${goods}?.child("item" + place).child("buyBtn")).find((button) => button?.visible)`,
      ],
      ["ShopBuyTipView", "window.buyBtn"],
    ],
    ["ACTIVITY_TASK_ACTIVITY_AWARD_C", page(13), claimFirst("itemList")],
    [
      "ACTIVITY_401_GET_AWARD",
      `["ActivityMainView", 43]`,
      onPage("ActivityMainView", "itemList.cellAt(0)?.child('reward')"),
    ],
    ["ACTIVITY_202_REWARD_C", `["ActivityMainView", 16]`, onPage("ActivityMainView", "signBtn")],
    [
      "ACTIVITY_103_REWARD_C",
      `"OnlineRewardView"`,
      ["OnlineRewardView", `[window.itemList.cellAt(0)].find((cell) => cell?.pages.isCanReceive === "yes")`],
    ],
  ],
);
