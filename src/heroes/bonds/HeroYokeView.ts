/*
 * Shows every level of one hero's bond in a scrolling list and lets the player light the next one.
 * The hero isn't passed in: the window and its rows read curSelectCard from HeroYokeService, so it
 * must be set before the window loads. The window turns the service's lit level and the hero's
 * stars into BondLevel rows. Each row then works out its own state, reward and lock, and fills
 * nested lists with the heroes it needs and the attributes it gives. A tap on the button only
 * sends a request; the window draws itself again when one of its events arrives.
 */
import type {
  BondAttribute,
  BondLevelRow,
  FriendCell,
  HeroYokeView as layout,
} from "#assets/ui/HeroYokeView/HeroYokeView.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { ArrayCollection } from "#kit/ArrayCollection.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { code } from "#schema/HP_proto.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { type Bonus, bonusesIn } from "#services/attributes/bonuses.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { Common } from "#shell/util/Common.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { HeroYokeService } from "./HeroYokeService.ts";

interface BondLevel {
  /** Whether the level is active and the hero still has enough stars for it. */
  isActive: boolean;
  /**
   * The stars that the hero needs for this level. The heroes that the level asks for are shown
   * with the same number.
   */
  star: number;
  /**
   * Counted from 1, so the matching index in a list is lv - 1.
   */
  lv: number;
}

/** The window with all levels of a hero's bond. */
export class HeroYokeView extends windowOf<typeof layout>("HeroYokeView/HeroYokeView", "DIALOG") {
  private readonly levels = new ArrayCollection<BondLevel>();

  override onLoad(): void {
    this.list.itemRenderer = HeroYokeItem;
    this.list.data = this.levels;
    this.tips.text = "拥有指定英雄即可点亮";
    for (const event of [GameEvent.cardMapIDResult, GameEvent.HERO_YOKE_LIGHT, code.HERO_YOKE_INFO])
      this.on(event, () => this.onUpdate());
    this.updateView();
  }

  /**
   * Fetches the selected hero again by its id, since its stars may have changed. If the lookup
   * finds nothing, the old object stays selected and the window stays open.
   */
  private onUpdate(): void {
    const service = HeroYokeService.instance;
    const { id = "" } = service.curSelectCard ?? {};
    service.curSelectCard = NewCardService.instance.getCardDataById(id) ?? service.curSelectCard;
    this.updateView();
  }

  private updateView(): void {
    const service = HeroYokeService.instance;
    const hero = service.curSelectCard;
    const row = hero && getConfigByDefId(hero.defId);
    // Without a selected hero or its config row there is nothing to list, so the window closes.
    if (!row) return this.close();
    const lit = service.getYokeActiveLevelByDefId(hero.defId);
    const levels = Array.from({ length: service.heroYokeMaxLv() }, (_, index): BondLevel => {
      const star = service.getOpenStarByLv(index + 1);
      // Both conditions count. With two levels lit, opening stars of 4 and 5 and a hero of 4
      // stars, level 1 is active and level 2 is not.
      return { isActive: lit > index && hero.star >= star, star, lv: index + 1 };
    });
    // Leaves out levels that need more stars than this hero can ever reach.
    this.levels.replaceAll(levels.filter(({ star }) => row.maxStar >= star));
    // Scrolls to the next level that can be activated.
    this.list.scrollToItem(
      Math.max(
        0,
        levels.findIndex(({ isActive }) => !isActive),
      ),
    );
  }
}
register("HeroYokeView", HeroYokeView);

export class HeroYokeItem extends cellOf<typeof BondLevelRow, BondLevel | null | undefined>() {
  protected override createChildren(): void {
    this.heroList.itemRenderer = HeroItem;
    this.attrList.itemRenderer = HeroYokeAttrRender;
    this.btnActive.on("touchTap", this.onAcitveYoke, this);
  }

