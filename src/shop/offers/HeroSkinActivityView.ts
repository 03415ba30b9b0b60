/*
 * Shows a hero skin together with a gift pack that can be bought a limited number of times. The
 * page's base class supplies the offer's data to draw, which fills the skin, the rewards and the
 * buy button. The getter for the skin's table row reads the same data from the info field, so
 * drawing and buying use the same name. Buying takes the first gift of the offer, the one that
 * draw displays.
 */
import type { HeroSkinActivityView as layout } from "#assets/ui/ActivityBuyHeroGiftView/HeroSkinActivityView.ts";
import { ActivityService } from "#activities/ActivityService.ts";
import { dynamicPageOf } from "#activities/pages/DynamicPage.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { getMoneyByPayID } from "#shell/util/tableLookups.ts";

const help = 35;
const attacks = ["attack_1", "attack_2"];

/** The server's data about the offer. */
interface SkinOffer {
  common: { skin_id: number };
  gift: {
    id: number;
    prize: [type: number, itemID: number, count: number][];
    /** The id of the ordered goods. */
    score: number;
    repeatTimes: number;
  }[];
}

/** Offers a new skin for a hero for a limited time. */
export class HeroSkinActivityView extends dynamicPageOf<
  typeof layout,
  SkinOffer,
  unknown,
  "graphHero" | "lightGraph"
>("ActivityBuyHeroGiftView/HeroSkinActivityView") {
  static readonly isPaid = true;
  graphHero = onChild(HeroGraphRender);
  lightGraph = onChild(DBGraphRender);

  protected override createChildren(): void {
    this.lightGraph.load("ui_guangmu");
    this.rewardList.itemRenderer = ShowItemRender;
    this.buyBtn.on("touchTap", this.buy, this);
    this.helpBtn.on("touchTap", () => openScreen(WindowType.HelpTipsView, help), this);
    this.milestoneBtn.on("touchTap", () => openScreen(WindowType.HeroSkinMilestoneView), this);
    this.heroTouch.on("touchTap", this.attack, this);
  }

  private get skin() {
    // The data may not be there yet, hence the optional chaining here and the fallback to an empty
    // text where the row is used.
    return JsonTableMgr.getByKey(ConfigType.Skin, this.info?.common.skin_id);
  }

  protected override draw({ common, gift: [gift] }: SkinOffer): void {
    this.bannerTxt.text = this.skin?.text ?? "";
    this.graphHero.loadByData2({ skinID: common.skin_id });
    this.graphHero.setScale(1.5);
    // The hero is already drawn at this point, so an offer without gifts still shows its skin and
    // leaves the rewards and button as they were.
    if (!gift) return;
    const bought = ActivityService.instance.getLimityTimeActivityRepeatTimes(this.rowId, gift.id);
    // Never falls below 0: with 2 purchases allowed and 3 counted, 0 are left, and the button is
    // disabled.
    const left = Math.max(0, gift.repeatTimes - bought);
    this.rewardList.data = gift.prize.map(([type, itemID, count]) => ({ type, itemID, count }));
    this.countTxt.setVar("count", left);
    this.buyBtn.title = left ? lang(5012, getMoneyByPayID(gift.score)) : lang(105);
    this.buyBtn.enabled = left > 0;
  }

  private buy(): void {
    const goods = this.info?.gift[0]?.score;
    // Without a gift, or with a goods id of 0, no order is placed.
    if (goods) net.genPayOrder(goods, getMoneyByPayID(goods) ?? 0, this.skin?.text ?? "");
  }

  private attack(): void {
    // Picks one of the two attacks at random. The model can be absent, and then a tap does
    // nothing.
    this.graphHero.model?.setAction(attacks[Math.floor(Math.random() * attacks.length)]!, 1);
  }

  override onHide(): void {
    super.onHide();
    // The hero's graphics are released on hiding, after the base class has done its own work.
    this.graphHero.unload();
  }
}
register("HeroSkinActivityView", HeroSkinActivityView);
