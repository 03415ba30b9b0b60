/*
 * Defines requests that sell, use and break up items. Most only pair a message with its fields,
 * while `itemPieceCompose` adds steps of its own after the reply.
 */
import { WindowType } from "#declarations/WindowType.ts";
import { code } from "#schema/HP_proto.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { NetConst } from "../older/NetConst.ts";
import { type Callback, done, drop, event, form, quietly, retCode } from "./forms.ts";

export const itemSell = done(code.ITEM_SELL_C, ["ItemId", "Count"]);
export const equipSell = done(code.EQUIP_NEW_SELL_C, ["defId", "num"]);
/**
 * `itemUse(1, 2, 0)` sends no `ChooseIndex`, because 0 counts as no choice.
 */
export const itemUse = event(code.ITEM_USE_C, ["ItemId", "ItemCount", "ChooseIndex?"]);
export const specialItemUse = event(code.USE_SPECIAL_ITEM, ["uuid", "useType"]);

/**
 * The same message as `itemUse`, but the callback gets the drop instead of the whole reply.
 */
const compose = drop(code.ITEM_USE_C, ["ItemId", "ItemCount"]);

/** Makes heroes from their pieces, and shows them. */
export function itemPieceCompose(itemId: number, count: number, callback?: Callback, owner?: unknown): void {
  // The caller's callback runs before the window opens. After a refusal none of this happens.
  compose(itemId, count, (heroes) => {
    callback?.call(owner);
    serviceIfLoaded("HeroBagService")?.checkHeroBagPieceRed();
    // An empty drop opens no window.
    if (Object.keys(heroes).length) FairyGUI.open([WindowType.GainitemView, heroes]);
  });
}

export const itemOptional = quietly(NetConst.GW_CLIENT_ITEM_SELECT, [
  "m_nUseItem",
  "m_nSelectItem",
  "m_nCount",
]);
export const itemBreak = retCode(NetConst.GW_CLIENT_ITEM_EQUIPENCHANT, ["m_nData"]);

/** The callback is called only if it has an owner. */
const ownedDone = form<[]>((_reply, owner) => (owner ? [] : undefined));
export const shipinResolve = ownedDone(NetConst.GW_CLIENT_LOOKING_DECOMPOSE, ["m_nItemId", "m_nItemNum"]);
