/*
 * Shows the expedition map and keeps it in step with the course. Pushes from the server and the
 * end of a flight lead to refresh, which requests missing data, shows an offer, starts a flight or
 * just scrolls to the ship's planet. An offer takes precedence over a flight. The course module
 * holds the route, ShipFlight the animation, and the planets in the list report taps through
 * global events.
 */
import type {
  ExpeditionMainViewNew as layout,
  ExpeditionResourceBar as goodsLayout,
} from "#assets/ui/ExpeditionViewnew/ExpeditionMainViewNew.ts";
import { register } from "#declarations/classes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { chapterOf, isChapterEnd, lastPlanet } from "#declarations/planets.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { BuffSelected, skillPicture } from "./BuffSelected.ts";
import * as course from "./course.ts";
import { ShipFlight } from "./ShipFlight.ts";
import { StageGroup } from "./StageGroup.ts";

const [shop, help] = [8, 11];
const paidHealing = 1;
/** Items from this id on go to the bag. */
const firstItem = 2000;

/**
 * In milliseconds: how long the ship waits before it starts, how long an offer waits after a fight, and how long the
 * player can choose.
 */
const [rest, afterFight, patience] = [500, 500, 5000];

/**
 * The numbers go through skillPicture, so 101 becomes star_buff_101_png.
 */
const goodsPictures: Readonly<Record<number, number>> = {
  [MoneyType.StarCoin]: 101,
  [MoneyType.GOLD]: 102,
  [MoneyType.CARD_EXP]: 103,
};

const ExpeditionResourceBar = plainCell<typeof goodsLayout>()(({ ItemId, ItemCount }: RewardItem) => ({
  "icon.url": skillPicture(goodsPictures[ItemId]!),
  title: ItemCount,
}));

/**
 * The map of the planet expedition. The ship flies from planet to planet up to the black hole, which leads to the next
 * chapter.
 */
