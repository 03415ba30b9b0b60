/*
 * Decides which buttons item tips offer. `buttonsOf` looks up the item's row, gives up unless the
 * source is the bag or a hero, and then branches on `usetype`; helpers narrow the choice by open
 * type, kind of pieces or the core's own row. Nothing is started here: the handlers are read from
 * the view without being called, and the row of buttons calls them on a tap, with their owner as
 * `this`.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { ItemOpenType, ItemTipsSourceType, ItemUseType, ShowItemType } from "#declarations/items.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { ItemTipsManger } from "./ItemTipsManger.ts";
import type { ItemTipsView } from "./ItemTipsView.ts";
import type { TipsButton } from "./rows/controlRows.ts";

type Tips = ItemTipsView;
type Row = NonNullable<ReturnType<typeof getItemConfig>>;

const button = (title: string, callBack: () => void, enabled = true): TipsButton => ({
  title,
  callBack,
  enabled,
});

/** The buttons in the tips of an item. There are actions only in the bag and on a hero who wears the item. */
export function buttonsOf(tips: Tips): TipsButton[] {
  const row = getItemConfig(tips.itemID);
  const isWorn = tips.sourceType === ItemTipsSourceType.heroDetail;
  if (!row || !(isWorn || tips.sourceType === ItemTipsSourceType.bag)) return [];
  switch (row.usetype) {
    case ItemUseType.ITEM_OPEN:
      return openButtons(tips, row);
    case ItemUseType.ITEM_USE_WAY:
      return row.useway ? [button(lang(772), tips.use)] : [];
    case ItemUseType.ITEM_GIFT:
      return [button(lang(772), tips.use)];
    case ItemUseType.CARRIER_COMPOUND:
      return [button(lang(773), tips.compose)];
    case ItemUseType.CARD_COMPOUND:
      return pieceButtons(tips);
    case ItemUseType.EQUIP:
      if (isWorn) return [button(lang(799), tips.takeOff), button(lang(800), tips.change)];
      return row.sales ? [button(lang(775), tips.sell), button(lang(773), tips.forge)] : [];
    case ItemUseType.CARRIER:
      return isWorn ? wornCoreButtons(tips) : coreButtons(tips);
  }
  return [];
}

/** How boxes are opened, by `openType`. Boxes of other types are opened without a dialog. */
const openings: Readonly<Record<number, (tips: Tips) => () => void>> = {
  // Each entry takes the view first, so one constant table serves all tips and the handler is
  // picked from the view at hand.
  [ItemOpenType.BOX_OPEN]: (tips) => tips.openSeveral,
  [ItemOpenType.BOX_CHOOSE]: (tips) => tips.choose,
  5: (tips) => tips.openOne,
  6: (tips) => tips.openOne,
};

function openButtons(tips: Tips, { itemtype, openType }: Row): TipsButton[] {
  // Comes before the table, so such items show their uses whatever their `openType` is.
  if (itemtype === ShowItemType.ItemType_7) return [button("查看", tips.showUses)];
  // A type without an entry, such as 4, gives no handler and therefore no button.
  const opening = openings[openType]?.(tips);
  return opening ? [button(lang(771), opening)] : [];
}

function pieceButtons(tips: Tips): TipsButton[] {
  const compose = button(lang(773), tips.compose);
  if (ItemTipsManger.inst().isHero(tips.itemID)) return [button(lang(774), tips.showHero), compose];
  return heroPoolOf(tips.itemID) ? [button("查看概率", tips.showChances), compose] : [compose];
}

/** The drop for pieces of a random hero; 0 for other pieces. */
export function heroPoolOf(item: number): number {
  // With `containItem` "1_2_300", `box` is "300", and the result is the number in that item's own
  // `containItem`. A missing row or fewer than three parts gives 0, which `pieceButtons` takes as
  // no pool.
  const [, , box] = String(getItemConfig(item)?.containItem ?? "").split("_");
  return Number(box ? (getItemConfig(Number(box))?.containItem ?? 0) : 0);
}

// Cores

const coreRow = (tips: Tips) => JsonTableMgr.getByKey(ConfigType.itemShipin, tips.itemID);

/** Cores cannot be sold, even if they have a price. */
const coreButtons = (tips: Tips) => (coreRow(tips)?.drop ? [button(lang(798), tips.resolve)] : []);

/**
 * The upgrade button stays in its place but is disabled without a `nextID`, so a worn core has
 * three buttons in either case.
 */
const wornCoreButtons = (tips: Tips) => [
  button(lang(799), tips.takeOff),
  button(lang(15_017), tips.upgrade, Boolean(coreRow(tips)?.nextID)),
  button(lang(800), tips.change),
];
