/*
 * Shows the day's hire offers beside the hired heroes and sends requests to hire, dismiss or
 * refresh. Taps change nothing locally: they call SuperBossServices, and an update event later
 * invalidates the window, which is then redrawn from the hire record in the player's data. The
 * selection in the offer list is the one piece of state that has to survive such a redraw, so it
 * is carried over by hero and not by index. Positions sent with a request count from 1, while list
 * indexes count from 0.
 */
import type { OfferedHero, SuperBossBuyView as layout } from "#assets/ui/SuperBoss/camp.ts";
import { register } from "#declarations/classes.ts";
import { secondsUntil } from "#declarations/days.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { SuperBossOptType } from "#declarations/sharedWorlds.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { HeroCardRender } from "#heroes/bag/HeroCardRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { countDown } from "#shell/util/countDown.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { HireInfo } from "../records.ts";
import { SuperBossData } from "../SuperBossData.ts";
import { SuperBossServices } from "../SuperBossServices.ts";
import { HiredHeroCell } from "./HiredHeroCell.ts";

const rules = 49;

interface Offer {
  heroID: number;
}

class OfferedCard extends HeroCardRender<Offer | null> {
  protected override dataChanged(): void {
    // An empty cell has null data, and a hero may be missing from the table. Both end in a card
    // without its highlight, and nothing new is drawn.
    const row = this.data && getConfigByDefId(this.data.heroID);
    if (!row) return this.removeLight();
    // The quality is one below the initial star, so a hero who starts with 5 stars is drawn with
    // quality 4.
    this.draw({ row, quality: row.initStar - 1, head: row.head, star: row.initStar });
    // The level is the common one from SuperBossData, so each offered card shows the same number.
    this.body.lvText.text = `Lv.${SuperBossData.equalLevel}`;
  }
}

/** A hero that can be hired. */
class SuperHeroBuyItem extends cellOf<typeof OfferedHero, Offer | null, "hero">() {
  hero = onChild(OfferedCard);

  protected override createChildren(): void {
    // The handler reads the data at the time of the tap, so it stays right after the cell has been
    // given another hero.
    this.lookBtn.on("touchTap", this.look, this);
  }

  protected override dataChanged(): void {
    this.hero.data = this.data;
  }

  /** Stopped, so that the tap does not also select the hero. */
  private look(event: EngineEvent): void {
    event.stop();
    // An offered hero is no card of the player's, so only the table id is passed and the card id
    // is null.
    openScreen(WindowType.NewHeroDetailView, { defId: this.data?.heroID, id: null, isBag: false });
  }
}

class SuperHeroItem extends HiredHeroCell {
  protected override readonly deedName = "解雇";

  protected override act(): void {
    // The position tells which hired hero goes, and the hero id stays 0. The message appears only
    // when the callback of the request runs.
    SuperBossServices.ins().chooseHero(SuperBossOptType.OPT_FIRE, this.position, 0, () =>
      TipsViewSystem.show("英雄解雇成功"),
    );
  }
}

/**
 * Reads the record anew at each call, so replaced data is seen at once. The record must exist
 * before the window is drawn.
 */
const camp = (): HireInfo => MyData.user.json.superBossHireInfo!;

/** The camp with the heroes that can be hired today, and those that are hired. */
export class SuperBossBuyView extends windowOf<typeof layout, "labelCost">(
  "SuperBoss/SuperBossBuyView",
  "DIALOG",
) {
  override destoryType = 1;
  labelCost = onChild(MoneyCostLabel);

  override onInit(): void {
    super.onInit();
    this.buyList.itemRenderer = SuperHeroBuyItem;
    this.herosList.itemRenderer = SuperHeroItem;
    this.labelCost.setItemData([ShowItemType.ItemType_1, MoneyType.DIADOM, this.price]);
  }

  override onLoad(): void {
    this.addClickListener(this.refreshBtn, this.refresh);
    this.addClickListener(this.chooseBtn, this.hire);
    this.addClickListener(this.helpBtn, () => openScreen(WindowType.HelpTipsView, rules));
    // The second event also covers changes during a lost connection.
    for (const event of [GameEvent.SUPER_BOSS_HIRE_UPDATE, GameEvent.CLIENT_NEW_DAY_UPDATE])
      this.on(event, () => this.invalidateProperties());
    // Nothing is selected at first, so a tap on the hire button asks for a choice instead of
    // hiring the first hero.
    this.buyList.selectedIndex = -1;
  }

  private get price(): number {
    return CommonConfig.getData(Enumcommon.ID_3101);
  }

  protected override commitProperties(): void {
    // Redraws everything from the current record. The number of free refreshes decides the text,
    // the button title and the page that shows or hides the price.
    const { refreshTimes, arrHero } = camp();
    this.freeTxt.text = `免费次数：${refreshTimes}`;
    this.refreshBtn.title = refreshTimes > 0 ? "免费刷新" : "刷新";
    this.pages.isFree = refreshTimes > 0 ? "yes" : "no";
    this.showOffers();
    this.herosList.data = arrHero;
    this.pages.c1 = arrHero.length ? "some" : "nobody";
    this.showNumbers(arrHero.length);
    // The seconds are worked out again from the server's time at each redraw, so the clock of the
    // device does not matter here.
    countDown(this.timeTxt, {
      seconds: secondsUntil("00:00", MyData.serverTime),
      text: "[color=#00ff00]${0}[/color]重置雇佣列表和佣兵营地",
    });
  }

  /** Updates the offers. A selected hero stays selected if it is still offered. */
  private showOffers(): void {
    const { buyList } = this;
    // The chosen hero must be read before the list gets its new data, because the index would then
    // point into the new offers. With 10510 and 10511 offered and index 1 selected, a new list of
    // only 10511 gives index 0.
    const chosen = buyList.getDataAt(buyList.selectedIndex)?.heroID;
    const offers = SuperBossData.getRefreshHeroList();
    buyList.data = offers;
    // If the hero is gone, or none was chosen, findIndex gives -1, which clears the selection.
    buyList.selectedIndex = offers.findIndex(({ heroID }) => heroID === chosen);
    this.tipsTxt.text = offers.length ? "" : lang(26105);
  }

  private showNumbers(count: number): void {
    const most = CommonConfig.getData(Enumcommon.ID_3105);
    // The count turns red as soon as the limit is reached: with a limit of 5, 4 is green and 5 is
    // red.
    const color = count >= most ? "#F11919" : "#00DC46";
    const stars = `${SuperBossData.getHeroStars()}/${SuperBossData.totalStar}`;
    this.hasTxt.text = lang(26006, `[color=${color}]${count}[/color]/${most}`);
    this.starsTxt.text = lang(26007, `[color=#00ff00]${stars}[/color]`);
  }

  private refresh(): void {
    const isFree = camp().refreshTimes > 0;
    // A free refresh skips the money check, so a player without diamonds can still use it.
    // Otherwise the check warns about the shortage and no request is sent.
    if (isFree || UIUtils.checkItemOrMoneyCount(MoneyType.DIADOM, Shortage.warn, this.price))
      SuperBossServices.ins().refreshHero();
  }

  private hire(): void {
    const { selectedIndex } = this.buyList;
    if (selectedIndex < 0) return TipsViewSystem.show("请选择你要雇佣的英雄");
    // The request counts positions from 1, so the first offer with index 0 is sent as 1.
    SuperBossServices.ins().chooseHero(SuperBossOptType.OPT_HIRE, selectedIndex + 1, 0, () =>
      TipsViewSystem.show("英雄雇佣成功"),
    );
  }
}
register(WindowType.SuperBossBuyView, SuperBossBuyView);
