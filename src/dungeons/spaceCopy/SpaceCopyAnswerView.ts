/*
 * Puts a question and shows the outcome in the same dialog. The page `isReward` decides what the
 * confirm button does: on "question" it sends the chosen answer, on "result" it closes. The reply
 * can come after the dialog was closed or reused, and then the rewards appear in the general
 * window for gains.
 */
import type { SpaceCopyAnswerView as layout } from "#assets/ui/TrialView/spaceDialogs.ts";
import type { BraidAnswerRow } from "#assets/tables/braidAnswer.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { dropOf } from "#net/requests/rewards.ts";
import type { BraidAnswerRes } from "#schema/Braid_proto.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SpaceCopyAnswerItem } from "./cells.ts";
import { SpaceCopyServices } from "./SpaceCopyServices.ts";

/** A question that a beaten monster has left behind. */
export class SpaceCopyAnswerView extends windowOf<typeof layout>("TrialView/SpaceCopyAnswerView", "DIALOG") {
  override destoryType = 1;
  private question: BraidAnswerRow | undefined;

  override onInit(): void {
    super.onInit();
    this.answerList.itemRenderer = SpaceCopyAnswerItem;
    this.rewardList.itemRenderer = ShowItemRender;
  }

  override onLoad(): void {
    this.addClickListener(this.yesBtn, this.answer);
    this.pages.isReward = "question";
    // An earlier result may have left one of the marks visible.
    this.rightImg.visible = this.wrongImg.visible = false;
    this.question = SpaceCopyServices.instance.getAnswerConfigById(this.data.questionId);
    if (!this.question) return this.close();
    this.contTxt.text = this.question.question;
    // One text holds all answers, separated by commas. Their order matters, because an answer is
    // known by its position.
    this.answerList.data = this.question.answer.split(",");
    this.answerList.clearSelection();
  }

  private answer(): void {
    if (this.pages.isReward === "result") return this.close();
    const { question } = this;
    // Answers count from 1 and the list from 0, so index 2 is sent as 3. Without a selection the
    // index is −1, which gives 0 and brings up the hint.
    const chosen = this.answerList.selectedIndex + 1;
    if (!chosen) return TipsViewSystem.show("请先选择你的答案");
    const service = SpaceCopyServices.instance;
    // The dialog knows only the monster's index on the floor, while the request needs its id.
    const monster = service.getMonsterIdByIndex(this.data.index);
    if (!monster) return this.close();
    // Whether the answer is right is decided from the table's `collection`; the reply supplies the
    // rewards.
    service.onSendAnswer(monster, chosen, (reply) => {
      // The dialog may show another question by now.
      if (this.stage && this.question === question) this.showResult(question?.collection === chosen, reply);
      else openScreen(WindowType.GainitemView, dropOf(reply.rewardInfo.ShowItems));
    });
  }

  private showResult(isRight: boolean, { rewardInfo }: BraidAnswerRes): void {
    this.pages.isReward = "result";
    this.contTxt.text = isRight ? "恭喜你，答对了！" : "很遗憾，答错了...";
    this.rewardList.data = rewardInfo.ShowItems.map(({ ItemType, ItemId, ItemCount }) => {
      return { type: ItemType, itemID: ItemId, count: ItemCount };
    });
    const mark = isRight ? this.rightImg : this.wrongImg;
    mark.visible = true;
    // A tween still running on the mark would fight with the new one over its scale.
    stopTweens(mark);
    mark.setScale(4);
    // The mark drops from four times its size to half in 200 ms, rests for 50 and settles at full
    // size after 350 in all.
    tween(mark).to({ scaleX: 0.5, scaleY: 0.5 }, 200).wait(50).to({ scaleX: 1, scaleY: 1 }, 100);
  }
}
register("SpaceCopyAnswerView", SpaceCopyAnswerView);
