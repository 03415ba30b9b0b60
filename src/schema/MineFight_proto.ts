// The guild manor's mines.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Card_proto from "./Card_proto.ts";

export const MineFightInfo = () => ({
  /**
   * The mine, a row id of the table `minefight` (name, kind, troops to enter and to attack, player limit,
   * bonuses, reward period).
   */
  id: required.int32(1),
  /** The guild that occupies the mine; 0 for none. */
  belongGuildId: required.int32(2),
  belongGuildName: required.string(3),
  /** The guild that monopolizes the mine; 0 for none. It is shown in place of the occupying guild. */
  monopolizeGuildId: required.int32(4),
  monopolizeGuildName: required.string(5),
  /** Players in the mine. */
  playerSize: required.int32(6),
});
export interface MineFightInfo extends ReturnType<typeof MineFightInfo> {}

export const MineFightPlayerInfo = () => ({
  playerId: required.int32(1),
  name: required.string(2),
  /** Power, also the enemy power in the attack's lineup window. */
  combat: required.int32(3),
  /** The player's heroes, placed by their position as the enemy line of an attack. */
  cardInfo: repeated.message(4, Card_proto.CardInfo),
  playerLv: required.int32(5),
  /** Troops, shown against the maximum troops. */
  troops: required.int32(6),
  energy: required.int32(7),
  /** Marks members of the player's own guild. */
  guildId: required.int32(8),
  guildName: required.string(9),
  head: optional.int32(10),
  picframe: optional.int32(11),
});
export interface MineFightPlayerInfo extends ReturnType<typeof MineFightPlayerInfo> {}

export const HPMineFightData = () => ({});
export interface HPMineFightData extends ReturnType<typeof HPMineFightData> {}

export const HPMineFightDataRet = () => ({
  /** Every mine of the map. */
  mineFightInfos: repeated.message(1, MineFightInfo),
});
export interface HPMineFightDataRet extends ReturnType<typeof HPMineFightDataRet> {}

export const HPMineFightOneData = () => ({
  /** The mine to show. */
  mineId: required.int32(1),
});
export interface HPMineFightOneData extends ReturnType<typeof HPMineFightOneData> {}

export const HPMineFightOneDataRet = () => ({
  mineInfo: required.message(1, MineFightInfo),
  /** The players in the mine. */
  playerInfo: repeated.message(2, MineFightPlayerInfo),
});
export interface HPMineFightOneDataRet extends ReturnType<typeof HPMineFightOneDataRet> {}

export const HPMineFightFight = () => ({
  /** The mine. */
  mineId: required.int32(1),
  /** The player to attack; 0 to enter the mine. */
  playerId: required.int32(2),
});
export interface HPMineFightFight extends ReturnType<typeof HPMineFightFight> {}

export const HPMineFightFightRet = () => ({
  /**
   * The fight report: `infos` is the JSON battle report, `winTeamID` 1 in it means the player's side won, and
   * only then are the `ShowItems` of the report's `RewardInfo` shown as drops.
   */
  battleInfo: required.message(1, Battle_proto.BattleInfoNew),
  /** The player's troops after the fight, shown on the settlement. */
  myTroops: required.int32(2),
  /** The opponent's troops after the fight, shown on the settlement. */
  objTroops: required.int32(3),
});
export interface HPMineFightFightRet extends ReturnType<typeof HPMineFightFightRet> {}

export const HPGetMineFightAward = () => ({});
export interface HPGetMineFightAward extends ReturnType<typeof HPGetMineFightAward> {}

export const HPGetMineFightAwardRet = () => ({});
export interface HPGetMineFightAwardRet extends ReturnType<typeof HPGetMineFightAwardRet> {}

export const HPGetMineFightRecord = () => ({});
export interface HPGetMineFightRecord extends ReturnType<typeof HPGetMineFightRecord> {}

