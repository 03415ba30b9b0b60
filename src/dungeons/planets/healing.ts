/*
 * Two dialogs heal heroes on an expedition, and both read the heroes from `expedition()`. The
 * window's target, and for the second dialog its mode, arrive through `setWinData`; the mode has
 * to be there before `onLoad`, which builds the dialog from it. Healing on a planet ends in
 * `land`, which announces the target and asks the server for the planet's event. Paid healing
 * skips `land` and sends a request without a target.
 */
import type {
  ExpeditionRecoverView as restLayout,
  ExpeditionReviveView as layout,
} from "#assets/ui/ExpeditionViewnew/heroes.ts";
import { register } from "#declarations/classes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { healingPrice } from "#declarations/planets.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ItemTap } from "#kit/List.ts";
import { net } from "#net/net.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { expedition } from "./course.ts";
import { ExpeditionHeroItem, ExpeditionRevieHeroItem, type Patient } from "./heroCells.ts";

/** The index of a planet in its row, and its id. */
type Target = readonly [place: number, planet: number];

/**
 * Listeners get the whole pair, while the request carries only the place in the row and the hero's
 * id.
 */
function land(target: Target, hero: string): void {
  EventMgr.dispatch("ExpeditionBattleEvent", target);
  net.PlaneGetEvent(target[0], hero);
}

/**
 * Goes out in place of a hero's id when the planet needs no choice.
 */
const nobody = "0";

/** A planet that heals all heroes who are still alive. */
export class ExpeditionRecoverView extends windowOf<typeof restLayout>(
  "ExpeditionViewnew/ExpeditionRecoverView",
  "DIALOG",
) {
  private target: Target = [0, 0];

  override setWinData(_place: number, target: Target): void {
    this.target = target;
  }

  override onLoad(): void {
    const injured = expedition().planesCardInfo;
    // `Number` turns the 64-bit life into a plain number, so that 0 drops the fallen heroes from
    // the list.
    const standing = injured.filter(({ hp }) => Number(hp));
    this.list.itemRenderer = ExpeditionHeroItem;
    this.list.data = standing;
    // Life of 0 and 5 gives "some", 0 and 0 gives "fallen", and an empty list gives "none".
    this.pages.heroes = standing.length ? "some" : injured.length ? "fallen" : "none";
    this.addClickListener(this.btnsure, () => {
      this.close();
      land(this.target, nobody);
    });
  }
}
register("ExpeditionRecoverView", ExpeditionRecoverView);

/**
 * The values double as page indexes of the controller `c1`, so their order has to match the
 * layout.
 */
enum Mode {
  /** A planet heals the hero that the player chooses. */
  planet,
  /** All heroes are healed for gold bars. This is possible everywhere. */
  paid,
}

/** Heals one hero or all of them. */
export class ExpeditionReviveView extends windowOf<typeof layout>(
  "ExpeditionViewnew/ExpeditionReviveView",
  "DIALOG",
) {
  private mode = Mode.paid;
  private target: Target = [0, 0];
  private chosen = "";

  override setWinData(mode: Mode, target: Target): void {
    // The names must equal those of the private fields, because the compiler does not check them
    // here.
    Object.assign(this, { mode, target });
  }

  override onLoad(): void {
    this.ui.getController("c1").selectedIndex = this.mode;
    this.frame.title.text = this.mode === Mode.paid ? "紧急治疗" : "复苏星";
    this.btnbuy.title = String(healingPrice);
    this.btnbuy.icon = "ui_1_icon_gem_001_png";
    this.list.itemRenderer = ExpeditionRevieHeroItem;
    this.choose("");
    this.onDisplayEvent(this.list, "itemTap", ({ data }: EngineEvent<ItemTap>) => this.onTapHero(data.data));
    this.addClickListener(this.btnsure, this.heal);
    this.addClickListener(this.btnbuy, this.healAll);
  }

  private choose(hero: string): void {
    const heroes = expedition().planesCardInfo;
    this.chosen = hero;
    // Each row is a copy with the mark added, so the expedition's own cards stay unchanged. The
    // whole list is rebuilt at each choice.
    this.list.data = heroes.map((card): Patient => ({ ...card, isChosen: card.id === hero }));
    this.pages.heroes = heroes.length ? "some" : "none";
  }

  private onTapHero({ id }: Patient): void {
    // A second tap on the chosen hero takes the choice back. In paid mode taps change nothing.
    if (this.mode === Mode.planet) this.choose(id === this.chosen ? "" : id);
  }

  private heal(): void {
    // A choice is demanded only if there is somebody to choose; with an empty list the landing
    // goes ahead.
    if (!this.chosen && this.list.data.length) return TipsViewSystem.show("请选择要接受治疗的英雄");
    this.close();
    land(this.target, this.chosen);
  }

  private healAll(): void {
    // Both checks come before the request, and a refusal leaves the dialog open.
    if (!this.list.data.length) return TipsViewSystem.show("没有可以治愈的英雄");
    if (!MoneyService.instance.isEnough(MoneyType.DIADOM, healingPrice))
      return TipsViewSystem.show("资源不足");
    net.PlaneRecover();
    this.close();
  }
}
register("ExpeditionReviveView", ExpeditionReviveView);
