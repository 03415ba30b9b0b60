// Battles across servers: the sky ladder and the tournament, from sign-up to bets and playback. The client
// uses none of it.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Card_proto from "./Card_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

/**
 * The first argument of `required.int32(1, 1)` is the field number and the second the default, so
 * `Version` defaults to 1 where a plain int32 would default to 0.
 */
export const OPCSRegisterGS = () => ({
  Version: required.int32(1, 1),
  ServerIdentify: required.string(2),
  Parameter: optional.string(3),
});
export interface OPCSRegisterGS extends ReturnType<typeof OPCSRegisterGS> {}

/**
 * `cardBytes` is the one required field; even the player's id may be missing. Being raw bytes, its
 * layout is not described here, so both ends must agree on it separately.
 */
export const EnterCrossServer = () => ({
  PlayerIdentify: optional.string(1),
  PlayerName: optional.string(2),
  ServerName: optional.string(3),
  PlayerLevel: optional.int32(4),
  PlayerItem: optional.int32(5),
  cardBytes: required.bytes(6),
  vipLevel: optional.int32(7),
  sex: optional.int32(8),
});
export interface EnterCrossServer extends ReturnType<typeof EnterCrossServer> {}

export const EnterCrossServerRet = () => ({
  value: optional.int32(1),
});
export interface EnterCrossServerRet extends ReturnType<typeof EnterCrossServerRet> {}

/**
 * Players are identified by a string in these messages, while the camp-war messages use an int32
 * `PlayerId`. The two kinds of id are not interchangeable without a conversion.
 */
export const CSPlayerInfo = () => ({
  PlayerIdentify: required.string(1),
  PlayerName: required.string(2),
  PlayerItemId: required.int32(3),
  PlayerLevel: required.int32(4),
  ServerName: optional.string(5),
});
export interface CSPlayerInfo extends ReturnType<typeof CSPlayerInfo> {}

/**
 * Both identifiers are optional, so a request can arrive with either one, both or neither; check
 * for presence before using them.
 */
export const FetchCSPlayerInfo = () => ({
  Version: required.int32(1, 1),
  PlayerIdentify: optional.string(2),
  ViewIdentify: optional.string(3),
  type: optional.int32(4),
});
export interface FetchCSPlayerInfo extends ReturnType<typeof FetchCSPlayerInfo> {}

/**
 * Only the `cardInfo` list can be left empty. The other fields are required, so a reply whose
 * `ResultOK` is false still has to give values for `combat`, `lineUpType` and `type`.
 */
export const FetchCSPlayerInfoRet = () => ({
  PlayerIdentify: required.string(1),
  ResultOK: required.bool(2),
  combat: required.int32(3),
  lineUpType: required.int32(4),
  cardInfo: repeated.message(5, Card_proto.CardInfo),
  type: required.int32(6),
});
export interface FetchCSPlayerInfoRet extends ReturnType<typeof FetchCSPlayerInfoRet> {}

/**
 * Has the same eight field names and numbers as `EnterCrossServer`, but `vipLevel` and `sex` are
 * required here and optional there. Data that is complete for that message can therefore be
 * incomplete for this one.
 */
export const UpdateCSPlayerInfo = () => ({
  PlayerIdentify: optional.string(1),
  PlayerName: optional.string(2),
  ServerName: optional.string(3),
  PlayerLevel: optional.int32(4),
  PlayerItem: optional.int32(5),
  cardBytes: required.bytes(6),
  vipLevel: required.int32(7),
  sex: required.int32(8),
});
export interface UpdateCSPlayerInfo extends ReturnType<typeof UpdateCSPlayerInfo> {}

export const UpdateCSPlayerInfoRet = () => ({
  PlayerIdentify: optional.string(1),
  ResultOK: required.bool(2),
});
export interface UpdateCSPlayerInfoRet extends ReturnType<typeof UpdateCSPlayerInfoRet> {}

/**
 * Field number 10 is not used: `FightValue` is 9 and `Signature` is 11. Fields are known by number
 * and not by position, so closing the gap would renumber the last three and break agreement with a
 * peer that keeps the present numbers.
 */
export const SkyLadderItemInfo = () => ({
  IdentityType: required.int32(1),
  CfgItemId: required.int32(2),
  PlayerIdentify: optional.string(3),
  Level: required.int32(4),
  VipLevel: optional.int32(5),
  Name: required.string(6),
  Prof: required.int32(7),
  Rank: required.int32(8),
  FightValue: required.int32(9),
  Signature: optional.string(11),
  TitleId: optional.int32(12),
  sex: optional.int32(13),
});
export interface SkyLadderItemInfo extends ReturnType<typeof SkyLadderItemInfo> {}

