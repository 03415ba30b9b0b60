/*
 * Fills a list with fixed explanations of board events, one row for each entry in a constant
 * table. Nothing is requested from the server.
 */
import type { DescItem, FindTreasureDescView as layout } from "#assets/ui/FindTreasure/dialogs.ts";
import { FindTreasureEvent } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { eventIcon } from "./FindTreasureCube.ts";

const { BUFF1, BUFF2, BUFF3, BUFF4, DRAW_AWARD, SPECIAL_DICE, REWARD_BOX1, REWARD_BOX2 } = FindTreasureEvent;

/**
 * The order here is the order of the rows. The numbers in these texts are plain words and do not
 * follow the tables or the server.
 */
const help: readonly (readonly [event: FindTreasureEvent, text: string])[] = [
  [BUFF1, "提升今日格子上寻宝币的数量20%，可以叠加"],
  [BUFF2, "接下来的3次普通投掷，投出2的倍数，那么本次投掷免费"],
  [BUFF3, "向前冲5格，将获得沿途所有奖励（途中不再触发事件）"],
  [BUFF4, "接下里的2次普通投掷，获得的奖励翻5倍（不包括宝箱、抽奖等事件奖励）"],
  [DRAW_AWARD, "抽奖"],
  [SPECIAL_DICE, "遥控骰子x2"],
  [REWARD_BOX1, "珍稀宝箱"],
  [REWARD_BOX2, "神秘宝箱"],
];

/**
 * The keys name the parts of the row that are filled. The picture comes from the same eventIcon
 * that the board's cells use.
 */
const FindTreasureDescItemRender = plainCell<typeof DescItem>()(([event, text]: (typeof help)[number]) => ({
  "icon.url": eventIcon(event),
  title: text,
}));

/** Explains the events on the treasure board. */
export class FindTreasureDescView extends windowOf<typeof layout>(
  "FindTreasure/FindTreasureDescView",
  "DIALOG",
) {
  override onLoad(): void {
    this.list.itemRenderer = FindTreasureDescItemRender;
    this.list.data = help;
  }
}
register("FindTreasureDescView", FindTreasureDescView);
