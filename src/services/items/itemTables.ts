import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

export const getItemConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.item, id);
export const getPieceConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.itemPiece, id);
export const getHeroConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.card, id);
export const getEquipConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.equipment, id);
export const getSpecialItemConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.specialItem, id);