export const CSSkyLadderRankingList = () => ({
  PlayerIdentify: optional.string(1),
});
export interface CSSkyLadderRankingList extends ReturnType<typeof CSSkyLadderRankingList> {}

/**
 * `Self` is a required entry of the same type as those in `RankInfo`, so it can be read without
 * searching the list, and is there even when the list is empty.
 */
export const CSSkyLadderRankingListRet = () => ({
  PlayerIdentify: optional.string(1),
  Self: required.message(2, SkyLadderItemInfo),
  RankInfo: repeated.message(3, SkyLadderItemInfo),
});
export interface CSSkyLadderRankingListRet extends ReturnType<typeof CSSkyLadderRankingListRet> {}

/**
 * The defender's player id may be left out, but `DefendeRank` and `MonsterId` may not; a sender
 * with no use for one of those still has to fill it.
 */
export const CSSkyLadderChallengeDefender = () => ({
  PlayerIdentify: optional.string(1),
  DefendeRank: required.int32(2),
  MonsterId: required.int32(3),
  DefPlayerIdentify: optional.string(4),
});
export interface CSSkyLadderChallengeDefender extends ReturnType<typeof CSSkyLadderChallengeDefender> {}

/**
 * There is no success flag: the battle itself is required, so this message has no form that
 * reports a challenge without a battle.
 */
export const CSSkyLadderChallengeDefenderRet = () => ({
  PlayerIdentify: optional.string(1),
  ChallengeResult: required.message(2, Battle_proto.BattleInfoNew),
});
export interface CSSkyLadderChallengeDefenderRet extends ReturnType<typeof CSSkyLadderChallengeDefenderRet> {}

/**
 * This request and its reply spell the id `playerIdentify`, with a small first letter, while the
 * ranking and challenge messages use `PlayerIdentify`. Property names are case-sensitive, so code
 * shared between them needs both spellings.
 */
export const CSSkyLadderDefenderList = () => ({
  playerIdentify: optional.string(1),
});
export interface CSSkyLadderDefenderList extends ReturnType<typeof CSSkyLadderDefenderList> {}

export const CSSkyLadderDefenderListRet = () => ({
  playerIdentify: optional.string(1),
  Defender: repeated.message(2, SkyLadderItemInfo),
});
export interface CSSkyLadderDefenderListRet extends ReturnType<typeof CSSkyLadderDefenderListRet> {}

export const CSClearData = () => ({
  Version: required.int32(1, 1),
});
export interface CSClearData extends ReturnType<typeof CSClearData> {}

/**
 * `CSSkyLadderRank_RankInfo` is declared further down. That works because the arrow function's
 * body runs only when called; written as a plain object, it would read the constant before its
 * initialisation and throw a ReferenceError while the module loads.
 */
export const CSSkyLadderRank = () => ({
  Infos: repeated.message(1, CSSkyLadderRank_RankInfo),
});
export interface CSSkyLadderRank extends ReturnType<typeof CSSkyLadderRank> {}

export const CSSkyLadderRank_RankInfo = () => ({
  Rank: required.int32(1),
  PlayerIdentify: required.string(2),
});
export interface CSSkyLadderRank_RankInfo extends ReturnType<typeof CSSkyLadderRank_RankInfo> {}

/**
 * `Player2` and `WinnerPlayer` are optional, so a pairing can have a single player or no winner,
 * and both need a check before use. `WinnerPlayer` is a bare string, not a `CSPlayerInfo` like the
 * two players.
 */
export const CSPlayerVSInfo = () => ({
  VsIdentify: required.string(1),
  BattleId: required.int32(2),
  BattleStage: required.int32(3),
  Player1: required.message(4, CSPlayerInfo),
  Player2: optional.message(5, CSPlayerInfo),
  WinnerPlayer: optional.string(6),
  BattleGroup: required.int32(7),
});
export interface CSPlayerVSInfo extends ReturnType<typeof CSPlayerVSInfo> {}

export const OPCSBattleState = () => ({
  version: required.int32(1, 1),
  playerIdentify: optional.string(2),
});
export interface OPCSBattleState extends ReturnType<typeof OPCSBattleState> {}

/**
 * `closeState` and `openState` are independent optional fields. The schema allows one, both or
 * neither and does not link them to `State`, so test the one you need for presence instead of
 * inferring it from the number.
 */