  protected override dataChanged(): void {
    const service = HeroYokeService.instance;
    const hero = service.curSelectCard;
    if (!this.data || !hero) return;
    const { isActive, star, lv } = this.data;
    // The answer is for the hero, not for one level, so all inactive rows become "ready" or
    // "waiting" together. The lock below narrows the button down to one row.
    const isReady = service.heroYokeIsLightByCard(hero.defId);
    this.pages.status = isActive ? "active" : isReady ? "ready" : "waiting";
    this.level.text = lang(13012, lv);
    // The reward is looked up under the base hero's id, not the hero's own. Entry lv - 1 of the
    // drop list belongs to level lv.
    const base = getConfigByDefId(hero.defId)?.base_hero ?? 0;
    const reward = readDropText(service.getConfigById(base)?.reward)[lv - 1];
    if (!isActive && reward) {
      this.itemIcon.url = R.getItemIconURLById(reward.itemID) ?? "";
      this.itemCount.text = `x${Common.overLength(reward.count)}`;
    }
    // True up to one level above the lit one. With 2 lit, levels 1 to 3 pass, and level 4 names
    // level 3 as the one that must come first.
    const isNext = lv - 1 <= service.getYokeActiveLevelByDefId(hero.defId);
    // Missing stars are reported before a missing earlier level. An empty text means that the row
    // is open.
    const reason = hero.star < star ? lang(13010, star) : isNext ? "" : lang(13011, lv - 1);
    this.lockText.text = reason;
    this.pages.lock = reason ? "locked" : "open";
    // An open row that isn't active is exactly the level after the lit one, so at most that row
    // offers the button.
    if (!reason) this.updateUnLockView(isReady && !isActive);
  }

  /**
   * Call it only while the row has data, as dataChanged does. The needed heroes get the level's
   * star count, which HeroItem checks against the player's record.
   */
  private updateUnLockView(canLight: boolean): void {
    const { isActive, star, lv } = this.data!;
    const level = HeroYokeService.instance.getSelectedHeroYokeLvInfo(lv);
    this.heroList.data = (level?.heros ?? []).map((id) => ({ defId: Number(id), curStar: star }));
    this.attrList.data = bonusesIn(level?.attr).map((attr) => ({ attr, active: isActive }));
    this.btnActive.visible = canLight;
  }

  private onAcitveYoke(): void {
    const service = HeroYokeService.instance;
    // The request names the level by its star count, not by lv.
    if (this.data && service.curSelectCard) service.sendLight(service.curSelectCard.defId, this.data.star);
  }
}
register("HeroYokeItem", HeroYokeItem);

interface Friend {
  defId: number;
  curStar: number;
}

/** A hero that a level needs. It is gray until the player has owned it with that many stars. */
export class HeroItem extends cellOf<typeof FriendCell, Friend | null | undefined, "frame">() {
  frame = onChild(CardItemRender2);

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onClickHero, this);
  }

  protected override dataChanged(): void {
    const { data, frame } = this;
    const row = data && getConfigByDefId(data.defId);
    // For an unknown hero only the frame is cleared; name and page keep their last values.
    if (!row) return void (frame.data = null);
    const { defId, curStar } = data;
    // The record is kept by hero and then by star count, so owning the hero with another number of
    // stars doesn't by itself count here.
    const isHad = !!HeroYokeService.instance.activeCards[defId]?.[curStar];
    frame.data = { defId, star: curStar, isGray: !isHad };
    this.name.text = row.name;
    this.name.color = isHad ? R.getHeroNameColor(row.initStar - 1) : Color.white;
    this.pages.type = isHad ? "had" : "missing";
  }

  private onClickHero(): void {
    if (!this.data) return;
    const { defId, curStar } = this.data;
    openScreen(WindowType.HeroManagementHeroInfo, { defId, star: curStar });
  }
}
register("HeroItem", HeroItem);

class HeroYokeAttrRender extends cellOf<
  typeof BondAttribute,
  { attr: Bonus; active: boolean } | null | undefined
>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { attrType, attrAbs, attrValue } = this.data.attr;
    // Values with attrAbs 1 are shown as they are. Others are in tenths of a percent: 125 becomes
    // "12.5%".
    const value = attrAbs === 1 ? attrValue : `${attrValue / 10}%`;
    this.attr.text = `${AttributeIdType.getAttrNameById2(attrType)}+${value}`;
    this.attr.color = this.data.active ? Color.green : Color.white;
  }
}
register("HeroYokeAttrRender", HeroYokeAttrRender);
