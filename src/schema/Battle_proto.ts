// Battle records. Today's fights travel as `BattleInfoNew`; the other messages describe battles of an older
// kind.
import { optional, repeated, required } from "./message.ts";
import * as Reward_proto from "./Reward_proto.ts";

/**
 * The numbers are written out, so inserting or reordering a member doesn't shift the others. The
 * message fields named `battleType` are plain int32, not this enum, so a number without a member
 * here still fits the schema.
 */
export enum battleType {
  BATTLE_PVE_MONSTER = 1,
  BATTLE_PVE_BOSS = 2,
  BATTLE_PVP_ARENA = 3,
  BATTLE_PVP_TEAM = 4,
  BATTLE_PVP_CAMP = 5,
  BATTLE_PVE_ELITE_BOSS = 6,
  BATTLE_ALLIANCE_BATTLE = 7,
  BATTLE_CROSS_SERVER = 8,
  BATTLE_PVE_MULTI_ELITE = 9,
  BATTLE_PVE_FAST_FIGHT = 10,
  BATTLE_PVE_ELITE_MAP_WIPE = 11,
  BATTLE_PVE_BOSS_WIPE = 12,
  BATTLE_PVE_OFFLINE_ACCOUNT = 13,
  BATTLE_ALLIANCE_SIEGE = 14,
  MAIN_FB = 15,
  DAILY_FB = 16,
  TRIAL_TOWER = 17,
  ENDLESS_TOWER = 18,
  PVP = 19,
  GUILD_FB = 20,
  PLANES = 21,
  WORLD_BOSS = 22,
  GUILD_FIGHT = 23,
  MINE_FIGHT = 24,
  CS_BATTLE = 25,
  CHAMPION_FIGHT_BATTLE = 26,
}

/**
 * Numbering starts at 1, so 0 names no action.
 */
export enum actionType {
  ACTION_USE_SKILL = 1,
  ACTION_TRIGGER_BUFF = 2,
  ACTION_BUFF_SKIP = 3,
  ACTION_ROUND_START = 4,
  ACTION_UPDATE_BUFF = 5,
  ACTION_TRIGGER_SKILL = 6,
  ACTION_ARTIFACT_UPDATE = 7,
}

/**
 * Numbering starts at 0, unlike `actionType`: `PERSON_FIGHT` is falsy, so a plain truth test can't
 * tell it from an absent value.
 */
export enum personState {
  PERSON_FIGHT = 0,
  PERSON_ESCAPE = 1,
  PERSON_DEAD = 2,
}

export enum treasureState {
  TREASURE_OPEN = 1,
  TREASURE_DISCARD = 2,
  TREASURE_LUCKY_OPEN = 3,
}

/**
 * 0 is a real member, so test for absence and not for falsiness. The numbers don't line up with
 * `attackResult`: a crit is 1 here and 2 there, a miss 2 here and 3 there.
 */
export enum effectType {
  EFFECT_SKILL_DAMAGE = 0,
  EFFECT_CRITS = 1,
  EFFECT_MISS = 2,
  EFFECT_BUFF_DAMAGE = 3,
  EFFECT_SKILL_RECOVERHP = 4,
  EFFECT_BUFF_RECOVERHP = 5,
  EFFECT_SKILL_RESURGENCE = 6,
  EFFECT_BUFF_RESURGENCE = 7,
  EFFECT_STRIKERS = 8,
  EFFECT_LINGHUN = 9,
  EFFECT_BUFF_REBOUND = 10,
  EFFECT_FANSHANG = 11,
  EFFECT_MINGHUN = 12,
  EFFECT_SUCK_HP = 13,
  EFFECT_ADD_BUFF = 14,
  EFFECT_REMOVE_BUFF = 15,
  EFFECT_UPDATE_BUFF = 16,
  EFFECT_HURT_RESIST = 17,
  EFFECT_NATURALLY_REMOVE = 18,
  EFFECT_ARTIFACT_ROUND = 19,
}

export enum attackType {
  ATTACK_PHY = 1,
  ATTACK_MAG = 2,
}

export enum attackResult {
  RESULT_HIT = 1,
  RESULT_CRIT = 2,
  RESULT_MISS = 3,
}