export const OPCSBattleStateRet = () => ({
  PlayerIdentify: required.string(1),
  ConnectedCsServer: optional.int32(2),
  State: required.int32(3),
  CsDesc: optional.string(4),
  ServerNames: optional.string(5),
  closeState: optional.message(6, OPCSBattleStateRet_CloseState),
  openState: optional.message(7, OPCSBattleStateRet_OpenState),
});
export interface OPCSBattleStateRet extends ReturnType<typeof OPCSBattleStateRet> {}

export const OPCSBattleStateRet_CloseState = () => ({
  BattleId: required.int32(1),
  SignUp: required.bool(2),
  SignUpCount: required.int32(3),
  LatestBattleId: required.int32(4),
  WinTop1Player: optional.message(5, CSPlayerInfo),
  WinTop2Player: optional.message(6, CSPlayerInfo),
  LoseTop1Player: optional.message(7, CSPlayerInfo),
});
export interface OPCSBattleStateRet_CloseState extends ReturnType<typeof OPCSBattleStateRet_CloseState> {}

/**
 * Each stage and its group are separately optional, so a going stage can arrive without its group.
 * `Stage` itself is required.
 */
export const OPCSBattleStateRet_OpenState = () => ({
  BattleId: required.int32(1),
  Stage: required.int32(2),
  LsGoingStage: optional.int32(3),
  LsGoingGroup: optional.int32(4),
  CsGoingStage: optional.int32(5),
  CsGoingGroup: optional.int32(6),
});
export interface OPCSBattleStateRet_OpenState extends ReturnType<typeof OPCSBattleStateRet_OpenState> {}

export const OPCSBattleRequestRule = () => ({
  BattleId: required.int32(1),
});
export interface OPCSBattleRequestRule extends ReturnType<typeof OPCSBattleRequestRule> {}

/**
 * The server names travel as one string and not as a repeated field, so the schema gives no rule
 * for splitting them.
 */
export const OPCSBattleRequestRuleRet = () => ({
  ServerNames: optional.string(1),
});
export interface OPCSBattleRequestRuleRet extends ReturnType<typeof OPCSBattleRequestRuleRet> {}

export const OPCSBattleRequestWorship = () => ({
  BattleId: required.int32(1),
});
export interface OPCSBattleRequestWorship extends ReturnType<typeof OPCSBattleRequestWorship> {}

/**
 * Three fixed state fields rather than a list, so a further kind of worship would need a new field
 * here. `OPCSBattleWorshipRet` instead reports a single state next to its `WorshipType`.
 */
export const OPCSBattleRequestWorshipRet = () => ({
  PrimaryState: required.int32(1),
  MiddleState: required.int32(2),
  AdvancedState: required.int32(3),
});
export interface OPCSBattleRequestWorshipRet extends ReturnType<typeof OPCSBattleRequestWorshipRet> {}

export const OPCSBattleWorship = () => ({
  WorshipType: required.int32(1),
});
export interface OPCSBattleWorship extends ReturnType<typeof OPCSBattleWorship> {}

export const OPCSBattleWorshipRet = () => ({
  WorshipType: required.int32(1),
  WorshipSucc: required.bool(2),
  WorshipState: required.int32(3),
});
export interface OPCSBattleWorshipRet extends ReturnType<typeof OPCSBattleWorshipRet> {}

/**
 * `BattleId` takes number 2, which moves the player fields up by one compared with
 * `EnterCrossServer`: `PlayerName` is 3 here and 2 there. The numbers cannot be copied from one
 * message to the other.
 */
export const OPCSBattleSignup = () => ({
  PlayerIdentify: optional.string(1),
  BattleId: required.int32(2),
  PlayerName: optional.string(3),
  ServerName: optional.string(4),
  PlayerLevel: optional.int32(5),
  PlayerItem: optional.int32(6),
  BattleArrayObject: optional.bytes(7),
});
export interface OPCSBattleSignup extends ReturnType<typeof OPCSBattleSignup> {}

export const OPCSBattleSignupRet = () => ({
  PlayerIdentify: required.string(1),
  SignUp: required.bool(2),
  SignUpState: required.int32(3),
  SignUpCount: required.int32(4),
});
export interface OPCSBattleSignupRet extends ReturnType<typeof OPCSBattleSignupRet> {}

export const OPCSBattleRequestAwardInfo = () => ({
  PlayerIdentify: optional.string(1),
  BattleId: required.int32(2),
});
export interface OPCSBattleRequestAwardInfo extends ReturnType<typeof OPCSBattleRequestAwardInfo> {}

