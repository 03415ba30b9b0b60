/*
 * Shows the four tracks of remodelling on a dial and requests the next raise. The levels stay in
 * the player's data. redraw reads them again and derives the next track, the angle of the hand,
 * the texts, the costs and the bars from them. A press on the button only sends a request, and the
 * new level appears when SMITHY_BREAK or a login leads to another redraw.
 */
import type { SmithyBreakView as layout, TrackPanel } from "#assets/ui/Smithy/SmithyBreakView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { frames } from "#engine/frames.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { BagService } from "#services/items/BagService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { log } from "#shell/util/log.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { type Levels, levelOf, nextTrack, type Track, trackName, tracks } from "./remodelling.ts";
import { SmithyService } from "./SmithyService.ts";

/** The angle of the dial's hand for each track. */
const angles = [0, 85, 180, 270];
const turning = 300;
/** In milliseconds: the shortest time between two presses. */
const pause = 500;
const levelsOfTier = 10;

/**
 * This is a function because the levels can be replaced as a whole while the window is open, and a
 * stored reference would then be stale. They may also be missing, in which case levelOf gives 0.
 */
const levels = (): Levels => MyData.user.json.itemEquipEnchant;
const rowAt = (level: number) => JsonTableMgr.getByKey(ConfigType.itemEquipEnchant, level);

type Wrapped = "frame" | "cost0" | "cost1";
/** Remodels the equipment of all heroes. It always raises the kind of equipment with the lowest level. */
export class SmithyBreakView extends pageWindowOf<typeof layout, Wrapped>("Smithy/SmithyBreakView", "FULL") {
  cost0 = onChild(MoneyCostLabel);
  cost1 = onChild(MoneyCostLabel);
  /**
   * Starts at -Infinity so that the first press passes the check of the pause whatever the clock
   * says.
   */
  private lastPress = -Infinity;

  private get panels(): View<typeof TrackPanel>[] {
    // The order must be that of tracks, because showTracks pairs the two by index. The last two
    // buttons are therefore swapped: index 2 is track 1 on btnItem3, and index 3 is track 4 on
    // btnItem2.
    return [this.btnItem0, this.btnItem1, this.btnItem3, this.btnItem2];
  }

  private get highest(): number {
    // The table must be sorted by level, since the id of its last row counts as the highest one.
    return JsonTableMgr.getList(ConfigType.itemEquipEnchant)!.at(-1)!.id;
  }

  override onLoad(): void {
    this.on(GameEvent.SMITHY_BREAK, this.onRaised);
    // A login leaves hasRisen false, so levels that changed in the meantime appear without the
    // success effect of onRaised.
    this.on(GameEvent.LOGINED, () => this.redraw());
    this.addClickListener(this.helpBtn, () => openScreen(WindowType.SmithyBreakDetailView));
    this.addClickListener(this.btnYes, this.remodel);
    this.redraw();
  }

  override addRed(): void {
    this.setTabData(0, { title: lang(10300), redot: "V_BREAK_1" });
  }

  private onRaised(): void {
    this.redraw(true);
    SmithyService.ins().updateBreakRed();
    PopupLabelService.instance.showSuccessEffect(2);
  }

  private redraw(hasRisen = false): void {
    const index = nextTrack(levels());
    const track = tracks[index]!;
    const level = levelOf(levels(), track);
    // The chosen track has the lowest level, so this is true only when all four have reached the
    // highest one. There is no next level to describe then, and its texts and costs are not filled
    // in.
    const isHighest = level >= this.highest;
    this.ui.getController("c1").selectedIndex = index;
    this.pages.c2 = isHighest ? "highest" : "growing";
    this.turnTo(index, hasRisen);
    const { txtLv0, txtAtt0, txtAdd0, txtLv1, txtAtt1, txtAdd1 } = this;
    [txtLv0.text, txtAtt0.text, txtAdd0.text] = textsOf(track, level);
    if (!isHighest) {
      [txtLv1.text, txtAtt1.text, txtAdd1.text] = textsOf(track, level + 1);
      const [first, second] = rowAt(level)!.cost;
      this.cost0.setItemData(first);
      this.cost1.setItemData(second);
    }
    this.showTracks(index);
  }

  private showTracks(next: number): void {
    for (const [index, panel] of this.panels.entries()) {
      const track = tracks[index]!;
      const level = levelOf(levels(), track);
      panel.nameTxt.text = trackName(track);
      // The bar ends at the next multiple of ten: level 4 gives 10, and level 10 gives 20. The
      // highest level caps it, so if that is 110, a track at 110 gets 110 and not 120.
      panel.bar.max = Math.min(levelsOfTier * (Math.floor(level / levelsOfTier) + 1), this.highest);
      panel.bar.value = level;
      panel.getController("next").page = index === next ? "yes" : "no";
    }
  }

  /** Turns the hand to a track. After the last track it continues to the first one and does not turn back. */
  private turnTo(index: number, hasRisen: boolean): void {
    const { rollImg } = this;
    const goal = angles[index]!;
    // A turn that is still running must stop first, or its last step could set the hand to an old
    // goal.
    stopTweens(rollImg);
    // After a raise the hand reaches index 0 by turning on to 360, and is then set to 0. Without
    // that last step, the next turn to 85 would run backwards from 360.
    tween(rollImg)
      .to({ rotation: hasRisen && !goal ? 360 : goal }, turning, ease.quadOut)
      .call(() => void (rollImg.rotation = goal));
  }

  private remodel(): void {
    if (frames.now - this.lastPress < pause) return;
    // The time is stored before the cost is checked, so a press that fails for lack of material
    // also starts the pause.
    this.lastPress = frames.now;
    const level = levelOf(levels(), tracks[nextTrack(levels())]!);
    const { cost } = rowAt(level)!;
    if (!cost.every(([, id, count]) => BagService.instance.checkEnough(id, count, true))) return;
    // The answer is only logged here. The levels on the screen change through onRaised.
    net.itemBreak(0, (result: number) => log("Result : ", result));
  }
}
register("SmithyBreakView", SmithyBreakView);

/** Shows the level, its bonus, and the bonus of the breakthroughs. */
function textsOf(track: Track, level: number): [string, string, string] {
  const attribute = Attribute.to(rowAt(level)?.[`attr_${track}`] ?? {});
  return [
    lang(20177, lang(10310), level),
    trackName(track) + attribute.toString(lang(20176), false),
    `${lang(10324)}+${SmithyService.ins().getItemBreakAddStr(level, track)}`,
  ];
}