export class ExpeditionMainViewNew extends windowOf<typeof layout, "buffselect">(
  "ExpeditionViewnew/ExpeditionMainViewNew",
  "FULL",
) {
  buffselect = onChild(BuffSelected);
  private flight!: ShipFlight;

  override onInit(): void {
    super.onInit();
    this.stagegrouplist.itemRenderer = StageGroup;
    this.rewordgrouplist.itemRenderer = ExpeditionResourceBar;
    this.flight = new ShipFlight(this.ship, this.stagegrouplist);
  }

  override onLoad(): void {
    this.on("REFRESHSTARBATTLE", this.refresh);
    // The event carries the place first, while a spot in the course starts with the planet, so the
    // two are swapped here.
    this.on("ExpeditionBattleEvent", ({ params: [place, planet] }: Event<[number, number]>) =>
      course.goTo([planet, place]),
    );
    this.on("FLYTOBLACKHOLE", () => this.fly(0, this.enterBlackHole));
    this.on("STARTAUTOCHOSETIMER", () => this.later(patience, this.chooseByChance));
    this.on("STOPAUTOCHOSE", () => this.never(this.chooseByChance));
    // Timers and tweens outlive the window unless they are removed. Stopping the flight also drops
    // its final callback, so no refresh follows on a closed window.
    this.whenOver(() => {
      this.flight.stop();
      this.never(this.chooseByChance);
      this.never(this.showOffer);
    });
    this.addClickListener(this.closebtn, () => this.close());
    this.addClickListener(this.shopbtn, () => openScreen(WindowType.ShopMainView, shop));
    this.addClickListener(this.tipsbtn, () => openScreen(WindowType.HelpTipsView, help));
    this.addClickListener(this.btnbuff, () => openScreen(WindowType.ExpeditionBuffView));
    this.addClickListener(this.btnrevie, () => openScreen(WindowType.ExpeditionReviveView, paidHealing));
  }

  override onShow(): void {
    this.refresh();
  }

  /** Requests the route. The answer is handled like any push about it. */
  private ask(): void {
    net.PlaneGetInfo(null, null, () => this.close());
  }

  /**
   * Pass the method itself, not a new arrow function, so that never hands the timer manager the
   * same function and owner for removal.
   */
  private later(time: number, call: () => void): void {
    TimerManager.ins().doTimer(time, 1, call, this);
  }

  private never(call: () => void): void {
    TimerManager.ins().remove(call, this);
  }

  /** Shows the server's present data. Does nothing during a flight, which calls it at its end. */
  private refresh(): void {
    if (this.flight.isFlying) return;
    if (!course.isKnown()) return this.ask();
    // Comes before the reads of the course below, which decide between an offer, a flight and
    // standing still.
    course.findCourse();
    const { randSkillIds, Items } = course.expedition();
    const [here] = course.standsAt();
    this.titlename.text = `第 ${chapterOf(here)} 关`;
    this.rewordgrouplist.data = (Items?.ShowItems ?? []).filter(({ ItemId }) => ItemId < firstItem);
    this.pages.Buff弹窗 = "0";
    // Drops an offer still waiting from an earlier refresh, so that two refreshes within 500 ms
    // don't show it twice.
    this.never(this.showOffer);
    if (randSkillIds.length) {
      // While the fight window is open, the offer is held back for a moment; otherwise it appears
      // at once.
      if (FairyGUI.isOpenUI(WindowType.FightView)) this.later(afterFight, this.showOffer);
      else this.showOffer();
      course.arrive();
    } else if (course.comesFrom()[0] !== course.goesTo()[0] && !isChapterEnd(here)) {
      // The rows go in before the flight, because ShipFlight limits its scroll target by the
      // list's present height. At the end of a chapter this branch is skipped: the flight into the
      // black hole starts from a tap instead.
      this.showRows();
      return this.fly(rest, this.refresh);
    }
    this.showRows();
    this.flight.lookAt(here);
  }

  private showRows(): void {
    this.stagegrouplist.data = course.chartedRows();
  }

  // Offers

  private showOffer(): void {
    // Reads the ids anew, since this may run half a second after the refresh that planned it.
    this.buffselect.initbuff(course.expedition().randSkillIds);
    this.pages.Buff弹窗 = "1";
  }

  private chooseByChance(): void {
    const { randSkillIds: offered } = course.expedition();
    // The offer may be gone when the timer fires, and then nothing is sent. With three ids, a
    // random 0.7 gives floor(2.1) = 2, the third one.
    if (offered.length) net.PlaneChoseSkill(offered[Math.floor(Math.random() * offered.length)]!);
  }

  // Flights

  private fly(wait: number, arrived: () => void): void {
    if (this.flight.isFlying) return;
    this.setTouchable(false);
    // Tells the planets to hide their own ship pictures, so that the flying ship is the one seen.
    EventMgr.dispatch("SHIPFLYPREPARE");
    this.flight.fly(course.comesFrom(), course.goesTo(), wait, () => {
      this.setTouchable(true);
      // ShipFlight clears isFlying before this callback; otherwise a refresh called from here
      // would return at once. The methods are passed unbound, hence the call with this.
      arrived.call(this);
    });
    // Follows the start of the flight, which has already taken both spots. A flight to the end of
    // a chapter is left to enterBlackHole.
    if (!isChapterEnd(course.goesTo()[0])) course.arrive();
  }

  private setTouchable(isTouchable: boolean): void {
    this.stagegrouplist.touchable = this.closebtn.touchable = isTouchable;
  }

  private enterBlackHole(): void {
    const [here, place] = course.standsAt();
    // After the last planet there is no next chapter to request, so the present spot becomes the
    // starting point and the player gets a notice.
    if (here === lastPlanet) {
      course.comeFrom([here, place]);
      TipsViewSystem.show("本次星球大战已挑战完成");
    } else net.PlaneGetEvent(0, "0");
    this.refresh();
  }
}
register("ExpeditionMainViewNew", ExpeditionMainViewNew);
