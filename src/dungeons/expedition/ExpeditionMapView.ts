/*
 * Draws the road of an expedition and turns taps on its passes and boxes into fights, server
 * requests or hints. The owning window calls layOut, which marks the passes, draws the boxes and
 * slides the scroll pane to the page that matters. Progress is read afresh from expedition() and
 * not copied, so a redraw after a reply shows the new state. Two ways of counting meet here:
 * passes are indexed from 0 like battleIndex, while boxPasses holds pass numbers from 1.
 */
import { boxPasses, passCount } from "#assets/tables/expeditionStage.ts";
import type { ExpeditionMapView as layout } from "#assets/ui/ExpeditionView/ExpeditionMainView.ts";
import { pageWidth } from "#assets/ui/ExpeditionView/road.ts";
import { FightService } from "#battle/fights/FightService.ts";
import type { PassEnemy } from "#battle/lineups/records.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Button } from "#kit/Button.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { BoxState, ExpeditionBoxes } from "./ExpeditionBoxes.ts";
import { expedition } from "./records.ts";

/** In milliseconds: how long the map waits before it slides, and how long it slides. */
const [rest, slide] = [200, 600];
/** The number of passes on the first page. */
const firstPage = 8;

const isTaken = (pass: number) => ExpeditionBoxes.stateOf(pass) === BoxState.taken;

const turn = (button: Button, controller: string, page: number) =>
  (button.getController(controller)!.selectedIndex = page);

/**
 * An opponent may consist of monsters or of cards. An entry with neither means that the search has
 * not produced anybody yet.
 */
const holdsSomebody = ({ monsterInfo, cardArr }: PassEnemy) =>
  Boolean(monsterInfo?.length || Object.keys(cardArr ?? {}).length);

/** The old road with its fifteen passes and the boxes beside it. */
export class ExpeditionMapView extends renderOf<typeof layout>() {
  private passes: Button[] = [];
  private boxes: Button[] = [];
  private difficulty = 1;
  private isReceive = false;

  /**
   * Asserts that an expedition exists. ExpeditionMainView keeps to this by not calling layOut
   * without one.
   */
  private get state() {
    return expedition()!;
  }

  protected override createChildren(): void {
    const child = (name: string) => this.ui.child(name) as Button;
    // The children are named from pass1 and box1, but the arrays and the tap handlers work with
    // indexes from 0.
    this.passes = Array.from({ length: passCount }, (_, index) => child(`pass${index + 1}`));
    this.boxes = boxPasses.map((_, index) => child(`box${index + 1}`));
    for (const [index, pass] of this.passes.entries()) pass.on("touchTap", () => this.onPass(index), this);
    for (const [index, box] of this.boxes.entries()) box.on("touchTap", () => this.onBox(index), this);
  }

  protected override onUIAdded(): void {
    super.onUIAdded();
    EventMgr.addEventListener(GameEvent.CLOSE_GAIN_VIEW, this.onGained, this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    EventMgr.removeEvents(this);
    // Stops a slide that is still running, so that it doesn't go on moving the pane after the map
    // has been removed.
    stopTweens(this.ui.scrollPane!);
  }

  /** Draws the passes and boxes, and slides to the page with the next pass. */
  layOut(difficulty: number): void {
    const { battleIndex } = this.state;
    this.difficulty = difficulty;
    for (const [index, pass] of this.passes.entries()) {
      // The pass at battleIndex is the next to fight and those before it are won. With all fifteen
      // won, no index matches and none is selected.
      pass.selected = index === battleIndex;
      turn(pass, "isChanlleged", Number(index < battleIndex));
    }
    this.drawBoxes();
    // The remainder is 0 both at the start and after the last pass, and in both cases the map is
    // put on the second page first. At battleIndex 0 it then slides back to the first page, which
    // shows the road to the player. At 15 it stays there until the box of pass 15 is taken. At
    // battleIndex 8 the remainder is 8, so the second page is the target.
    const next = battleIndex % passCount;
    if (!next) this.ui.scrollPane!.posX = pageWidth;
    if (battleIndex < passCount || isTaken(passCount)) this.slideTo(next < firstPage ? 0 : 1);
  }

  private slideTo(page: number): void {
    const pane = this.ui.scrollPane!;
    const posX = page * pageWidth;
    const isThere = pane.posX === posX;
    stopTweens(pane);
    // Passes and boxes can't be tapped during the slide, and the end of the tween frees them. If
    // the pane is already in place no tween runs, so they must be freed here.
    this.setTouchable(isThere);
    if (isThere) return;
    tween(pane)
      .wait(rest)
      .to({ posX }, slide)
      .call(() => this.setTouchable(true));
  }

  private setTouchable(isTouchable: boolean): void {
    for (const button of [...this.passes, ...this.boxes]) button.touchable = isTouchable;
  }

  // Passes

  private onPass(pass: number): void {
    const { battleIndex, enemyArr } = this.state;
    // A pass beyond the next one is refused. Won passes may be entered again, and the last
    // argument of expeditionFightReady tells the two cases apart.
    if (pass > battleIndex) return TipsViewSystem.show(lang(236));
    const row = JsonTableMgr.getByKey(ConfigType.expeditionStage, this.rowOf(pass));
    const title = lang(20_127, lang(20_123 + this.difficulty));
    const show = () =>
      FightService.instance.expeditionFightReady(pass, row?.drop ?? 0, title, pass === battleIndex);
    const enemy = enemyArr[pass];
    // No entry at all means nobody was searched for, so the fight opens after the server's reply.
    // An existing but empty entry gives a hint.
    if (!enemy) net.findEnemy(show);
    else if (holdsSomebody(enemy)) show();
    else TipsViewSystem.show(lang(20_309));
  }

  private rowOf(pass: number): number {
    // The table lists the passes of one difficulty after another, with keys from 1. Index 2 at
    // difficulty 2 gives 15 * 1 + 2 + 1 = 18.
    return passCount * (this.difficulty - 1) + pass + 1;
  }

  // Boxes

  private drawBoxes(): void {
    for (const [index, box] of this.boxes.entries())
      turn(box, "state", ExpeditionBoxes.stateOf(boxPasses[index]!));
  }

  private onBox(index: number): void {
    const pass = boxPasses[index]!;
    if (ExpeditionBoxes.stateOf(pass) !== BoxState.ready) {
      // rowOf expects an index from 0, hence the minus one for the pass number of the box.
      const row = JsonTableMgr.getByKey(ConfigType.expeditionStage, this.rowOf(pass - 1));
      return openScreen(WindowType.BoxTipView, row?.drop1, 1);
    }
    net.getPassReward(pass, () => {
      // Remembers that the next gain window belongs to a box, because CLOSE_GAIN_VIEW alone
      // doesn't tell where the gain came from.
      this.isReceive = true;
      this.drawBoxes();
    });
  }

  /** When all passes are won, the map slides to a box that has not been taken. */
  private onGained(): void {
    if (!this.isReceive || this.state.battleIndex < passCount) return;
    this.isReceive = false;
    const waiting = boxPasses.find((pass) => !isTaken(pass));
    // A pass number from 1 is compared here, so pass 8 still belongs to the first page. layOut
    // compares an index from 0 and therefore uses a plain "less than".
    if (waiting) this.slideTo(waiting <= firstPage ? 0 : 1);
  }
}
