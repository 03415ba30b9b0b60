import type { FogTowerAnswerView as layout } from "#assets/ui/FogTower/events.ts";
import { FogTowerType } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { tween } from "#engine/Tween.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { titleCell } from "#home/cells/plainCell.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { DropRecord } from "#services/items/BagService.ts";
import { createGoodsArr, type RewardMap } from "#services/items/rewards.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FogTowerServices } from "../FogTowerServices.ts";
import { ownMaze } from "../records.ts";

/** The kind of drop for a right answer. */
const rightAnswer = 4;

/**
 * The owner of the listener for the result. It outlives the dialog, which the player may close before the answer
 * arrives.
 */
const answered = {};

const FogAnswerItem = titleCell((answer: string) => answer);

/** Shows a question from the fog tower, then the result of the player's answer. */
export class FogTowerAnswerView extends windowOf<typeof layout>("FogTower/FogTowerAnswerView", "DIALOG") {
  override destoryType = 1;

  /** The cell with the question. */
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
  }

  private confirm(): void {
    if (this.pages.isReward === "result") return this.close();
    const choice = this.answerList.selectedIndex + 1;
    if (!choice) return TipsViewSystem.show("请先选择你的答案");
    const { cell } = this;
    const onResult = ({ params: { dropType, ...rewards } }: Event<DropRecord>) => {
      // The dialog may show another question by now.
      if (this.stage && this.cell === cell) this.showResult(dropType, rewards);
      else openScreen(WindowType.GainitemView, rewards);
    };
    EventMgr.once(GameEvent.MAZE_ANSWER_RESULT, onResult, answered);
    // A refusal means that the question was already answered, but the reply was lost.
    const onRefused = () => {
      EventMgr.removeEvents(answered);
      this.close();
    };
    FogTowerServices.ins().mazeOpt(FogTowerType.ANSWER, cell, choice, null, null, onRefused);
  }

  private showResult(dropType: number, rewards: RewardMap): void {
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