export enum buffAvoidReason {
  AVOID_REASON_RAGE = 1,
  AVOID_REASON_EQUIP = 2,
}

/**
 * The entry schemas are declared further down. That works because a schema is a function: its
 * body, with the reference to `DropAward_Equip`, runs only when it is called. A plain object here
 * would read those constants before they are initialised and throw while the module loads.
 */
export const DropAward = () => ({
  equip: repeated.message(1, DropAward_Equip),
  detailEquip: repeated.message(2, DropAward_DetailEquip),
  treasure: repeated.message(3, DropAward_Treasure),
  item: repeated.message(4, DropAward_Item),
});
/**
 * Shares its name with the factory, one being a type and the other a value. It is derived from
 * what the factory returns, so a field added there shows up here without a second edit.
 */
export interface DropAward extends ReturnType<typeof DropAward> {}

/**
 * Has the same field numbers and types as `DropAward_DetailEquip`, with a quality where that one
 * has an item id. Bytes of one therefore decode as the other without an error; the field number in
 * `DropAward`, 1 or 2, tells them apart.
 */
export const DropAward_Equip = () => ({
  quality: required.int32(1),
  count: required.int32(2),
  sellCoin: optional.int32(3),
});
export interface DropAward_Equip extends ReturnType<typeof DropAward_Equip> {}

export const DropAward_DetailEquip = () => ({
  itemId: required.int32(1),
  count: required.int32(2),
  sellCoin: optional.int32(3),
});
export interface DropAward_DetailEquip extends ReturnType<typeof DropAward_DetailEquip> {}

export const DropAward_Item = () => ({
  itemType: required.int32(1),
  itemId: required.int32(2),
  itemCount: required.int32(3),
});
export interface DropAward_Item extends ReturnType<typeof DropAward_Item> {}

/**
 * `item` and `luckItem` are separate lists of the same entry type, and either may be empty.
 * `state` is a plain int32, so the schema doesn't hold it to the members of `treasureState`.
 */
export const DropAward_Treasure = () => ({
  itemId: required.int32(1),
  state: required.int32(2),
  item: repeated.message(3, DropAward_Item),
  count: required.int32(4),
  luckItem: repeated.message(5, DropAward_Item),
});
export interface DropAward_Treasure extends ReturnType<typeof DropAward_Treasure> {}

/**
 * `coin` and `exp` must be set even when they are 0; `drop` can be left out altogether.
 */
export const BattleAward = () => ({
  coin: required.int32(1),
  exp: required.int32(2),
  drop: optional.message(3, DropAward),
});
export interface BattleAward extends ReturnType<typeof BattleAward> {}

/**
 * `fightResult` is the one required field, so check `battleData`, `award` and `RewardInfo` for
 * presence before reading into them. `battleData` opens the nested part: a `BattleInfo_Versus`
 * lists characters and actions, and an action refers to its participants as `BattleInfo_Person`.
 */
export const BattleInfo = () => ({
  battleType: optional.int32(1),
  battleRound: optional.int32(2),
  battleTime: optional.int32(3),
  waitTime: optional.int32(4),
  battleData: optional.message(5, BattleInfo_Versus),
  fightResult: required.int32(6),
  award: optional.message(7, BattleAward),
  mapId: optional.int32(8),
  RewardInfo: optional.message(9, Reward_proto.RewardInfo),
  attackName: optional.string(10),
  defenderName: optional.string(11),
  attackLineUp: optional.int32(12),
  defenderLineUp: optional.int32(13),
});
export interface BattleInfo extends ReturnType<typeof BattleInfo> {}

/**
 * The hit points are int64 but `mp` and `curMp` are int32, so the two pairs differ in range.
 * `curHp` is optional, and an absent one is not the same as 0.
 */
export const BattleInfo_Character = () => ({
  type: required.int32(1),
  id: required.int32(2),
  itemId: required.int32(3),
  pos: required.int32(4),
  level: required.int32(5),
  name: required.string(6),
  hp: required.int64(7),
  mp: required.int32(8),
  state: required.int32(9),
  playerId: optional.int32(10),
  flag: optional.int32(11),
  curHp: optional.int64(12),
  curMp: optional.int32(13),
  star: optional.int32(14),
});
export interface BattleInfo_Character extends ReturnType<typeof BattleInfo_Character> {}

