// The championship: a knockout of 32 players, with guessing on its matches.
import { optional, repeated, required } from "./message.ts";
import * as Arena_proto from "./Arena_proto.ts";
import * as Battle_proto from "./Battle_proto.ts";

/** Not used. */
export enum AFUnitState {
  AF_NONE = 1,
  AF_FIGHTING = 2,
  AF_END = 3,
}

/** The stages, rising as the tournament advances: compare them by size. */
export enum FightGroup {
  GROUP_32 = 1,
  GROUP_16 = 2,
  GROUP_8 = 3,
  GROUP_4 = 4,
  GROUP_3 = 5,
  GROUP_2 = 6,
}

export const AFUnit = () => ({
  /** The stage of the tournament at which the match is fought. */
  Group: required.int32(1, FightGroup.GROUP_32),
  LeftIndex: required.int32(2),
  /** Player id of the left side. */
  LeftId: required.int32(3),
  RightIndex: required.int32(4),
  /** Player id of the right side. */
  RightId: required.int32(5),
  LeftName: required.string(6),
  RightName: required.string(7),
  /** Player id of the winner; 0 while the match is not decided. */
  WinId: optional.int32(8),
  /** Id of the match's battle report, asked for with `HPChampionReportData`. */
  reportID: optional.string(9),
});
export interface AFUnit extends ReturnType<typeof AFUnit> {}

export const AFJCUnit = () => ({
  /** Player id of the left side; 0 when the match has no players yet. */
  LeftId: required.int32(1),
  /** Player id of the right side. */
  RightId: required.int32(2),
  LeftName: required.string(3),
  RightName: required.string(4),
  LeftLevel: required.int32(5),
  RightLevel: required.int32(6),
  /** Fight power of the left side. */
  LeftFightValue: required.int64(7),
  /** Fight power of the right side. */
  RightFightValue: required.int64(8),
  /** Head of the left player. */
  Lefthead: required.int32(9),
  /** Head of the right player. */
  Righthead: required.int32(10),
  /** Head frame of the left player. */
  Leftpicfram: required.int32(11),
  /** Head frame of the right player. */
  Rightpicfram: required.int32(12),
  /**
   * The left lineup, one entry per slot in slot order; the seventh entry is the weapon slot; `cardId` 0 is an
   * empty slot.
   */
  LeftcardInfo: repeated.message(13, Arena_proto.HPGetArenaCardDataRet_ArenaCardInfo),
  /** The right lineup, in the same form. */
  RightcardInfo: repeated.message(14, Arena_proto.HPGetArenaCardDataRet_ArenaCardInfo),
  /** The player's guess on this match: 0 none yet, 1 the left side, 2 the right side. */
  Type: required.int32(15),
  Score: required.int32(16),
  isGetReward: optional.bool(17),
  guessId: required.int32(18),
  /** Player id of the winner; 0 while the match is not decided. */
  WinId: optional.int32(19),
  /** Id of the match's battle report. */
  reportID: optional.string(20),
});
export interface AFJCUnit extends ReturnType<typeof AFJCUnit> {}

export const AFRECORDUnit = () => ({
  /**
   * Keys the table `pvpChampionGambleReward`, whose `win` and `lose` columns give the reward of a right and
   * of a wrong guess; also the id of the reward claim.
   */
  guessId: required.int32(1),
  LeftId: required.int32(2),
  RightId: required.int32(3),
  LeftName: required.string(4),
  RightName: required.string(5),
  WinId: required.int32(6),
  /** Whether the guess was right. */
  isJCWin: required.bool(7),
  /** Whether its reward has been claimed. */
  isGetReward: required.bool(8),
});
export interface AFRECORDUnit extends ReturnType<typeof AFRECORDUnit> {}

export const AFRank = () => ({
  PlayerId: required.int32(1),
  Level: required.int32(2),
  Name: required.string(3),
  /**
   * Final place: 1, 2, 3, 4, 8, 16 or 32; several entries share the places 8, 16 and 32. Keys the table
   * `pvpChampionLocalReward`.
   */
  Rank: required.int32(4),
  FightValue: required.int64(5),
  head: required.int32(6),
  /** Head frame. */
  picfram: required.int32(7),
});
export interface AFRank extends ReturnType<typeof AFRank> {}