/**
 * One reply covers both kinds of award, and either list can be empty. Their element types are
 * declared below and, as in `CSSkyLadderRank`, are looked up only when this function is called.
 */
export const OPCSBattleRequestAwardInfoRet = () => ({
  PlayerIdentify: required.string(1),
  awardInfo: repeated.message(2, OPCSBattleRequestAwardInfoRet_AwardInfo),
  BetAwardInfo: repeated.message(3, OPCSBattleRequestAwardInfoRet_BetAward),
});
export interface OPCSBattleRequestAwardInfoRet extends ReturnType<typeof OPCSBattleRequestAwardInfoRet> {}

export const OPCSBattleRequestAwardInfoRet_AwardInfo = () => ({
  RankType: required.int32(1),
  FinalStage: required.int32(2),
  Drawed: required.bool(3),
});
export interface OPCSBattleRequestAwardInfoRet_AwardInfo extends ReturnType<
  typeof OPCSBattleRequestAwardInfoRet_AwardInfo
> {}

/**
 * Nests the whole pairing, so the player bet on can be shown against both sides without another
 * request. `Player2` inside it may still be missing.
 */
export const OPCSBattleRequestAwardInfoRet_BetAward = () => ({
  VsPlayer: required.message(1, CSPlayerVSInfo),
  BetPlayer: required.string(2),
  AwardState: required.int32(3),
});
export interface OPCSBattleRequestAwardInfoRet_BetAward extends ReturnType<
  typeof OPCSBattleRequestAwardInfoRet_BetAward
> {}

export const OPCSBattleFetchAward = () => ({
  PlayerIdentify: optional.string(1),
  BattleId: required.int32(2),
  RankType: required.int32(3),
});
export interface OPCSBattleFetchAward extends ReturnType<typeof OPCSBattleFetchAward> {}

/**
 * `FetchSucc` and `Drawed` are separate flags, and all four combinations can be expressed; read
 * both rather than deducing one from the other.
 */
export const OPCSBattleFetchAwardRet = () => ({
  PlayerIdentify: required.string(1),
  BattleId: required.int32(2),
  RankType: required.int32(3),
  FinalStage: required.int32(4),
  FetchSucc: required.bool(5),
  Drawed: required.bool(6),
});
export interface OPCSBattleFetchAwardRet extends ReturnType<typeof OPCSBattleFetchAwardRet> {}

/**
 * Holds no `BattleId`, though the fetch request and its reply do. The receiver cannot tell from
 * this message alone which battle is meant, whereas `OPCSBattleNotifyBetAwardState` carries both
 * the battle and the stage.
 */
export const OPCSBattleNotifyBattleAwardState = () => ({
  PlayerIdentify: required.string(1),
  RankType: required.int32(2),
  DrawSucc: required.bool(3),
});
export interface OPCSBattleNotifyBattleAwardState extends ReturnType<
  typeof OPCSBattleNotifyBattleAwardState
> {}

export const OPCSBattleFetchBetAward = () => ({
  PlayerIdentify: optional.string(1),
  BattleId: required.int32(2),
  BetStage: required.int32(3),
});
export interface OPCSBattleFetchBetAward extends ReturnType<typeof OPCSBattleFetchBetAward> {}

/**
 * Repeats the `BattleId` and `BetStage` of the request, which lets a receiver match the reply to
 * the bet it asked about.
 */
export const OPCSBattleFetchBetAwardRet = () => ({
  PlayerIdentify: required.string(1),
  BattleId: required.int32(2),
  BetStage: required.int32(3),
  FetchSucc: required.bool(4),
  WinState: required.int32(5),
  AwardState: required.int32(6),
});
export interface OPCSBattleFetchBetAwardRet extends ReturnType<typeof OPCSBattleFetchBetAwardRet> {}

export const OPCSBattleNotifyBetAwardState = () => ({
  PlayerIdentify: required.string(1),
  BattleId: required.int32(2),
  BetStage: required.int32(3),
  DrawSucc: required.bool(4),
});
export interface OPCSBattleNotifyBetAwardState extends ReturnType<typeof OPCSBattleNotifyBetAwardState> {}

/**
 * Takes a list of players, so a single message can cover everyone concerned at one stage;
 * `OPCSBattleNotifyNationalAward` has room for just one player.
 */
