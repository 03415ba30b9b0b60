/*
 * Fills two dialogs about the rewards of the theme boss: one for the best damage in a single
 * challenge, with buttons to claim, and one for the drops of each damage tier. Both take their
 * rows from the rules in `ThemeBossData`, and their cells look up the items to show. The first
 * dialog draws again whenever the activity data changes, because claiming changes the progress.
 * The second depends only on the rules and is filled once on loading.
 */
import { ActivityService } from "#activities/ActivityService.ts";
import type {
  ThemeBossAchieveItem as achievementLayout,
  ThemeBossAchieveView as layout,
  ThemeBossPreviewItem as tierLayout,
  ThemeBossPreviewView as previewLayout,
} from "#assets/ui/ThemeBoss/ThemeBossView.ts";
import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { sumOf } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { type Achievement, ThemeBossData } from "./ThemeBossData.ts";

/**
 * The player's best damage in one challenge, or 0 as long as there is no progress.
 */
const best = () => ThemeBossData.progress?.data?.oneMaxHurt ?? 0;

class ThemeBossAchieveItem extends cellOf<typeof achievementLayout, Achievement>() {
  protected override createChildren(): void {
    this.list.itemRenderer = ShowItemRender;
    // Reads `this.data` at the moment of the tap, so a cell that is reused for another row claims
    // the achievement it shows now. The red dot is checked again after the claim, since this may
    // have been the last open reward.
    const claim = () =>
      ActivityService.instance.reciveDyanmic(ActivityType.THEME_BOSS, this.data.id, () =>
        ThemeBossData.checkAchieveRed(),
      );
    this.btnReceive.on("touchTap", claim, this);
  }

  protected override dataChanged(): void {
    const { id, score, prize } = this.data;
    const waits = ThemeBossData.checkAchieveAward(id);
    // The damage is compared first. With a best of 500, a score of 1000 is "ahead". A score of 300
    // is "waiting" while its `dropMap` has entries, and "claimed" once it is empty or if the
    // progress has no entry for it.
    this.pages.state = best() < score ? "ahead" : waits ? "waiting" : "claimed";
    this.btnReceive.enabled = waits;
    this.nameTxt.text = lang(29006, overLength(score));
    this.list.data = ItemMgr.getItemDataListByDropList(prize);
  }
}

/** Lists rewards for the damage of a single challenge. Each can be claimed once. */
export class ThemeBossAchieveView extends windowOf<typeof layout>(
  "ThemeBoss/ThemeBossAchieveView",
  "DIALOG",
) {
  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = ThemeBossAchieveItem;
  }

  override onLoad(): void {
    this.on(GameEvent.ACTIVITY_DYNAMIC_UPDATE, this.draw);
    this.draw();
  }

  private draw(): void {
    this.damage.setVar("count", overLength(best()));
    // The rules are the same array at every draw, only the progress differs. The copy hands the
    // list a new array, so that refreshing the cells doesn't depend on how the list treats one
    // that it already has.
    this.list.data = [...(ThemeBossData.getAchieveCfgs() ?? [])];
  }
}
register("ThemeBossAchieveView", ThemeBossAchieveView);

/**
 * The damage from which a drop is given, and the id of that drop.
 */
type Tier = readonly [hurt: number, drop: number];

class ThemeBossPreviewItem extends cellOf<typeof tierLayout, Tier>() {
  protected override createChildren(): void {
    this.list.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const [hurt, drop] = this.data;
    this.countText.text = lang(29007, overLength(hurt));
    const items = sumOf(ItemMgr.getItemDataListByDrop(drop));
    // Sorted by ascending item id, so that items shared by several tiers appear in the same order
    // in each of them.
    this.list.data = items.sort((a, b) => a.itemID - b.itemID);
  }
}

/** Lists the rewards of each challenge by its damage. */
export class ThemeBossPreviewView extends windowOf<typeof previewLayout>(
  "ThemeBoss/ThemeBossPreviewView",
  "DIALOG",
) {
  override onInit(): void {
    super.onInit();
    this.itemList.itemRenderer = ThemeBossPreviewItem;
  }

  override onLoad(): void {
    // Without an activity both lists are empty, and the dialog shows no rows.
    const { hurt = [], viadrop = [] } = ThemeBossData.getComCfgs() ?? {};
    // The two lists belong together by index, so `viadrop` needs an entry for each entry of
    // `hurt`. For example, [100, 500] and [7, 8] become the tiers [100, 7] and [500, 8].
    this.itemList.data = hurt.map((least, index): Tier => [least, viadrop[index]!]);
  }
}
register("ThemeBossPreviewView", ThemeBossPreviewView);