export const HPChampionData = () => ({
  /** The asking player's own id. */
  PlayerId: required.int32(1),
});
export interface HPChampionData extends ReturnType<typeof HPChampionData> {}

export const HPChampionDataSysnc = () => ({
  /** 0: the player has no place in this tournament; otherwise `myFightUnit` is the player's own match. */
  isFight: required.int32(1),
  /** The player's own current match. */
  myFightUnit: optional.message(2, AFJCUnit),
  /** The match open for guessing; none when its `LeftId` is 0. */
  myJingCaiUnit: required.message(3, AFJCUnit),
  /** The stage the tournament has reached. */
  Group: required.int32(4, FightGroup.GROUP_32),
  /**
   * The bracket by slot, for the groups g = 0 to 3: 4g to 4g+3 the first stage, 16+2g and 17+2g the second,
   * 24+g the third; then 28 and 29, and the final in 31. Empty before the draw.
   */
  Round32: repeated.message(5, AFUnit),
  /** The final places; empty until there are any. */
  rankList: repeated.message(6, AFRank),
});
export interface HPChampionDataSysnc extends ReturnType<typeof HPChampionDataSysnc> {}

export const HPChampionMYJCData = () => ({
  /** The asking player's own id. */
  PlayerId: required.int32(1),
});
export interface HPChampionMYJCData extends ReturnType<typeof HPChampionMYJCData> {}

export const HPChampionMYJCDataRet = () => ({
  /** The player's guesses. */
  recordData: repeated.message(1, AFRECORDUnit),
});
export interface HPChampionMYJCDataRet extends ReturnType<typeof HPChampionMYJCDataRet> {}

export const HPChampionReportData = () => ({
  /** A `reportID` of an `AFUnit` or `AFJCUnit`. */
  reportID: required.string(1),
});
export interface HPChampionReportData extends ReturnType<typeof HPChampionReportData> {}

export const HPChampionReportDataRet = () => ({
  /** The match report; its `infos` is the JSON battle report. */
  battleInfo: required.message(1, Battle_proto.BattleInfoNew),
});
export interface HPChampionReportDataRet extends ReturnType<typeof HPChampionReportDataRet> {}

export const HPChampionJCTeam = () => ({
  /** `LeftId` of the guessed match. */
  LeftId: required.int32(1),
  /** `RightId` of the guessed match. */
  RightId: required.int32(2),
  /** The side guessed: 1 left, 2 right. */
  Type: required.int32(3),
  /** Always sent as 0. */
  Score: required.int32(4),
});
export interface HPChampionJCTeam extends ReturnType<typeof HPChampionJCTeam> {}

export const HPChampionJCTeamRet = () => ({
  /** The guess recorded, as in `HPChampionJCTeam`. */
  Type: required.int32(1),
  Score: required.int32(2),
});
export interface HPChampionJCTeamRet extends ReturnType<typeof HPChampionJCTeamRet> {}

export const HPChampionISCanGetData = () => ({
  /** The asking player's own id. */
  PlayerId: required.int32(1),
  /** 1 when the championship screen opens, 0 when it is hidden. */
  type: required.int32(2),
});
export interface HPChampionISCanGetData extends ReturnType<typeof HPChampionISCanGetData> {}

export const HPChampionGetGuessReward = () => ({
  /** The `guessId` of the guess whose reward is claimed. */
  guessId: required.int32(1),
});
export interface HPChampionGetGuessReward extends ReturnType<typeof HPChampionGetGuessReward> {}

export const HPChampionGetGuessRewardRet = () => ({
  guessId: required.int32(1),
});
export interface HPChampionGetGuessRewardRet extends ReturnType<typeof HPChampionGetGuessRewardRet> {}

export const HpChampionNotifyFormation = () => ({
  /** End of the lineup phase, when guessing opens; server time in milliseconds. */
  formationEndTime: optional.int64(1),
});
export interface HpChampionNotifyFormation extends ReturnType<typeof HpChampionNotifyFormation> {}

export const HpChampionNotifyGuess = () => ({
  /** End of guessing on the current match; server time in milliseconds. */
  guessEndTime: optional.int64(1),
});
export interface HpChampionNotifyGuess extends ReturnType<typeof HpChampionNotifyGuess> {}