export const OPCSBattleNotifyParticipationAward = () => ({
  BattleId: required.int32(1),
  Stage: required.int32(2),
  PlayersIdentify: repeated.string(3),
});
export interface OPCSBattleNotifyParticipationAward extends ReturnType<
  typeof OPCSBattleNotifyParticipationAward
> {}

export const OPCSBattleNotifyNationalAward = () => ({
  BattleId: required.int32(1),
  ChampionIdentify: required.string(2),
});
export interface OPCSBattleNotifyNationalAward extends ReturnType<typeof OPCSBattleNotifyNationalAward> {}

export const OPCSBattleNotifyGSRet = () => ({
  ServerIdentif: required.string(1),
  BattleId: required.int32(2),
  Stage: required.int32(3),
  SendSucc: required.bool(4),
});
export interface OPCSBattleNotifyGSRet extends ReturnType<typeof OPCSBattleNotifyGSRet> {}

export const OPCSBattleRequestStageInfo = () => ({
  PlayerIdentify: optional.string(1),
  BattleId: required.int32(2),
  BattleStage: required.int32(3),
});
export interface OPCSBattleRequestStageInfo extends ReturnType<typeof OPCSBattleRequestStageInfo> {}

/**
 * Despite their names, `WinPlayers` and `LosePlayers` hold pairings: each element is a
 * `CSPlayerVSInfo` with one or two players in it. Code that wants the players must go one level
 * further down.
 */
export const OPCSBattleRequestStageInfoRet = () => ({
  PlayerIdentify: required.string(1),
  ResultOK: required.bool(2),
  BattleStage: required.int32(3),
  WinPlayers: repeated.message(4, CSPlayerVSInfo),
  LosePlayers: repeated.message(5, CSPlayerVSInfo),
  BetPlayer: optional.string(6),
});
export interface OPCSBattleRequestStageInfoRet extends ReturnType<typeof OPCSBattleRequestStageInfoRet> {}

export const OPCSBattleBetPlayer = () => ({
  PlayerIdentify: optional.string(1),
  BetStage: required.int32(2),
  BetPlayer: required.string(3),
});
export interface OPCSBattleBetPlayer extends ReturnType<typeof OPCSBattleBetPlayer> {}

/**
 * `BetPlayer` is optional here although the request requires it, so a reply may not repeat the
 * choice. `BattleId` is optional too, and the request has no such field to fall back on.
 */
export const OPCSBattleBetPlayerRet = () => ({
  PlayerIdentify: required.string(1),
  BattleId: optional.int32(2),
  BetStage: required.int32(3),
  BetSucc: required.bool(4),
  BetPlayer: optional.string(5),
});
export interface OPCSBattleBetPlayerRet extends ReturnType<typeof OPCSBattleBetPlayerRet> {}

export const OPCSBattleRequestVsInfo = () => ({
  PlayerIdentify: optional.string(1),
  VsIdentify: required.string(2),
});
export interface OPCSBattleRequestVsInfo extends ReturnType<typeof OPCSBattleRequestVsInfo> {}

/**
 * `WinnerId` is a list of int32 values, while `PlayerIdentify` and `WinnerPlayer` elsewhere are
 * strings. A strict comparison between a number and a string is false in JavaScript, so the
 * entries cannot be matched directly to those ids.
 */
export const OPCSBattleRequestVsInfoRet = () => ({
  PlayerIdentify: required.string(1),
  VsIdentify: required.string(2),
  ResultOK: required.bool(3),
  WinnerId: repeated.int32(4),
});
export interface OPCSBattleRequestVsInfoRet extends ReturnType<typeof OPCSBattleRequestVsInfoRet> {}

export const OPCSBattleViewBattle = () => ({
  PlayerIdentify: optional.string(1),
  VsIdentify: required.string(2),
  TurnIndex: required.int32(3),
});
export interface OPCSBattleViewBattle extends ReturnType<typeof OPCSBattleViewBattle> {}

/**
 * `Result` can be absent whatever `ResultOK` says, so test for it before decoding. It is raw
 * bytes, unlike the ladder's `ChallengeResult`, which is a typed message.
 */
export const OPCSBattleViewBattleRet = () => ({
  PlayerIdentify: required.string(1),
  ResultOK: required.bool(2),
  Result: optional.bytes(3),
});
export interface OPCSBattleViewBattleRet extends ReturnType<typeof OPCSBattleViewBattleRet> {}

export const OPCSBattleFetchMyBattle = () => ({
  PlayerIdentify: optional.string(1),
  BattleId: required.int32(2),
});
export interface OPCSBattleFetchMyBattle extends ReturnType<typeof OPCSBattleFetchMyBattle> {}

