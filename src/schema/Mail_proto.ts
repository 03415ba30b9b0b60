// Mail.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

export enum MailType {
  Normal = 1,
  Reward = 2,
  Battle = 3,
  ARENA = 4,
  ARENA_ALL = 5,
}

export const MailInfo = () => ({
  /** The mail's id, by which every request on it names it. */
  Id: required.int32(1),
  /** `ARENA_ALL` (5) marks an arena record mail (with `MailClassify` 1). */
  Type: required.int32(2, MailType.Normal),
  /** The title shown when `MailId` is 0. */
  Title: required.string(3),
  /**
   * The mail's template: keys the table `MailIdConfig`, whose `name` is the title shown and whose `content`
   * is the text, with the placeholders "{0}", "{1}", … filled in; 0 for a mail without template, shown with
   * its own `Title` and `text`.
   */
  MailId: required.int32(4),
  /** Not shown: the attachments shown come from `Content`. */
  Item: repeated.message(5, Reward_proto.RewardItem),
  /**
   * The attachments as a drop string: entries joined by ",", each the kind, the id and the count joined by
   * "_"; empty for a mail without attachments.
   */
  Content: optional.string(6),
  /**
   * When the mail was sent: server time in seconds. System mails are listed newest first; the list shows the
   * time passed since it, and the detail window the whole days left until 1,296,000 seconds (15 days) after
   * it.
   */
  CreateTime: optional.int32(7),
  /**
   * Values for the template of `MailId`; which entry fills which placeholder depends on the template (most
   * templates take the player's own name first and then the first entries). The arena record mails (`MailId`
   * 10, 11, 12 and 35) carry the opponent by position: entry 1 the name, 2 the points won or lost, 3 the
   * player id, 4 the level, 6 the head, 7 the head frame.
   */
  Params: repeated.string(8),
  /**
   * The tab: 1 for system mails (and, with `Type` 5, arena record mails); any other value for notice mails.
   */
  MailClassify: optional.int32(9),
  /** For a mail with attachments: 0 while they are unclaimed, 1 once claimed. */
  readed: optional.int32(10),
  /** The mail's own text; when not empty it is shown as the body in place of the template's text. */
  text: optional.string(11),
  /** 0 until the mail has been opened, then 1. */
  isRead: optional.int32(12),
});
export interface MailInfo extends ReturnType<typeof MailInfo> {}

export const OPMailInfo = () => ({
  /** Always sent as 0. */
  Version: required.int32(1),
});
export interface OPMailInfo extends ReturnType<typeof OPMailInfo> {}

export const OPMailInfoRet = () => ({
  /** All of the player's mails. */
  Mails: repeated.message(1, MailInfo),
  Version: required.int32(2),
});
export interface OPMailInfoRet extends ReturnType<typeof OPMailInfoRet> {}

export const OPMailGet = () => ({
  /** The mail, or 0 for an action on a whole tab. */
  Id: required.int32(1),
  /**
   * The action: 0 claims the attachments of mail `Id`; 2 claims those of every mail of the tab; 1 is the
   * delete action of the tab.
   */
  Type: optional.int32(2),
  /** The mail's `MailClassify`, or the tab of a tab-wide action: 1 the system tab, 2 the notice tab. */
  MailClassify: optional.int32(3),
});
export interface OPMailGet extends ReturnType<typeof OPMailGet> {}

export const OPMailGetRet = () => ({
  Id: required.int32(1),
  Type: optional.int32(2),
  MailClassify: optional.int32(3),
  readId: repeated.int32(4),
});
export interface OPMailGetRet extends ReturnType<typeof OPMailGetRet> {}

export const TbPlayerInfo = () => ({
  PlayId: required.int32(1),
  Name: required.string(2),
  KillCount: required.int32(3),
  Record: required.int32(4),
});
export interface TbPlayerInfo extends ReturnType<typeof TbPlayerInfo> {}

export const TbPlayerVSInfo = () => ({
  LeftPlayer: optional.message(1, TbPlayerInfo),
  RightPlayer: optional.message(2, TbPlayerInfo),
});
export interface TbPlayerVSInfo extends ReturnType<typeof TbPlayerVSInfo> {}

export const TeamRoundInfo = () => ({
  RoundId: required.int32(1),
  IsWin: required.bool(2),
  LeftTeamName: required.string(3),
  RightTeamName: required.string(4),
  VsInfo: repeated.message(5, TbPlayerVSInfo),
});
export interface TeamRoundInfo extends ReturnType<typeof TeamRoundInfo> {}

export const OPMailViewTeam = () => ({
  TeamId: required.string(1),
});
export interface OPMailViewTeam extends ReturnType<typeof OPMailViewTeam> {}

export const OPMailViewTeamRet = () => ({
  Version: required.int32(1),
  Rounds: repeated.message(2, TeamRoundInfo),
});
export interface OPMailViewTeamRet extends ReturnType<typeof OPMailViewTeamRet> {}

export const MEMailViewBattle = () => ({
  BattleId: required.int32(1),
});
export interface MEMailViewBattle extends ReturnType<typeof MEMailViewBattle> {}

export const MEMailViewBattleRet = () => ({
  BattleInfo: required.message(1, Battle_proto.BattleInfo),
});
export interface MEMailViewBattleRet extends ReturnType<typeof MEMailViewBattleRet> {}

export const OPMailDel = () => ({
  /** The `Id` of the mail to delete. */
  MailId: required.int32(1),
});
export interface OPMailDel extends ReturnType<typeof OPMailDel> {}

export const OPMailDelRet = () => ({
  Success: required.bool(1),
});
export interface OPMailDelRet extends ReturnType<typeof OPMailDelRet> {}

export const OPMailRead = () => ({
  /** The `Id` of the mail opened. */
  MailId: required.int32(1),
});
export interface OPMailRead extends ReturnType<typeof OPMailRead> {}

export const OPMailReadRet = () => ({
  Success: required.int32(1),
});
export interface OPMailReadRet extends ReturnType<typeof OPMailReadRet> {}
