/*
 * Shows the championship in four tabs: the player's own match, the match to guess on, the bracket
 * and the final places. Requests go out through `ArenaService`, and the answers come back as
 * events that lead to `refresh`, which redraws the current tab from the shared championship data.
 * The own and guess tabs share one lineup display, fed with whichever match their bar returns.
 * Opening the window turns on the server's pushes and hiding it turns them off.
 */
import type { ChampionFightView as layout } from "#assets/ui/ArenaView/ChampionFightView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShopType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { ArenaService } from "../ArenaService.ts";
import { BracketPage } from "./BracketPage.ts";
import { GuessBar } from "./GuessBar.ts";
import { MatchLineups } from "./MatchLineups.ts";
import { OwnMatchBar } from "./OwnMatchBar.ts";
import { PlacesPage } from "./PlacesPage.ts";
import { championship } from "./sides.ts";

/**
 * The values are compared with `pageIndex`, so their order must be the order of the tabs.
 */
enum Page {
  own,
  guess,
  bracket,
  places,
}

/** The text of each page if it has nothing to show. */
const empty: Readonly<Record<Page, () => string>> = {
  // The texts are functions because some depend on championship data that can change while the
  // window is open.
  [Page.own]: () => (championship()?.isFight ? "你已入围，9点35分抽签" : "竞技场前32名，排好阵容即可参赛"),
  [Page.guess]: () =>
    championship()?.Round32.length
      ? "每周二、周四晚上9点半开赛，到时来猜谁会赢"
      : "马上抽签，9点35分起来猜谁会赢",
  [Page.bracket]: () => "抽签以后，对阵表会贴在这里",
  [Page.places]: () => "比赛还在进行，名次稍后揭晓",
};

/** The window of the championship, for the best players of the arena. */
export class ChampionFightView extends pageWindowOf<
  typeof layout,
  "lineups" | "own" | "guess" | "bracket" | "places"
>("ArenaView/ChampionFightView", "FULL", { packages: ["FightReady", "Home"] }) {
  lineups = onChild(MatchLineups);
  own = onChild(OwnMatchBar);
  guess = onChild(GuessBar);
  bracket = onChild(BracketPage);
  places = onChild(PlacesPage);

  override onInit(): void {
    super.onInit();
    // This runs after an answer to a guess and when the countdown ends. In both cases the bar has
    // to work out its state again.
    this.guess.onNews = () => this.refresh(true);
    this.btnFightReady.on("touchTap", () => ArenaService.ins.saveChampionPos(), this);
    this.myRecord.on("touchTap", () => openScreen("ChampionJCView"), this);
    this.shopBtn.on("touchTap", () => openScreen(WindowType.ShopMainView, ShopType.ARENA_SHOP), this);
  }

  override onLoad(): void {
    for (const event of [
      GameEvent.CHAMPIONDATA,
      code.ChampionFight_INFO_S,
      code.Championfight_Notify_Guess_S,
    ])
      this.on(event, () => this.refresh(true));
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.ask, this);
    this.on(GameEvent.UPDATELINEINFO, this.ask, this);
    // The player's match shows the lineup on the server, so it is requested again.
    this.on(`${GameEvent.closeUI}${WindowType.FightReadyView}`, this.ask, this);
    ArenaService.ins.getChampionDianZanRed();
    // The answer arrives later as `CHAMPIONDATA`. The refresh below shows what is already known
    // until then.
    this.ask();
    this.refresh(false);
  }

  override addRed(): void {
    RedMgr.register("V_CHAMPIONFIGHT_DIANZAN", this.getTabObj(Page.places), this);
  }

  /** Also asks the server to push all changes from now on. */
  private ask(): void {
    ArenaService.ins.sendChampionCanGetData(MyData.user.id, 1);
    ArenaService.ins.sendGetChampionFightList(MyData.user.id);
  }

  override onPageSelected(): void {
    this.refresh(false);
  }

  private refresh(isNews: boolean): void {
    // Events can arrive before there is data or while the window is not on the stage. The bars
    // read the championship without a check of their own, so this test protects them.
    if (!championship() || !this.ui?.stage) return;
    // A countdown left running would call `onNews` while another tab is open.
    if (this.pageIndex !== Page.guess) this.guess.stop();
    this.pages.content = this.showPage(isNews) ? "shown" : "empty";
    this.empty.title = empty[this.pageIndex as Page]();
  }

  /** Returns whether the page has something to show. */
  private showPage(isNews: boolean): boolean {
    if (this.pageIndex === Page.bracket) return this.bracket.show(isNews);
    if (this.pageIndex === Page.places) return this.places.show();
    const isOwn = this.pageIndex === Page.own;
    const match = isOwn ? this.own.show() : this.guess.show();
    // `own.show()` has to run first, because it sets the `result` that is read here. A guess
    // passes "none", since the player is not one of the sides.
    if (match) this.lineups.show(match, isOwn ? this.own.pages.result : "none");
    return Boolean(match);
  }

  override onHide(): void {
    // Takes back the 1 sent by `ask`. It comes before the check of `ui` because the pushes may be
    // on even if the window never loaded.
    ArenaService.ins.sendChampionCanGetData(MyData.user.id, 0);
    // A window that could not load has nothing to clear.
    if (!this.ui) return;
    this.guess.stop();
    this.lineups.clear();
  }
}
register("ChampionFightView", ChampionFightView);
