// The star expedition, which the wire calls planes.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

export const PlanesCardInfo = () => ({
  /** The hero's id, as in the player's lineups. */
  id: required.string(1),
  /** Hit points left in the expedition; 0 means fallen. A hero without an entry fights at full hit points. */
  hp: required.int64(2),
});
export interface PlanesCardInfo extends ReturnType<typeof PlanesCardInfo> {}

export const PlanesEventInfo = () => ({
  /** 1 marks the event the player took on that planet. */
  isChoose: required.int32(1),
  /**
   * The kind of event, a row id of the table `planesEvent`, 1 to 6: 1 heals heroes and 4 revives one (both
   * open a hero window); every other kind is a fight; 5 and 6 are boss planets.
   */
  eventId: required.int32(2),
  /** The enemy's power, shown on the planet for kinds 2, 5 and 6 and in the lineup window. */
  combat: optional.int64(3),
  /** The enemy's units. */
  PlanesMonsterInfo: repeated.message(4, PlanesMonsterInfo),
  unitId: optional.int32(5),
});
export interface PlanesEventInfo extends ReturnType<typeof PlanesEventInfo> {}

export const PlanesMonsterInfo = () => ({
  /** The unit's definition, keys the table `card`. */
  DefId: required.int32(1),
  lv: required.int32(2),
  star: required.int32(3),
  /** Hit points left; units at 0 are left out of the enemy line. */
  hp: required.int64(4),
  hpMax: required.int32(5),
  pos: required.int32(6),
  combat: required.int64(7),
});
export interface PlanesMonsterInfo extends ReturnType<typeof PlanesMonsterInfo> {}

export const PlanesEvent = () => ({
  /** The planet: chapter times 1000 plus its number, 1 to 9. */
  planesId: required.int32(1),
  /** The planet's events, in slot order. */
  PlanesEventInfo: repeated.message(2, PlanesEventInfo),
});
export interface PlanesEvent extends ReturnType<typeof PlanesEvent> {}

export const PlanesInfo = () => ({
  /**
   * The planet reached last, in the form of `planesId`; the next planet is this value plus 1. From planet 9
   * the next step leads into the next chapter, except at 3009, where the expedition ends.
   */
  ingPlanesId: required.int32(1),
  /** The slot of the event taken on the planet reached last. */
  index: required.int32(2),
  /** The heroes' state in the expedition. */
  planesCardInfo: repeated.message(3, PlanesCardInfo),
  /** The planets with their events; the screen shows those of the chapter of `ingPlanesId`. */
  PlanesEvent: repeated.message(4, PlanesEvent),
  /**
   * The skills offered now, three, row ids of the table `planesSkill`; while the list is not empty the screen
   * shows the skill choice. A row whose `skill_id` is below 100000 gives an item (its column `item`), any
   * other a buff.
   */
  randSkillIds: repeated.int32(5),
  /** The skills taken so far; the buff window lists those below 100. */
  chooseSkillIds: repeated.int32(6),
  /**
   * The gains of the expedition so far; the screen's resource bar shows the `ShowItems` whose `ItemId` is
   * below 2000.
   */
  Items: required.message(7, Reward_proto.RewardInfo),
  endTime: required.int32(8),
  value: required.int32(9),
  rate: required.int32(10),
});
export interface PlanesInfo extends ReturnType<typeof PlanesInfo> {}

export const HPGetPlanesInfo = () => ({});
export interface HPGetPlanesInfo extends ReturnType<typeof HPGetPlanesInfo> {}

export const HPGetPlanesInfoRet = () => ({
  planesInfo: required.message(1, PlanesInfo),
});
export interface HPGetPlanesInfoRet extends ReturnType<typeof HPGetPlanesInfoRet> {}

export const HPPlanesChooseEvent = () => ({
  /** The slot of the event taken on the next planet; 0 when stepping into the next chapter. */
  index: required.int32(1),
  /**
   * For a revival, the `id` of the chosen hero (an empty text when the expedition lists no hero); otherwise
   * "0".
   */
  objId: optional.string(2),
});
export interface HPPlanesChooseEvent extends ReturnType<typeof HPPlanesChooseEvent> {}

export const HPPlanesChooseEventRet = () => ({
  /**
   * The report of the event's fight: `infos` is the JSON battle report, `winTeamID` 1 in it means the
   * player's side won, and only then are the `ShowItems` of the report's `RewardInfo` shown as drops.
   */
  battleInfo: required.message(2, Battle_proto.BattleInfoNew),
});
export interface HPPlanesChooseEventRet extends ReturnType<typeof HPPlanesChooseEventRet> {}

export const HPPlanesChooseSkill = () => ({
  /** The id of the chosen skill, one of `randSkillIds`, not its position in the list. */
  index: required.int32(1),
});
export interface HPPlanesChooseSkill extends ReturnType<typeof HPPlanesChooseSkill> {}

export const HPPlanesChooseSkillRet = () => ({});
export interface HPPlanesChooseSkillRet extends ReturnType<typeof HPPlanesChooseSkillRet> {}

export const HPPlanesPushSkill = () => ({
  skillId: repeated.int32(1),
});
export interface HPPlanesPushSkill extends ReturnType<typeof HPPlanesPushSkill> {}

export const HPPlanesRecoverCard = () => ({});
export interface HPPlanesRecoverCard extends ReturnType<typeof HPPlanesRecoverCard> {}
