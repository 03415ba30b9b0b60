/*
 * Draws a boss's status from plain numbers that its owner passes in. The first calls set the
 * maxima; `updateAllDynamic` then moves the bars within them. Health comes before the shield each
 * time, since the shield's place is worked out from the health bar. Taps on the icon and the
 * effects open windows with details.
 */
import type { BossStatusView as layout } from "#assets/ui/BossStatus/BossStatus.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { Common } from "#shell/util/Common.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

const moveTime = 120;

type BuffCounts = readonly (readonly [id: number, layers: number])[];

/**
 * A missing value or NaN counts as 0, so `within(120, 100)` is 100 and `within(NaN, 100)` is 0.
 */
const within = (value: number, max: number) => Math.min(Math.max(value || 0, 0), max);

function set(bar: ProgressBar, value: number, isTween: boolean): void {
  if (isTween) return bar.moveTo(value, moveTime);
  // A movement still under way would overwrite the new value.
  stopTweens(bar);
  bar.value = value;
}

/** Shows the health, shield, energy and lasting effects of a boss. */
export class BossStatusView extends renderOf<typeof layout>() {
  private _monsterID: number | string = "";
  private shield = 0;
  /**
   * The effects shown now, as a key for comparison.
   */
  private shownBuffs = "";

  /** The row of `monster`. A tap shows the skills of this monster. */
  set monsterID(id: number | string) {
    this._monsterID = id;
  }

  onload(): void {
    this.monsterID = "";
    this.listBuffer.itemRenderer = GListLabelRender;
    this.bossIcon.on("touchTap", this.showSkills, this);
    this.listBuffer.on("touchTap", this.showBuffs, this);
  }

  /** The health shown by the bar. The text is updated with it. */
  get blood(): number {
    return this.progressBlood.value;
  }
  /**
   * Also runs for each step of the tween, so bar and text move together. With a shield the text
   * has the form `health(+shield)/max`.
   */
  set blood(value: number) {
    const { progressBlood, shield } = this;
    progressBlood.value = value;
    const extra = shield > 0 ? `(+${Common.overLength(shield)})` : "";
    const [now, max] = [Math.round(value), progressBlood.max].map((number) => Common.overLength(number));
    this.progressBloodTitle.text = `${now}${extra}/${max}`;
  }

  updateHeadIcon(address: string): void {
    if (address) this.bossIcon.url = address;
  }

  updateProgressBloods(hp: number, shield: number, max?: number, isTween = false): void {
    const { progressBlood } = this;
    // Stored first, because the setter of `blood` reads it for the text.
    this.shield = shield;
    // Without a maximum, or with 0, the bar keeps the one it has.
    if (max) progressBlood.max = max;
    const blood = within(hp, progressBlood.max);
    stopTweens(this);
    if (isTween) tween<BossStatusView>(this).to({ blood }, moveTime);
    else this.blood = blood;
  }

  updateProgressAngry(energy: number, max?: number, isTween = false): void {
    const { progressAngry } = this;
    if (max) progressAngry.max = max;
    set(progressAngry, within(energy, progressAngry.max), isTween);
  }

  /** The shield covers the missing part of the health bar. If it is larger than that, it covers the end of the bar. */
  updateProgressShield(shield: number, max?: number, isTween = false): void {
    const { progressShield, progressBlood } = this;
    if (max) progressShield.max = max;
    // Written this way round, the test also catches NaN and undefined.
    if (!(shield > 0)) return set(progressShield, 0, false);
    const held = within(shield, progressShield.max);
    // Example with both maxima at 1000 and health 600: a shield of 100 fits into the missing 400.
    // The bar spans those 400, runs from 600 to 1000 and stands at 700, a quarter full. With
    // health 900 and shield 300 the gap is too small, so a full bar covers the last 300.
    const missing = progressBlood.max - progressBlood.value;
    const isInGap = missing > held;
    const covered = isInGap ? missing : held;
    // In the missing part, the shield begins where the health ends.
    progressShield.min = isInGap ? progressBlood.value : 0;
    progressShield.width = (covered / progressBlood.max) * progressBlood.width + 2;
    // Keeps the right edges of both bars together, whatever the width.
    progressShield.x = progressBlood.x + progressBlood.width + 2 - progressShield.width;
    set(progressShield, isInGap ? progressBlood.value + held : progressBlood.max, isInGap && isTween);
  }

  updateListBuffer(buffs: BuffCounts | null | undefined): void {
    // The pairs flatten into one string: `[[1, 2], [3, 1]]` gives "1,2,3,1". Equal keys skip the
    // table lookups and the refill of the list.
    const key = (buffs ?? []).join();
    if (key === this.shownBuffs) return;
    this.shownBuffs = key;
    this.listBuffer.data = (buffs ?? []).flatMap(([id, layers]) => {
      const row = JsonTableMgr.getByKey(ConfigType.skillBuff, id);
      // An effect without a row is left out; one without a type only lacks its icon.
      if (!row) return [];
      const icon = JsonTableMgr.getByKey(ConfigType.skillBuffType, row.type)?.icon ?? "";
      return [{ id, icon, title: String(layers) }];
    });
  }

  updateAllDynamic(hp: number, energy: number, shield: number, buffs: BuffCounts): void {
    // Health glides only without a shield. With one it jumps, so that the shield is placed by the
    // final health and not by a value halfway.
    this.updateProgressBloods(hp, shield, undefined, shield === 0);
    this.updateProgressAngry(energy, undefined, true);
    this.updateProgressShield(shield, undefined, true);
    this.updateListBuffer(buffs);
  }

  override dispose(): void {
    stopTweens(this);
    super.dispose();
  }

  private showSkills(): void {
    // Does nothing until an id has been set.
    if (this._monsterID) FairyGUI.open([WindowType.AllSkillTipsView, this._monsterID]);
  }

  private showBuffs(): void {
    const buffs = (this.listBuffer.data ?? []) as { id: number }[];
    if (buffs.length) FairyGUI.open([WindowType.BufferTipsView, buffs.map(({ id }) => id)]);
  }
}
