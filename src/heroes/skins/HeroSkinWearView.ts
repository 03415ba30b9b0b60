/*
 * Lists the skins of one hero's group and lets each row put its skin on or take it off. The window
 * stores the hero in the shared HeroSkinService, and the rows read it back from there, so
 * setWinData has to run before rows are filled. HERO_SKIN_INFO refills the whole list, while a
 * timer of one second lets the drawn rows rewrite just their remaining time. Rows do not change
 * their own state after a tap: they send a request through the service and show the result when
 * new data reaches them.
 */
import type { HeroSkinWearView as layout, SkinWearRow } from "#assets/ui/HeroSkin/views.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { skinWearAttrItem } from "../attributeCells.ts";
import { HeroSkinService, type OwnedSkin, SkinOperation } from "./HeroSkinService.ts";
import { skinAttributes } from "./skinAttributes.ts";

/** A skin may last for weeks. */
const daysOrClock = 18;

/** Lists the skins that a hero can wear. */
export class HeroSkinWearView extends windowOf<typeof layout>("HeroSkin/HeroSkinWearView", "DIALOG") {
  override setWinData(hero: Pick<NewCardData, "id" | "defId">): void {
    super.setWinData(hero);
    HeroSkinService.instance.curSelectedCard = hero;
  }

  override onLoad(): void {
    this.list.itemRenderer = HeroSkinWearItem;
    this.on(GameEvent.HERO_SKIN_INFO, () => this.updateList());
    this.updateList();
    // The timer is registered under this method and this object, and onClose has to pass the same
    // pair to remove it.
    TimerManager.ins().doTimer(1000, 0, this.updateDownCount, this);
  }

  private updateList(): void {
    const group = getConfigByDefId((this.data as NewCardData).defId)?.shin_id ?? 0;
    const skins = HeroSkinService.instance.getHeroSkinListByShinId(group);
    this.list.data = skins;
    this.empty.visible = !skins.length;
    this.list.selectedIndex = 0;
  }

  private updateDownCount(): void {
    // A tick calls showTime alone, so the table lookups and the hero card of dataChanged are not
    // repeated every second.
    this.list.forEachRender((render) => (render as HeroSkinWearItem).showTime());
  }

  override onClose(): void {
    super.onClose();
    TimerManager.ins().remove(this.updateDownCount, this);
  }
}
register("HeroSkinWearView", HeroSkinWearView);

class HeroSkinWearItem extends cellOf<typeof SkinWearRow, OwnedSkin | null | undefined, "hero">() {
  hero = onChild(CardItemRender2);

  protected override createChildren(): void {
    this.list.itemRenderer = skinWearAttrItem;
    this.wearBtn.on("touchTap", this.onClickWear, this);
    // Taking a skin off is requested at once, without the expiry test and the question that
    // onClickWear has.
    this.dropBtn.on("touchTap", () => this.requestSkinOpt(SkinOperation.takeOff), this);
  }

  private get wearer(): string {
    return HeroSkinService.instance.curSelectedCard?.id ?? "";
  }

  protected override dataChanged(): void {
    // A cell without data clears its hero card and stops here, since everything below needs a
    // skin.
    if (!this.data) return void (this.hero.data = null);
    const { skinId, cardId, effectiveTime } = this.data.data;
    const row = JsonTableMgr.getByKey(ConfigType.Skin, skinId);
    this.list.data = row ? skinAttributes(row) : [];
    const hero = cardId ? NewCardService.instance.getCardDataById(String(cardId)) : undefined;
    const type = !cardId ? "free" : cardId === this.wearer ? "own" : "other";
    this.pages.type = type;
    this.name.text = hero ? (getConfigByDefId(hero.defId)?.name ?? "") : "";
    // The card gets a copy of the hero with this row's skin and end time, so the hero record from
    // the service stays unchanged.
    this.hero.data = hero && { ...hero, skinID: skinId, skinEffectiveTime: effectiveTime };
    this.showTime();
  }

  showTime(): void {
    if (!this.data) return;
    const { effectiveTime } = this.data.data;
    // Both times are in seconds. With an effectiveTime of 5000 and a server time of 4940, 60
    // seconds are left and shown in green; from 5000 on, left is 0 or less and the fixed text
    // takes over.
    const left = effectiveTime - MyData.serverTime;
    const rest =
      left > 0 ? `[color=#00DC46]${DateUtils.getFormatBySecond(left, daysOrClock)}[/color]` : lang(20099);
    // An effectiveTime of 0 stands for a skin without an end: it gets its own text here, and
    // onClickWear does not refuse it.
    this.time.setVar("count", effectiveTime ? rest : lang(20098));
  }

  private onClickWear(): void {
    const { effectiveTime, cardId } = this.data!.data;
    // The end second itself already counts as expired, which agrees with showTime, where the clock
    // needs more than 0 seconds left.
    if (effectiveTime && effectiveTime <= MyData.serverTime) return TipsViewSystem.show(lang(20100));
    const wear = () => this.requestSkinOpt(SkinOperation.wear);
    // A skin that no hero has on is requested directly; one that is in use needs a confirmation
    // first.
    if (!cardId) return wear();
    openScreen(WindowType.ConfirmView, { title: "更换皮肤", content: lang(20101), onConfirm: wear });
  }

  private requestSkinOpt(operation: SkinOperation): void {
    // The request names the skin by the id of the owned entry, not by its skinId, and needs a row
    // with data.
    HeroSkinService.instance.sendHeroOPt(operation, this.wearer, this.data!.id);
  }
}
