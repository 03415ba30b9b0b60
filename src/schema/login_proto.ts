// Login.
import { optional, required } from "./message.ts";

export const HPLogin = () => ({
  /**
   * The account text: the platform number, the server id and the channel's user id joined by "_"; in the QQ
   * mini-game runtime "iOS" or "Android" follows the user id directly. When the page's address carries the
   * parameter `isTest`, the bare user id.
   */
  Puid: required.string(1),
  /** The client sends the empty string. */
  DeviceId: required.string(2, "0"),
  /** The client sends "pc". */
  Platform: required.string(3, "0"),
  /** The client sends the empty string, which is written. */
  Version: optional.string(4, "0.0.1"),
  /**
   * The channel's login token: in the QQ mini-game runtime the token of the platform's login data, in the
   * phone app and in a browser page whose web type is "uc" the token of the bridge's play info; the empty
   * string everywhere else and with `isTest`. Always written.
   */
  Token: optional.string(5),
  /** The chosen server's id. */
  ServerID: required.int32(6),
  /**
   * The player's province: in the QQ mini-game runtime the id of the `province` table row whose name equals
   * the province of the platform's user info, else 0. Always written.
   */
  site: optional.int32(7),
  /** 2 in the phone app, for web type "uc" and in the QQ mini-game runtime, else 0. Always written. */
  cid: optional.int32(8),
  /**
   * From the bridge's play info after the login of the phone app or of web type "uc", else 0. Always written.
   */
  pid: optional.int32(9),
  /** As `pid`. Always written. */
  pkId: optional.int32(10),
});
export interface HPLogin extends ReturnType<typeof HPLogin> {}

export const HPLoginRet = () => ({
  /** The player's id; the client stores it as its own player id. */
  PlayerId: required.int32(1),
  /** 0 or absent: the account has no role yet on this server. */
  RoleItemId: optional.int32(2),
  /** Server time of the login, in seconds; the client stores nothing of it. */
  TimeStamp: required.int32(3),
  Status: optional.int32(4),
  Area: optional.string(5),
  CheckInDay: optional.int32(6),
  CheckInStatus: optional.bool(7),
  resetMonthCard: optional.int32(8),
  resetYearCard: optional.int32(9),
  authorization: required.bool(10),
});
export interface HPLoginRet extends ReturnType<typeof HPLoginRet> {}
