/*
 * Draws one hero of another player with its name, stars, level and equipment. The card carries
 * ids, so `dataChanged` looks up their rows in the hero tables and hands the finished values to
 * the nested cells. UserInfoService picks the pieces of equipment out of the card's lists.
 */
import type { PlayerHeroItem as layout } from "#assets/ui/LookupInfoView/players.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import {
  getConfigByDefId,
  getLevelConfigByLvId,
  getStarConfigByStarId,
} from "#services/heroes/heroTables.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { UserInfoService } from "../userInfo/UserInfoService.ts";

/**
 * The text in place of a name when there is no hero.
 */
const none = 615;

/** Equipment is shown without a count. */
class WornItem extends ShowItemRender {
  protected override dataChanged(): void {
    super.dataChanged();
    // Comes after the parent's drawing, which could otherwise put the count back.
    this.setNoCountText();
  }
}

type Wrapped = "hero" | "equip1" | "equip2";

/** A hero of another player with its equipment. */
export class PlayerHeroItem extends cellOf<typeof layout, CardInfo | null, Wrapped>() {
  hero = onChild(CardItemRender2);
  equip1 = onChild(WornItem);
  equip2 = onChild(WornItem);

  protected override createChildren(): void {
    this.equipList.itemRenderer = WornItem;
  }

  protected override dataChanged(): void {
    const { data } = this;
    const row = data && getConfigByDefId(data.DefId);
    this.nameText.text = row?.name ?? lang(none);
    // Name and rank are set before the check for data, so that an empty cell doesn't keep those of
    // an earlier hero.
    this.ui.getController("rank")!.selectedIndex = row ? 1 : -1;
    if (!data) return;
    const { Id: id, DefId: defId, EquipInfo, RuneInfo } = data;
    const { star = 1 } = getStarConfigByStarId(data.StarDefId) ?? {};
    const level = getLevelConfigByLvId(data.LvDefId)?.lv;
    // Stars count from 1 and colours from 0: 3 stars ask for colour 2. A hero without a star row
    // counts as 1 star and asks for colour 0.
    this.nameText.color = R.getHeroNameColor(star - 1);
    this.hero.data = { id, defId, star, level: Number(level) };
    // Both are called without the service in front, so they must not depend on how `this` is set
    // by the call.
    const { getHeroEquipByIndex, getHeroEquipLastFour } = UserInfoService.ins;
    this.equip1.data = getHeroEquipByIndex(RuneInfo, 1);
    this.equip2.data = getHeroEquipByIndex(RuneInfo, 2);
    this.equipList.data = getHeroEquipLastFour(EquipInfo);
  }
}
