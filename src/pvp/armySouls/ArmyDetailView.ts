/*
 * Shows the summed attack and life of the player's souls, and below them the seat he holds. The
 * texts are set anew on loading and whenever ARMY_SOUL_OCCUPY_UP arrives.
 */
import type { ArmyDetailView as layout } from "#assets/ui/ArmySoul/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ArmyData } from "./ArmyData.ts";
import { showGifts } from "./soulTexts.ts";
import { ownSouls, soulNumbered } from "./souls.ts";

/**
 * These numbers are both the keys of the sums from getSoulAtts and the arguments for the icons.
 */
const [attack, life] = [1, 2] as const;

/** Lists the total bonuses of all souls, and the player's seat. */
export class ArmyDetailView extends windowOf<typeof layout>("ArmySoul/ArmyDetailView", "DIALOG") {
  override destoryType = 1;

  override onLoad(): void {
    this.on(GameEvent.ARMY_SOUL_OCCUPY_UP, () => this.invalidateProperties());
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    const sums = ArmyData.getSoulAtts();
    this.attackIcon.url = R.getAttrIconURL(attack) ?? "";
    this.lifeIcon.url = R.getAttrIconURL(life) ?? "";
    this.attackTxt.text = lang(15019, sums[attack]);
    this.lifeTxt.text = lang(15020, sums[life]);
    const held = soulNumbered(ownSouls().soul);
    this.nameTxt.text = held?.name ?? lang(15022);
    // With a seat, showGifts does the rest. Without one, the lines below must reset the texts,
    // since an earlier pass may have filled them for a seat lost since.
    if (held) return showGifts(this, held);
    this.raceTxt.text = lang(15022);
    this.addAtt0.text = this.addAtt1.text = this.addAtt2.text = "";
  }
}
register("ArmyDetailView", ArmyDetailView);
