import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { EquipType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { BagService } from "#services/items/BagService.ts";
import { getEquipConfig } from "#services/items/itemTables.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { services } from "#shell/start/services.ts";
import { lastKind, mostTogether, NewMedalService } from "../medals/NewMedalService.ts";
import { equipmentOfPart, type Recipe, recipeOf } from "./recipes.ts";
import type { Track } from "./remodelling.ts";

/** A piece of equipment in the smithy's list. */
export interface ComposeRow extends Recipe {
  type: number;
  itemID: number;
  /** How many the player has. */
  count: number;
  /** 1 if it is selected. */
  select: number;
  quality: number;
}

/** With this much experience from refining, the player can take a gift. */
export const giftValue = 1000;

const { weapons, shoes, clothes, head } = EquipType;

/** Data that the screens of the smithy share, and their red dots. */
export class SmithyService extends BaseService {
  static ins(): SmithyService {
    return services.get(this);
  }

  /** The piece that the player wants to compose. */
  selectedEquipConfig: TableRow<"equipment"> | null = null;
  /** The open tab of the window. 0 is the one for composing. */
  smithyBreakType = 0;
  equipBreakCostItem = 2026;

  override onStart(): void {
    const [price] = JsonTableMgr.getByKey(ConfigType.itemEquipEnchant, 0)?.cost ?? [];
    if (price) [, this.equipBreakCostItem] = price;
    EventMgr.addEventListener(GameEvent.MedalListUpdate, this.updateRefineRed, this);
    EventMgr.addEventListener(GameEvent.resourceResult, this.onMoney, this);
  }

  private onMoney(): void {
    this.updateSmithyRed();
    this.updateBreakRed();
  }

  // Composing

  getEquipArrayByType(part: number): ComposeRow[] {
    return equipmentOfPart(part).flatMap(({ id, quality }) => {
      const recipe = recipeOf(id);
      const count = BagService.instance.getItemCount(id);
      return recipe ? { type: 1, itemID: id, count, select: 0, quality, ...recipe } : [];
    });
  }

  /** The material of a piece, and how much of it the player has. */
  getEquipCompositeById(id?: number): Partial<Pick<ComposeRow, "type" | "itemID" | "count">> {
    const material = recipeOf(id ?? 0)?.needID;
    if (!material || !getEquipConfig(material)) return {};
    return { type: 1, itemID: material, count: BagService.instance.getItemCount(material) };
  }

  canCompose({ needID, needNum, needGold }: Recipe): boolean {
    const bag = BagService.instance;
    return bag.getItemCount(needID) >= needNum && bag.checkEnough(MoneyType.GOLD, needGold);
  }

  checkEquipIsComByType(part?: number): boolean {
    return equipmentOfPart(part).some(({ id }) => {
      const recipe = recipeOf(id);
      return !!recipe && this.canCompose(recipe);
    });
  }

  // Remodelling

  /** The bonus of the breakthroughs for a track at a level. */
  getItemBreakAddStr(level: number, track: Track): number {
    const row = JsonTableMgr.getByKey(ConfigType.itemEquipEnchant, level);
    const tier = row && JsonTableMgr.getByKey(ConfigType.itemEquipEnchantUp, row.up_lv);
    const value = row?.[`attr_${track}`][track > 2 ? 2 : 1] ?? 0;
    return Math.max(0, Math.trunc((value * (tier?.enchant_pro ?? 0)) / 10_000));
  }

  // Red dots

  updateRedByType(part: number): void {
    RedMgr.updateValue(`V_SMITHY_COMMPONENT_${part}`, this.checkEquipIsComByType(part));
  }

  updateSmithyRed(): void {
    for (const part of [weapons, shoes, clothes, head]) this.updateRedByType(part);
  }

  updateRefineRed(): void {
    const medals = NewMedalService.instance;
    RedMgr.updateValue("V_REFINE_1", medals.getRefineExp() >= giftValue);
    const canRefine = (kind: number) => {
      if ((medals.getMedalUndressCountByLevel(kind) ?? 0) < mostTogether) return false;
      const [price] = readDropText(medals.getCompoundDataByTypeAndNum(kind, mostTogether)?.cost);
      return !!price && BagService.instance.checkEnough(price.itemID, price.count);
    };
    const kinds = Array.from({ length: lastKind - 1 }, (_, index) => index + 1);
    RedMgr.updateValue("V_REFINE_2", kinds.some(canRefine));
  }

  /** There is no red dot for remodelling. */
  updateBreakRed(): void {}

  checkRed(): void {
    this.updateSmithyRed();
    this.updateRefineRed();
    this.updateBreakRed();
  }
}

register("SmithyService", SmithyService);
declare module "#declarations/classes.ts" {
  interface Classes {
    SmithyService: typeof SmithyService;
  }
}