export const HPGetMineFightRecordRet = () => ({
  /** The player's mine records. */
  records: repeated.message(1, HPGetMineFightRecordRet_MineFightRecordInfo),
  value: required.int32(2),
});
export interface HPGetMineFightRecordRet extends ReturnType<typeof HPGetMineFightRecordRet> {}

export const HPGetMineFightRecordRet_MineFightRecordInfo = () => ({
  /**
   * With `objId` and `isWin` selects the entry's wording: type 1 with `objId` 0, type 1 won or lost, type 2
   * won or lost.
   */
  type: required.int32(1),
  /** 1: won. */
  isWin: required.int32(2),
  playerId: required.int32(3),
  playerName: required.string(4),
  /** The other player; 0 for none. */
  objId: required.int32(5),
  /** Shown in the entry. */
  objName: required.string(6),
  /** The mine, a row id of `minefight` (its name is shown). */
  mineFightId: required.int32(7),
  /** When it happened, in milliseconds. */
  time: required.int64(8),
  /** Shown on a bar of 100. */
  troops: required.int32(9),
  myGuildName: required.string(10),
  /** Shown in the entry. */
  objGuildName: required.string(11),
});
export interface HPGetMineFightRecordRet_MineFightRecordInfo extends ReturnType<
  typeof HPGetMineFightRecordRet_MineFightRecordInfo
> {}

export const HPMineFightBuyTroops = () => ({});
export interface HPMineFightBuyTroops extends ReturnType<typeof HPMineFightBuyTroops> {}

export const HPMineFightBuyTroopsRet = () => ({});
export interface HPMineFightBuyTroopsRet extends ReturnType<typeof HPMineFightBuyTroopsRet> {}

export const HPMineFightBuyEnergy = () => ({});
export interface HPMineFightBuyEnergy extends ReturnType<typeof HPMineFightBuyEnergy> {}

export const HPMineFightBuyEnergyRet = () => ({});
export interface HPMineFightBuyEnergyRet extends ReturnType<typeof HPMineFightBuyEnergyRet> {}

export const HPPlayerMineData = () => ({
  /** The player's troops. */
  troops: required.int32(1),
  /** The player's morale. */
  energy: required.int32(2),
  /** The mine the player is in; 0 for none. */
  ingMineId: required.int32(3),
  /** The reward accumulated so far, shown on request. */
  awardInfo: repeated.message(4, HPPlayerMineData_AwardInfo),
  /**
   * The number of morale purchases. The price of the next one is entry `buyEnergtNum` (at most 4, counted from 0) of
   * the price list in row 4 of the table `mineFightBase`: prices joined by "," in front of a ".".
   */
  buyEnergtNum: required.int32(5),
  /**
   * Reward periods accumulated; the screen shows them as `awardNum` times the reward period (`time` of row 1
   * of `minefight`, in seconds), against a full day.
   */
  awardNum: required.int32(6),
  /**
   * When one troop was last restored, in server seconds; the next one follows after the troop period, the
   * first entry of the list joined by "," in row 5 of `mineFightBase` (whose third entry is the maximum).
   */
  lastRecoverTroopsTime: required.int32(7),
  /**
   * When one morale point was last restored, in server seconds; the next one follows after the morale period,
   * the first entry of the list in row 6 of `mineFightBase` (whose third entry is the maximum).
   */
  lastRecoverEnergtTime: required.int32(8),
});
export interface HPPlayerMineData extends ReturnType<typeof HPPlayerMineData> {}

export const HPPlayerMineData_AwardInfo = () => ({
  /** As `ItemType` of a reward item. */
  itemType: required.int32(1),
  itemId: required.int32(2),
  itemCount: required.int32(3),
});
export interface HPPlayerMineData_AwardInfo extends ReturnType<typeof HPPlayerMineData_AwardInfo> {}

export const HPMineFightExit = () => ({});
export interface HPMineFightExit extends ReturnType<typeof HPMineFightExit> {}

export const HPMineFightExitRet = () => ({});
export interface HPMineFightExitRet extends ReturnType<typeof HPMineFightExitRet> {}
