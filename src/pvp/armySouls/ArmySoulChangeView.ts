import type { ArmySoulChangeView as layout } from "#assets/ui/ArmySoul/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { HelpConfig } from "#shell/util/HelpConfig.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ArmyData } from "./ArmyData.ts";
import { ArmyServices } from "./ArmyServices.ts";

const rules = 36;
const shown = (itemID: number, count: number) => ({ type: ShowItemType.ItemType_2, itemID, count });

/** Converts cards of souls to fragments of the same quality. All cards of a kind are converted together. */
export class ArmySoulChangeView extends windowOf<typeof layout, "card" | "result">(
  "ArmySoul/ArmySoulChangeView",
  "DIALOG",
) {
  override destoryType = 1;
  card = onChild(ShowItemBaseRender);
  result = onChild(ShowItemBaseRender);
  /** The id of the selected item, or 0. */
  private chosen = 0;

  override onInit(): void {
    super.onInit();
    this.helpTxt.text = HelpConfig.getHelpTips(rules);
    this.bagList.itemRenderer = ShowItemBaseRender;
    this.bagList.on("itemTap", this.choose, this);
    this.changeBtn.on("touchTap", this.change, this);
  }

  override onLoad(): void {
    this.chosen = 0;
    for (const event of [GameEvent.updateItem, GameEvent.updateItems])
      this.on(event, () => this.invalidateProperties());
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    const cards = ArmyData.getArmyBagList().map(({ itemID }) =>
      shown(itemID, BagService.instance.getItemCount(itemID)),
    );
    this.pages.bag = cards.length ? "some" : "empty";
    this.bagList.data = cards;
    const place = cards.findIndex(({ itemID }) => itemID === this.chosen);
    this.bagList.selectedIndex = place;
    this.preview(cards[place]);
  }

  private preview(card?: ReturnType<typeof shown>): void {
    const row = card && JsonTableMgr.getByKey(ConfigType.armysoulchange, card.itemID);
    const result = row && shown(row.changeResult, card.count);
    this.cardPlace.visible = this.resultPlace.visible = !result;
    this.card.ui.visible = this.result.ui.visible = Boolean(result);
    this.card.data = card;
    this.result.data = result;
    this.cardTxt.text = (card && getItemConfig(card.itemID)?.name) ?? "";
    this.resultTxt.text = (result && getItemConfig(result.itemID)?.name) ?? "";
  }

  private choose({ data: { data, cell } }: EngineEvent<ItemTap>): void {
    ignoreSecondTap(cell);
    this.chosen = data.itemID === this.chosen ? 0 : data.itemID;
    this.invalidateProperties();
  }

  private change(): void {
    const count = BagService.instance.getItemCount(this.chosen);
    if (!this.chosen || !count) return TipsViewSystem.show(lang(15018));
    const card = this.chosen;
    ArmyServices.ins.soulChange(card, count, () => {
      // The player may have selected another one by now.
      if (this.chosen === card) this.chosen = 0;
      this.invalidateProperties();
    });
  }
}
register("ArmySoulChangeView", ArmySoulChangeView);
