/*
 * Connects decoded records with the objects that keep them, by adding one decode hook per message
 * id. A table names the service and the method or field for most ids. Blood weapon lists and the
 * market of WishingwellData have hooks of their own, because they need an extra argument or live
 * in a class instead of a service. Each hook looks its target up when a record arrives, so the
 * hooks can be added before any service exists; a record whose target is not loaded yet is not
 * kept here.
 */
import { classIfLoaded } from "#declarations/classes.ts";
import type { ServiceName } from "#declarations/serviceNames.ts";
import { code } from "#schema/HP_proto.ts";
import { serviceIfLoaded, type ServiceNamed } from "#shell/start/services.ts";
import { decodeHooks } from "../codec/decodeHooks.ts";

/** A method that takes the record, or a field that is set to the record or to one member of it. */
type Taker<Member = string> = Member | readonly [field: Member, member?: string];

/** The services that store decoded records themselves, with the method or field for each message id. */
const takers: {
  /**
   * The names are checked against each service's own members, so renaming a method or field in a
   * service makes its entry here a type error. The loop below loses this link and has to cast.
   */
  readonly [Name in ServiceName]?: { readonly [id: number]: Taker<keyof ServiceNamed<Name>> };
} = {
  BagService: {
    [code.GET_BAG_C]: "updateItems",
    [code.PUSH_ITEM_UPDATE]: "updateItemFrom",
    [code.SYNC_SPECIAL_ITEM_INFO]: "updateSpecialItem",
  },
  NewCardService: {
    [code.CARD_AWARAD_S]: "getCardAwardInfo",
    [code.CHIP_INTENSIFY]: "onCardTrainLevelUpRet",
    [code.CHIP_RESET]: "onCardTrainResetRet",
  },
  ResonatingCrystalServices: { [code.RESONANCE_CELL]: "getCellData" },
  HeroYokeService: { [code.HERO_YOKE_INFO]: "getHeroYokeData" },

  NewMedalService: { [code.RUNE_SYNC_S]: "updateMedalData" },
  NewGodWeaponService: { [code.ARTIFACT_SYNC_S]: "updateGodWeapon" },
  BloodWeaponService: {
    [code.BLOOD_EQUIP_DRESS_C]: "onBloodEquipDressRet",
    [code.BLOOD_EQUIP_REFINE_C]: "onBloodEquipRefineRet",
    [code.BLOOD_EQUIP_REFINE_SAVE_C]: "onBloodEquipRefineRet",
    [code.BLOOD_EQUIP_REFINE_CANCEL_C]: "onBloodEquipRefineRet",
  },

  UnlimitDrawService: {
    [code.PUSH_INFINITE_DRAW_DATA]: "getInfo",
    [code.INFINITE_DRAW]: "getInfo",
    [code.INFINITE_DRAW_CONFRIM]: "getInfo",
  },

  SkyWarService: {
    [code.MINE_FIGHT_DATA_C]: "getCitysData",
    [code.MINE_FIGHT_PLAYER_DATA_C]: "getUserData",
  },
  SpaceCopyServices: {
    [code.BRAID_DATA_C]: "onGetData",
    [code.BRAID_FORMATION_C]: "onGetFormation",
    [code.BRAID_TRIGGER_EVENT_S]: "onGetEventRes",
    [code.BRAID_NEXT_MONSTER_C]: "onGetNextData",
  },
  FindTreasureService: {
    [code.PUSH_TREASURE_HUNT_INFO]: "getInfoRet",
    [code.TREASURE_HUNT_DICE]: "getDiceRet",
    [code.TREASURE_HUNT_MAP_CHANGE]: "getMapRet",
    [code.TREASURE_HUNT_ROLL_POINT]: "getDiceNumRet",
    [code.TREASURE_HUNT_BUY_DICE]: "getBuyDiceRet",
    [code.TREASURE_HUNT_CHARGE]: "getChargeRet",
    [code.TREASURE_HUNT_LUCKY_COMPASS_INFO]: "getLuckRet",
    [code.TREASURE_HUNT_LUCKY_COMPASS]: "getLuckRewardRet",
    [code.TREASURE_HUNT_TURN_TABLE_INFO]: "getDrawInfo",
  },

  ActivityService: {
    [code.ACTIVITY_314_INFO_C]: "onGetFirstRechargeData",
    [code.ACTIVITY_314_GET_AWARD]: "onGetFirstRechargeData",
  },
  ActivityQQService: {
    [code.PUSH_QQ_SIGN_DATA]: "onGetSignData",
    [code.PUSH_QQ_REWARD_INFO_VALUE]: "onGetGiftsData",
    [code.GET_QQ_REWARD]: "onGetGiftData",
    [code.GET_QQ_RED_PACKET]: "onGetQQPackageRet",
    [code.GET_QQ_GIFT_HB]: "onGetQQCashRet",
    [code.GET_QQ_GIFT_DATA]: ["backGiftData"],
  },
  LimitGiftService: { [code.PUSH_CONDITION_GIFT_DATA]: "updateGiftData" },
  FreeVipDevelopService: {
    [code.PUSH_FREE_VIP_DATA]: "getFreeVipInfo",
    [code.GET_FREE_VIP_UP]: "getFreeVipInfo",
  },

  FriendService: {
    [code.FRIEND_LIST_C]: ["friendList", "FriendItem"],
    [code.FRIEND_APPLY_LIST_C_VALUE]: ["applyList", "FriendItem"],
    [code.RECOMMEND_FRIEND_LIST_C]: ["recommendList", "FriendRecommendItem"],
  },
  MailService: { [code.MAIL_INFO_C]: ["mailList", "Mails"] },
};

/** Passes decoded records to the services that store them, before any listener hears of them. */
export function handOverDecoded(): void {
  const { add } = decodeHooks;
  // Object.entries returns the numeric message ids as strings, so they are converted back with
  // Number before they are registered.
  for (const [service, ids] of Object.entries(takers))
    for (const [id, taker] of Object.entries(ids))
      add(Number(id), (record) => handOver(record, serviceIfLoaded(service as ServiceName), taker as Taker));

  // The second argument tells the service whether the weapons are new. Both sync messages pass 0
  // and only the add message passes 1, though all three carry their weapons in equips.
  const addBloodWeapons = (id: number, isNew: 0 | 1) =>
    add(id, ({ equips }: any) => serviceIfLoaded("BloodWeaponService")?.updateBloodEquips(equips, isNew));
  addBloodWeapons(code.BLOOD_EQUIP_SYNC_S, 0);
  addBloodWeapons(code.BLOOD_EQUIP_LIST_SYNC_S, 0);
  addBloodWeapons(code.BLOOD_EQUIP_ADD_S, 1);

  // This is a function and not a value, so that the class is looked up again for every record. A
  // lookup made here once would stay undefined if the class was loaded later.
  const market = () => classIfLoaded("WishingwellData")?.inst();
  add(code.ACTIVITY_201_INFO_C, (record) => market()?.getMarketInfo(record));
  add(code.ACTIVITY_201_RECORD_INFO, (record) => market()?.getBlackMarketLogs(record));
}

/**
 * A string calls the method with the whole record; a pair assigns a field and calls nothing.
 */
function handOver(record: any, service: any, taker: Taker): void {
  if (!service) return;
  // Calling through service[taker] keeps the service as "this" inside the method.
  if (typeof taker === "string") return service[taker](record);
  const [field, member] = taker;
  // For example, ["mailList", "Mails"] sets mailList to record.Mails, while ["backGiftData"] has
  // no member and stores the whole record. The old value is replaced, not merged.
  service[field] = member ? record[member] : record;
}
