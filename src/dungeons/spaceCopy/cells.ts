/*
 * Draws the list cells of the space copy: heroes with their bars, heroes to choose from, answers,
 * events left by monsters, and rewards for kills. Data given to a cell is copied into its layout,
 * either by dataChanged or by a mapping function. Taps on events and rewards are wired up once in
 * createChildren; they open a window or call SpaceCopyServices.
 */
import type {
  SpaceHeroRender as heroLayout,
  SpaceItemEventRender as eventLayout,
  SpaceRewardItem as rewardLayout,
  SpaceSelectItemRender as choiceLayout,
} from "#assets/ui/TrialView/spaceCells.ts";
import type { BraidRewardRow } from "#assets/tables/braidReward.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { type CardItem2, CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { framed, plainCell, titleCell } from "#home/cells/plainCell.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { BraidSoldier } from "#schema/Braid_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import type { RewardState } from "./SpaceCopyRun.ts";
import { SpaceCopyServices } from "./SpaceCopyServices.ts";

/** The highest energy of a hero. */
export const fullPower = 200;

/** A hero of the run or an enemy, with its life and energy. */
export class SpaceHeroRender extends cellOf<typeof heroLayout, BraidSoldier | null, "frame">() {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    // Without data the cell keeps what it showed before.
    if (!this.data) return;
    const { defId, star, lv, hp, maxHp, power } = this.data;
    this.frame.data = { defId, star, level: lv };
    Object.assign(this.hpBar, { max: maxHp, value: hp });
    Object.assign(this.mpBar, { max: fullPower, value: power });
    // Life alone decides the state, so a hero with 0 hp is shown as dead whatever energy it has
    // left.
    this.pages.heroState = hp > 0 ? "alive" : "dead";
  }
}

/** A hero that can be chosen, or an empty place. */
export const SpaceSelectItemRender = plainCell<typeof choiceLayout>()(
  (hero: CardItem2 & { showAdd?: number }) => ({
    ...framed(CardItemRender2, hero),
    "@lock": 1,
    "@jiahao": hero.showAdd ? 1 : 0,
  }),
);

export const SpaceCopyAnswerItem = titleCell((answer: string) => answer);

/**
 * The values serve as page indexes of the "type" controller, so their order must match the layout:
 * quiz is 0 and box is 1.
 */
export enum EventKind {
  quiz,
  box,
}

interface ShownEvent {
  type: EventKind;
  /** The id of the question or the box. */
  id: number;
  /** The index of the monster that has left it behind. */
  index: number;
}

export class SpaceItemEventRender extends cellOf<typeof eventLayout, ShownEvent | null>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  protected override dataChanged(): void {
    // onTap reads the data without a null check, so it counts on an empty cell being hidden.
    this.ui.visible = Boolean(this.data);
    if (this.data) this.ui.getController("type").selectedIndex = this.data.type;
  }

  private onTap(): void {
    const { type, id, index } = this.data!;
    if (type === EventKind.quiz) return openScreen(WindowType.SpaceCopyAnswerView, { questionId: id, index });
    // A box is requested by the id of its monster, so the index is translated first. If there is
    // no id, nothing is sent.
    const monster = SpaceCopyServices.instance.getMonsterIdByIndex(index);
    if (monster) SpaceCopyServices.instance.onSendGetBox(monster);
  }
}

/**
 * The text field takes its colour as a number, the sentence inside it takes a string. The map
 * links the two forms, so they have to be changed together.
 */
const [reached, short] = [0x00aa0f, 0xff3737];
const named = { [reached]: "#00AA0F", [short]: "#FF3737" };

/** A reward for a number of kills. */
export class SpaceRewardItem extends cellOf<
  typeof rewardLayout,
  { config: BraidRewardRow; state: RewardState }
>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
    // The id is read when the button is tapped, so a reused cell claims the reward that it shows
    // at that moment.
    this.getBtn.on("touchTap", () => SpaceCopyServices.instance.onSendPassReward(this.data.config.id), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { config, state } = this.data;
    const { monsterNum, prize } = config;
    // The count stops at the goal: 12 kills for a goal of 10 are shown as 10 of 10 in the first
    // colour, 7 kills as 7 of 10 in the second.
    const done = Math.min(SpaceCopyServices.instance.killMonsterAmount, monsterNum);
    const color = done >= monsterNum ? reached : short;
    this.ui.getController("state").selectedIndex = state;
    this.rewardList.data = readDropText(prize);
    this.conditionTxt.color = color;
    this.conditionTxt.text = lang(20_174, named[color], done, monsterNum);
  }
}
