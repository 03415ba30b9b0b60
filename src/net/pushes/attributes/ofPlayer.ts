/*
 * Applies pushed changes to the player's own data: currencies, level, VIP, frames and heads.
 * Simple kinds use the builders from changes.ts, while kinds with several values or side effects
 * have their own functions here. Those put values on the user object, in its json block or in
 * MyData, and mostly dispatch an event at the end. In updateValue.ts this table is spread first,
 * so the same kind in a later table would replace the entry here.
 */
import { classIfLoaded } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SdkStep } from "#declarations/player.ts";
import { UPDATETYPE as Kind } from "#declarations/UPDATETYPE.ts";
import { runtime } from "#engine/device.ts";
import { kickReason } from "#schema/Const_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import type { UserData } from "#shell/start/UserData.ts";
import { loadUnseen, saveUnseen } from "#shell/util/unseen.ts";
import { kickOut, stayOut } from "../kickOut.ts";
import { type Change, checkProgress, info, money, number, numberOf, tell } from "./changes.ts";

/** Attributes of the player himself. */
export const ofPlayer: { readonly [kind: number]: Change | undefined } = {
  // Currencies and counters
  [Kind.COIN_UPDATE]: money("money"),
  [Kind.DIAMOND_UPDATE]: money("diamond"),
  [Kind.DIAMOND2_UPDATE]: money("diamond2"),
  [Kind.CARD_EXP_UPDATE]: number("cardExp"),
  [Kind.OFFER_SCORE_UPDATE]: number("offerScore"),
  [Kind.TIME_SPACE_CHIP]: number("timeSpaceChip"),
  [Kind.FRIENDVALUE]: number("friendValue", GameEvent.PLAYER_UPDATE_FRIENDVALUE),
  [Kind.STARCOIN]: number("expedition_badge", GameEvent.UPDATESTARCOIN),
  [Kind.UPDATEWARBREAK]: number("warBreak", GameEvent.UPDATEWARBREAKVALUE),
  [Kind.RANDCARD_TIME0_UPDATE]: number("randCardTime0"),
  [Kind.RANDCARD_TIME1_UPDATE]: number("randCardTime1"),
  [Kind.UPDATENUMDATA]: info("NumData", GameEvent.PLAYER_UPDATE_NUMDATA),
  [Kind.UPDATEMEDAL]: info("SmeltValue"),
  [Kind.BLACKMARKET]: info("treasure_integral"),
  // Nothing is stored here; the parsed data exists only in the event.
  [Kind.DROP_DATA]: (value) => EventMgr.dispatch(GameEvent.dropDataResult, JSON.parse(value)),

  // The player
  [Kind.PLAYER_EXP_IPDATE]: number("exp"),
  [Kind.PALYER_LEVEL_UPDATE]: changeLevel,
  [Kind.VIP_EXP_UPDATE]: number("vipExp"),
  [Kind.VIP_LEVEL_UPDATE](value, user) {
    user.vip = numberOf(value);
    // VIP level 0 does not count as a VIP change, but the resource event below is sent in either
    // case.
    if (user.vip > 0) EventMgr.dispatch("VIPLEVELCHANGE");
    EventMgr.dispatch(GameEvent.resourceResult);
  },
  [Kind.VIPGIFTARR]: info("getVipAwardIds", GameEvent.UPDATERIGHT),
  [Kind.PLAYER_DATA]: changePlayer,
  [Kind.RECHARGE_DATA](value, user) {
    // The values are told apart by position alone: "[3,60,600,{},{}]" gives vip 3, rmb 60 and
    // vipExp 600. A shorter list overwrites the remaining fields with undefined.
    const [vip, rmb, vipExp, recharge, rightMap] = JSON.parse(value);
    Object.assign(user, { vip, rmb, vipExp });
    Object.assign(user.json, { recharge, rightMap });
    EventMgr.dispatch(GameEvent.rechargeDataResult);
  },
  [Kind.PICFRAME_ID_UPDATE]: number("picframeID", GameEvent.PICFRAME_CHANGE),
  [Kind.PICFRAME_TIME_UPDATE]: number("picframeTime", GameEvent.PICFRAME_CHANGE),
  [Kind.GET_PICFRAMEID]: tell(GameEvent.PICFRAME_NEW),
  [Kind.UPDATEHEADIDMAP](value, { json }) {
    const heads: number[] = JSON.parse(value);
    // The old list has to be read before the last line replaces it, or no head would count as
    // gained. If there was none yet, all heads in the push count as gained.
    const known: number[] = json.headIDMap ?? [];
    // The ids are converted first because includes compares strictly and would not find "2" among
    // numbers. With known [1, 2] and heads ["1", "2", "5"], gained is [5].
    const gained = heads.map(Number).filter((head) => !known.includes(head));
    MyData.recordNewCard = [...loadUnseen("NewHead", known), ...gained];
    saveUnseen("NewHead", MyData.recordNewCard);
    json.headIDMap = heads;
  },
  [Kind.WORLD_LEVEL_UPDATE](value) {
    MyData.worldLevel = numberOf(value);
    EventMgr.dispatch(GameEvent.WORLD_LEVEL_UDPATE);
  },
  // The first three reasons are also used by the push that throws players out.
  [Kind.KICK_TYPE](value) {
    const reason = numberOf(value);
    // The comparison relies on the shared reasons having consecutive numbers between these two
    // constants. Any other number goes to stayOut.
    if (reason >= kickReason.DUPLICATE_LOGIN && reason <= kickReason.LOGIN_FORBIDEN) kickOut(reason);
    else stayOut();
  },
  [Kind.FUNCTION_CLOSED](value) {
    // An empty text is skipped, since JSON.parse would throw on it.
    if (value) EventMgr.dispatch(GameEvent.UPDATEINFO_FUNCTION_CLOSED, JSON.parse(value));
  },
};

function changeLevel(value: string, user: UserData): void {
  // The old level must be saved before it is overwritten. Going from 9 to 10 leaves oldLv 9 and
  // level 10 by the time checkProgress and the listeners run.
  MyData.oldLv = user.level;
  user.level = numberOf(value);
  checkProgress();
  EventMgr.dispatch(GameEvent.playerLevelDataResult, user.level);
  classIfLoaded("SdkUtils")?.submitData(SdkStep.STEP_UP_ROLE_LV);
  EventMgr.dispatch(GameEvent.resourceResult);
}

function changePlayer(value: string, user: UserData): void {
  // The list has nine values in a fixed order: five here and four in the rest. The eighth,
  // modifNicknameCount, belongs in the json block and not on the user.
  const [nickname, head, cardMaxCount, upgradeCardMaxCount, unionName, ...rest] = JSON.parse(value);
  const [battlePower, defBattlePower, modifNicknameCount, unionID] = rest;
  Object.assign(user, { nickname, head, cardMaxCount, upgradeCardMaxCount, unionName });
  // Must be read before the next line overwrites it. It decides about the tip at the end: 1000 to
  // 1200 may show one, while a first value, coming from 0 or nothing, shows none.
  const before = user.battlePower;
  Object.assign(user, { battlePower, defBattlePower, unionID });
  user.json.modifNicknameCount = modifNicknameCount;
  // Shown to the player's friends in the messaging app.
  if (runtime() === "qqgame") serviceIfLoaded("OpenDataService")?.setUserData("friendRank", battlePower);
  EventMgr.dispatch(GameEvent.playerDataResult);
  // Some screens show the change in their own way.
  if (before > 0 && before !== battlePower && !serviceIfLoaded("PopupLabelService")?.showsPower(battlePower))
    classIfLoaded("TipsViewSystem")?.power(battlePower, before);
}