/**
 * The four going fields bear the same names as in `OPCSBattleStateRet_OpenState`, but are required
 * here and numbered 6 to 9 instead of 3 to 6. Here a value must be sent even when there is nothing
 * to report.
 */
export const OPCSBattleFetchMyBattleRet = () => ({
  PlayerIdentify: required.string(1),
  MyBattleVs: repeated.message(2, CSPlayerVSInfo),
  KonckoutVs: repeated.message(3, CSPlayerVSInfo),
  TotalLsKonckout: required.int32(4),
  TotalCsKonckout: required.int32(5),
  LsGoingStage: required.int32(6),
  LsGoingGroup: required.int32(7),
  CsGoingStage: required.int32(8),
  CsGoingGroup: required.int32(9),
});
export interface OPCSBattleFetchMyBattleRet extends ReturnType<typeof OPCSBattleFetchMyBattleRet> {}

export const OPCSServerErrorReporter = () => ({
  ErrorCode: required.int32(1),
});
export interface OPCSServerErrorReporter extends ReturnType<typeof OPCSServerErrorReporter> {}

/**
 * Names the same three places as `OPCSBattleStateRet_CloseState`, but only by player id, without
 * names or levels. Any of them may be missing.
 */
export const OPCSWinnerIdentify = () => ({
  WinTop1PlayerIdentify: optional.string(1),
  WinTop2PlayerIdentify: optional.string(2),
  LoseTop1PlayerIdentify: optional.string(3),
});
export interface OPCSWinnerIdentify extends ReturnType<typeof OPCSWinnerIdentify> {}

export const OPCSWinnerOnlineCallCs = () => ({
  WinnerIdentify: required.string(1),
  WinnerType: required.int32(2),
  WinnerName: required.string(3),
});
export interface OPCSWinnerOnlineCallCs extends ReturnType<typeof OPCSWinnerOnlineCallCs> {}

/**
 * `WinnerType` is field 4 here and field 2 in `OPCSWinnerOnlineCallCs`, and the name is
 * `PlayerName` instead of `WinnerName`, so passing data from one to the other means mapping field
 * by field.
 */
export const OPCSWinnerOnlineNotifyGs = () => ({
  BattleId: required.int32(1),
  PlayerName: required.string(2),
  ServerName: required.string(3),
  WinnerType: required.int32(4),
  ItemId: optional.int32(5),
});
export interface OPCSWinnerOnlineNotifyGs extends ReturnType<typeof OPCSWinnerOnlineNotifyGs> {}

export const CSRewardCheck = () => ({
  ServerIdentify: required.string(1),
});
export interface CSRewardCheck extends ReturnType<typeof CSRewardCheck> {}

export const CS16PlayerInfo = () => ({
  ServerName: required.string(1),
  PlayerName: required.string(2),
  RoleItemId: required.int32(3),
  PlayerLevel: required.int32(4),
  Index: required.int32(5),
  PlayerIdentify: required.string(6),
  FightValue: required.int32(7),
});
export interface CS16PlayerInfo extends ReturnType<typeof CS16PlayerInfo> {}

export const HPCS16PlayerInfo = () => ({
  Type: required.int32(1),
  BattleId: required.int32(2),
  PlayerIdentify: optional.string(3),
});
export interface HPCS16PlayerInfo extends ReturnType<typeof HPCS16PlayerInfo> {}

/**
 * The 16 in the name is not enforced: `Players` is an ordinary repeated field that can hold fewer
 * entries, more or none, so do not index it on the assumption of sixteen.
 */
export const HPCS16PlayerInfoRet = () => ({
  Players: repeated.message(1, CS16PlayerInfo),
  PlayerIdentify: optional.string(2),
});
export interface HPCS16PlayerInfoRet extends ReturnType<typeof HPCS16PlayerInfoRet> {}

export const HPCSBattleOneKeyFight = () => ({});
export interface HPCSBattleOneKeyFight extends ReturnType<typeof HPCSBattleOneKeyFight> {}

/**
 * The reward is required, so a reply has to carry one, unlike `HPUseCdkRet`, where the same type
 * is optional.
 */
export const HPCSBattleOneKeyFightRet = () => ({
  RewardInfo: required.message(1, Reward_proto.RewardInfo),
});
export interface HPCSBattleOneKeyFightRet extends ReturnType<typeof HPCSBattleOneKeyFightRet> {}