export const BattleInfo_BuffInfo = () => ({
  buffId: required.int32(1),
  buffRound: required.int32(2),
});
export interface BattleInfo_BuffInfo extends ReturnType<typeof BattleInfo_BuffInfo> {}

/**
 * `effectValue` is int32 and tops out at 2147483647, although `hp` in `BattleInfo_Person` is
 * int64.
 */
export const BattleInfo_ActionEffect = () => ({
  effectType: required.int32(1),
  effectValue: optional.int32(2),
});
export interface BattleInfo_ActionEffect extends ReturnType<typeof BattleInfo_ActionEffect> {}

/**
 * Not interchangeable with `BattleInfo_Character`: `hp` is field 2 here and 7 there, `type` is 7
 * here and 1 there. At most one `effect` fits, while the two buff lists can hold several entries
 * or none.
 */
export const BattleInfo_Person = () => ({
  pos: required.int32(1),
  hp: required.int64(2),
  mp: required.int32(3),
  status: required.int32(4),
  effect: optional.message(5, BattleInfo_ActionEffect),
  buffInfo: repeated.message(6, BattleInfo_BuffInfo),
  type: required.int32(7),
  changeBuffIds: repeated.int32(8),
});
export interface BattleInfo_Person extends ReturnType<typeof BattleInfo_Person> {}

/**
 * `active` is a single optional person and `passive` a list, so an action can validly carry no
 * person at all.
 */
export const BattleInfo_Action = () => ({
  round: required.int32(1),
  type: required.int32(2),
  costTime: required.int32(3),
  skillId: optional.int32(4),
  buffId: optional.int32(5),
  avoidType: optional.int32(6),
  active: optional.message(7, BattleInfo_Person),
  passive: repeated.message(8, BattleInfo_Person),
});
export interface BattleInfo_Action extends ReturnType<typeof BattleInfo_Action> {}

export const BattleInfo_Versus = () => ({
  character: repeated.message(1, BattleInfo_Character),
  actions: repeated.message(2, BattleInfo_Action),
});
export interface BattleInfo_Versus extends ReturnType<typeof BattleInfo_Versus> {}

/**
 * Shared by `HPFastBattleRet` and `HPOfflineAccount`, so a changed field affects both messages.
 */
export const OfflineResult = () => ({
  mapId: required.int32(1),
  useTime: required.int32(2),
  winTimes: required.int32(3),
  loseTimes: required.int32(4),
  fromLevel: optional.int32(5),
  upToLevel: optional.int32(6),
  award: optional.message(7, BattleAward),
});
export interface OfflineResult extends ReturnType<typeof OfflineResult> {}

export const HPBattleInfoSync = () => ({
  battleInfo: repeated.message(1, BattleInfo),
});
export interface HPBattleInfoSync extends ReturnType<typeof HPBattleInfoSync> {}

export const HPBattleRequest = () => ({
  battleType: required.int32(1),
  battleArgs: required.int32(2),
});
export interface HPBattleRequest extends ReturnType<typeof HPBattleRequest> {}

/**
 * Fields 1 and 2 match `HPBattleRequest` in name, number and type.
 */
export const HPBattleNextInfo = () => ({
  battleType: required.int32(1),
  battleArgs: required.int32(2),
  name: optional.string(3),
  waitTime: optional.int32(4),
});
export interface HPBattleNextInfo extends ReturnType<typeof HPBattleNextInfo> {}

export const HPFastBattle = () => ({
  mapId: required.int32(1),
  isShowResult: required.bool(2),
});
export interface HPFastBattle extends ReturnType<typeof HPFastBattle> {}

export const HPFastBattleRet = () => ({
  result: optional.message(1, OfflineResult),
});
export interface HPFastBattleRet extends ReturnType<typeof HPFastBattleRet> {}

export const HPOfflineAccount = () => ({
  nextBattleTime: required.int32(1),
  result: optional.message(2, OfflineResult),
});
export interface HPOfflineAccount extends ReturnType<typeof HPOfflineAccount> {}

