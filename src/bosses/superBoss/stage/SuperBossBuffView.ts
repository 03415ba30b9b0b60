/*
 * Turns a list of effect ids into a window with one group for the heroes and one for the boss,
 * each with its rows of attribute and value. The ids arrive through setWinData, which has to run
 * before onLoad looks them up. Sizes are settled from the inside out: each group fits its own
 * rows, then onShow fits the window to the groups. When the window hides, it dispatches an event,
 * so other code can go on from there.
 */
import type { BonusRow } from "#assets/ui/FightView/details.ts";
import type { SuperBossBuffGroup, SuperBossBuffView as layout } from "#assets/ui/FightView/superBossBuffs.ts";
import { BuffSide, type SuperBossBuffRow } from "#assets/tables/superBossBuff.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Point } from "#engine/geometry.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { WindowFading } from "#shell/windows/WindowFading.ts";

const secondsToRead = 3;
/**
 * The text ids of the two headings.
 */
const titles: Record<BuffSide, number> = { [BuffSide.heroes]: 26003, [BuffSide.boss]: 26004 };

interface Buffs {
  type: BuffSide;
  buffs: SuperBossBuffRow[];
}

const BuffRow = plainCell<typeof BonusRow>()(({ debuffType, BUFF }: SuperBossBuffRow) => ({
  title: AttributeIdType.getAttrNameById(debuffType),
  value: Attribute.create(debuffType, BUFF).toValueString(),
}));

/** The effects on one side. */
class SuperBossBuffItem extends cellOf<typeof SuperBossBuffGroup, Buffs | null>() {
  protected override createChildren(): void {
    this.list.itemRenderer = BuffRow;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, buffs } = this.data;
    this.title.text = lang(titles[type]);
    this.list.data = buffs;
    // The list must fit its rows before its height is read. With the list at y 40 and rows of 120
    // in total, the group becomes 160 high.
    this.list.resizeToFit();
    this.ui.height = this.list.y + this.list.height;
  }
}

/**
 * Lists the effects that are active when the super boss itself appears. Before a fight, the window closes by itself
 * towards a point on the screen.
 */
export class SuperBossBuffView extends windowOf<typeof layout>("FightView/SuperBossBuffView", "DIALOG") {
  private buffs: readonly number[] = [];
  private isCounting = false;

  override setWinData(buffs: readonly number[], isCounting = false, target?: Point): void {
    this.buffs = buffs;
    this.isCounting = isCounting;
    const { stageWidth, stageHeight } = MyGame.inst;
    // Without a target, the window shrinks towards the middle of the stage.
    const { x, y } = target ?? { x: stageWidth / 2, y: stageHeight / 2 };
    // The fading is set for each opening, because the target point can differ from one to the
    // next.
    this.option.fadeout = (view, done) => WindowFading.POINT_OUT(view, done, x, y);
  }

  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = SuperBossBuffItem;
  }

  override onLoad(): void {
    // Ids without a row in the table are dropped, so they leave no empty line.
    const rows = this.buffs
      .map((id) => JsonTableMgr.getByKey(ConfigType.superBossBuff, id))
      .filter((row) => row !== undefined);
    // The heroes come first. A side without effects is left out altogether, so its heading does
    // not stand alone.
    this.list.data = [BuffSide.heroes, BuffSide.boss]
      .map((type): Buffs => ({ type, buffs: rows.filter(({ bufftype }) => bufftype === type) }))
      .filter(({ buffs }) => buffs.length);
    // Clears the text, so that no old countdown is seen when the window opens without one.
    this.time.text = "";
    if (this.isCounting)
      countDown(this.time, {
        seconds: secondsToRead,
        text: lang(26111),
        format: "words",
        onEnd: () => this.close(),
      });
  }

  override onShow(): void {
    const { list, ui } = this;
    // The old height must be kept before the list is fitted, since the window changes by the
    // difference. A list that goes from 300 to 420 makes the window 120 higher, and a shorter one
    // makes it lower. After that the window is laid out again for its new size.
    const before = list.height;
    list.resizeToFit();
    ui.height += list.height - before;
    this.onResize();
  }

  override onHide(): void {
    // The timer of the label is removed first, so that it does not try to close a window that is
    // already hidden.
    TimerUtils.removeTime(this.time);
    EventMgr.dispatch(GameEvent.SUPER_BOSS_BUFF_CLOSE);
  }
}
register(WindowType.SuperBossBuffView, SuperBossBuffView);
/**
 * Makes the type of this window known under its name in the shared interface. It has no effect at
 * run time.
 */
declare module "#declarations/classes.ts" {
  interface Classes {
    SuperBossBuffView: typeof SuperBossBuffView;
  }
}
