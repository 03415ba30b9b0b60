import type { FogTowerAnswerView as layout } from "#assets/ui/FogTower/events.ts";
import { FogTowerType } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { tween } from "#engine/Tween.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { titleCell } from "#home/cells/small/plainCell.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { DropRecord } from "#services/items/BagService.ts";
import { createGoodsArr } from "#services/items/rewards.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FogTowerServices } from "../FogTowerServices.ts";
import { ownMaze } from "../records.ts";

/** The kind of the drop that a right answer brings. */
const rightAnswer = 4;

const FogAnswerItem = titleCell((answer: string) => answer);

/** A question from the fog tower, and then what the answer has brought. */
export class FogTowerAnswerView extends windowOf<typeof layout>("FogTower/FogTowerAnswerView", "DIALOG") {
  override destoryType = 1;

  /** The cell that asks. */
  private get cell(): string {
    return this.data;
  }

  override onInit(): void {
    super.onInit();
    this.answerList.itemRenderer = FogAnswerItem;
    this.rewardList.itemRenderer = ShowItemRender;
  }

  override onLoad(): void {
    const quiz = Object.entries(ownMaze()?.posAnswer[this.cell] ?? {}).at(-1);
    if (!quiz) return this.close();
    const [question, answers] = quiz;
    this.pages.isReward = "question";
    this.rightImg.visible = this.wrongImg.visible = false;
    this.contTxt.text = question;
    this.answerList.data = answers;
    this.answerList.selectedIndex = -1;
    this.addClickListener(this.yesBtn, this.confirm);
    this.on(GameEvent.MAZE_ANSWER_RESULT, this.showResult);
  }

  private confirm(): void {
    if (this.pages.isReward === "result") return this.close();
    const choice = this.answerList.selectedIndex + 1;
    if (!choice) return TipsViewSystem.show("请先选择你的答案");
    // Who is refused has answered before, and has not heard of it.
    FogTowerServices.ins().mazeOpt(FogTowerType.ANSWER, this.cell, choice, null, null, () => this.close());
  }

  private showResult({ params: { dropType, ...rewards } }: Event<DropRecord>): void {
    const isRight = dropType === rightAnswer;
    this.pages.isReward = "result";
    this.rewardList.data = (createGoodsArr(rewards) ?? []).map((item) => ({ ...item, isMonth: false }));
    this.contTxt.text = isRight ? "恭喜你，答对了！" : "很遗憾，答错了...";
    this.rightImg.visible = isRight;
    this.wrongImg.visible = !isRight;
    const mark = isRight ? this.rightImg : this.wrongImg;
    mark.setScale(4, 4);
    tween(mark).to({ scaleX: 0.5, scaleY: 0.5 }, 200).wait(50).to({ scaleX: 1, scaleY: 1 }, 100);
  }
}
register("FogTowerAnswerView", FogTowerAnswerView);