export const HPBuyFastFightTimes = () => ({
  times: required.int32(1),
});
export interface HPBuyFastFightTimes extends ReturnType<typeof HPBuyFastFightTimes> {}

export const HPBuyFastFightTimesRet = () => ({
  fastFightTimes: required.int32(1),
  fastFightBuyTimes: required.int32(2),
});
export interface HPBuyFastFightTimesRet extends ReturnType<typeof HPBuyFastFightTimesRet> {}

export const HPBuyBossFightTimes = () => ({
  times: required.int32(1),
});
export interface HPBuyBossFightTimes extends ReturnType<typeof HPBuyBossFightTimes> {}

/**
 * Both counts are optional here, while the fast and elite counterparts require theirs. Code shared
 * between the three has to cope with an absent count.
 */
export const HPBuyBossFightTimesRet = () => ({
  bossFightTimes: optional.int32(1),
  bossFightBuyTimes: optional.int32(2),
});
export interface HPBuyBossFightTimesRet extends ReturnType<typeof HPBuyBossFightTimesRet> {}

/**
 * The rates and ratios are int32, so they can't carry a fraction. Each ratio sits three numbers
 * after its rate: `equipRate` is 5 and `equipRatio` 8.
 */
export const HPMapStatisticsSync = () => ({
  mapId: required.int32(1),
  fightTimes: required.int32(2),
  averageTime: required.int32(3),
  winRate: required.int32(4),
  equipRate: required.int32(5),
  expRate: required.int32(6),
  coinRate: required.int32(7),
  equipRatio: required.int32(8),
  expRatio: required.int32(9),
  coinRatio: required.int32(10),
  buyMonthCard: optional.bool(11),
  buyYearCard: optional.bool(12),
});
export interface HPMapStatisticsSync extends ReturnType<typeof HPMapStatisticsSync> {}

export const HPBossWipe = () => ({
  mapId: required.int32(1),
});
export interface HPBossWipe extends ReturnType<typeof HPBossWipe> {}

/**
 * The level pair has numbers 2 and 3 here but 5 and 6 in `OfflineResult`.
 */
export const HPBossWipeRet = () => ({
  mapId: required.int32(1),
  fromLevel: optional.int32(2),
  upToLevel: optional.int32(3),
  award: optional.message(4, BattleAward),
});
export interface HPBossWipeRet extends ReturnType<typeof HPBossWipeRet> {}

export const HPBuyEliteFightTimes = () => ({
  times: required.int32(1),
});
export interface HPBuyEliteFightTimes extends ReturnType<typeof HPBuyEliteFightTimes> {}

export const HPBuyEliteFightTimesRet = () => ({
  eliteFightTimes: required.int32(1),
  eliteFightBuyTimes: required.int32(2),
});
export interface HPBuyEliteFightTimesRet extends ReturnType<typeof HPBuyEliteFightTimesRet> {}

/**
 * In `optional.int32(1, 1)` the first 1 is the field number; renumbering the field must leave the
 * second alone.
 */
export const HPSkipArenaFight = () => ({
  version: optional.int32(1, 1),
});
export interface HPSkipArenaFight extends ReturnType<typeof HPSkipArenaFight> {}

export const HPSkipArenaFightRet = () => ({
  waitTime: required.int32(1),
});
export interface HPSkipArenaFightRet extends ReturnType<typeof HPSkipArenaFightRet> {}

/** The report of a fight. */
export const BattleInfoNew = () => ({
  /** The whole report as JSON text. */
  infos: required.string(1),
  /** What the fight earned. */
  RewardInfo: optional.message(2, Reward_proto.RewardInfo),
  /** The stage fought; the endless-tower screen shows it as the current stage number. */
  fbId: optional.int32(3),
  /**
   * The endless-tower screen looks its first entry up in the endless-tower buff table and shows that buff's
   * description.
   */
  skillIds: repeated.int32(4),
});
/**
 * Can't be read with the `BattleInfo` schema: field 1 is a string here and an int32 there, and
 * `RewardInfo` is 2 here and 9 there.
 */
export interface BattleInfoNew extends ReturnType<typeof BattleInfoNew> {}
