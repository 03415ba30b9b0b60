import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { SdkStep } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { native, runtime } from "#engine/device.ts";
import { frames } from "#engine/frames.ts";
import { hasPage } from "#engine/node.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { notice } from "#shell/windows/notice.ts";
import type { Window } from "#shell/windows/Window.ts";
import { decoded } from "./operator/account.ts";
import { platform } from "./platform.ts";

type Values = Record<string, unknown>;

/** A date in the device's time zone, by a pattern such as "yyyy-MM-dd". */
const dateText = (pattern: string, seconds: number) => DateUtils.dateFormat(pattern, seconds, false, 1);

/**
 * Sends reports to the operator: how far the player has come, his chat messages, and what he looks at in the shops.
 */
export class SdkUtils {
  /** The server named in reports of steps. */
  static chooseServerId: number | string = 0;
  /** The last purchase window that was opened, and the number of its tab. */
  private static _payView = "";
  private static _payIdx = 1;
  /** The time of the last report from the tutorial, on the engine's clock. */
  private static _preTime = 0;

  /** Reloads the page when the account is changed in the phone app. */
  static init(): void {
    native.on("zarvo_changeAccount", () => hasPage && location.reload());
    native.on("sendToChangeAccount", () => native.call("sendToNativeLogin", "1"));
  }

  static addEvent(): void {
    EventMgr.addEventListener(GameEvent.openUI, this.openView, this);
    EventMgr.addEventListener(GameEvent.VIEW_TAB_UPDATE, this.tabChange, this);
  }

  static openView({ params: { className } }: Event<Window>): void {
    const row = JsonTableMgr.getByKey(ConfigType.payment, className);
    if (!row) return;
    this._payView = className;
    this.userSelect(row.mainType, 0);
  }

  static tabChange({ params: { idx, className } }: Event<{ idx: number; className: string }>): void {
    if (className === WindowType.ShopMainView) EventMgr.dispatch("shopmainviewUpdate", idx);
    const row = JsonTableMgr.getByKey(ConfigType.payment, className);
    if (!row?.subTypes.includes(idx)) return;
    this._payIdx = idx + 1;
    this.userSelect(row.mainType, idx + 1);
  }

  // Steps

  /** The operator counts these steps only in apps. */
  private static get counted(): boolean {
    return runtime() === "native" || runtime() === "qqgame";
  }

  private static get useTime(): number {
    return Math.round((frames.now - this._preTime) / 1000);
  }

  static submitData(step: SdkStep, roleName = ""): void {
    if (!this.counted) return;
    const { user } = MyData;
    const role = user && {
      ...this.role(),
      roleName: roleName || user.nickname,
      guildName: user.unionName,
      guildID: user.unionID,
    };
    const place = { ...this.place(), serverId: this.chooseServerId, usetime: this.useTime };
    void platform.submitData(step, this.formatInfo({ ...role, ...place }));
  }

  /** Reports that a step of the tutorial was reached. */
  static noviceData(step: number): void {
    const record = this.guideRecord(step);
    if (this.counted) void platform.noviceData(step, record);
  }

  static guideSkipData(step: number): void {
    const record = this.guideRecord(step);
    if (this.counted) void platform.guideSkipData(step, record);
  }

  private static guideRecord(step: number): Values {
    const record = { ...this.role(), ...this.place() };
    const row = JsonTableMgr.getByKey(ConfigType.newguide, step);
    if (!row) return record;
    const { serverTime } = MyData;
    const guide = {
      guide_id: step,
      guide_name: row.extra_des,
      use_time: this.useTime,
      mtime: serverTime,
      mdate: dateText("yyyy-MM-dd", serverTime),
      mhour: dateText("hh", serverTime),
    };
    this._preTime = frames.now;
    return this.formatInfo({ ...record, ...guide });
  }

  // Chat and purchases

  static submitChat(channel: number, text: string): void {
    const record = { ...this.role(), ...this.place(), content: decoded(text) };
    void platform.submitChat(channel, this.formatInfo(record));
  }

  /** Reports that the player has opened a purchase window, chosen a tab in it, or started a payment. */
  static userSelect(type1: number, type2: number, payId = "0"): void {
    const { roleId, roleName } = this.role();
    const { serverId, serverName, uid } = this.place();
    void platform.userSelect(
      this.formatInfo({ roleId, roleName, serverId, serverName, uid, type1, type2, payId }),
    );
  }

  static pay(
    productId: string,
    cpOrderId: string,
    amount: number,
    productName: string,
    productDesc: string,
  ): void {
    const { roleId, roleLevel, roleName, vipLevel, diamond, roleCreateTime } = this.role();
    const { serverId, serverName } = this.place();
    void platform.pay({
      amount,
      cpOrderId,
      exchange: 10,
      productId,
      productName,
      productDesc,
      roleId,
      roleName,
      roleLevel,
      timestamp: 1000 * MyData.serverTime,
      vipLevel,
      uid: MyData.session,
      serverId,
      serverName,
      roleCreateTime,
      diamond,
      guildName: String(MyData.user?.unionName ?? ""),
    });
    const row = JsonTableMgr.getByKey(ConfigType.payment, this._payView);
    if (row) this.userSelect(row.mainType, this._payIdx, productId);
  }

  // Records

  /** The player's data for all reports, once there is a player. */
  private static role(): Values {
    const { user } = MyData;
    if (!user) return {};
    return {
      diamond: String(user.diamond),
      power: user.battlePower,
      roleCreateTime: user.genTime,
      roleCreateTimeStr: user.genTime ? dateText("yyyy-MM-dd", user.genTime) : "",
      roleId: user.id,
      roleLevel: user.level,
      roleName: user.nickname,
      vipLevel: user.vip,
    };
  }

  private static place(): Values {
    return {
      roleChangeTime: MyData.serverTime,
      roleSex: 1,
      serverId: MyData.user?.serverID2 || MyData.serverID,
      serverName: MyData.serverName,
      uid: platform.getPlayInfo().uid,
    };
  }

  /** Replaces missing values by empty texts. */
  static formatInfo(record: Values): Values {
    return Object.fromEntries(Object.entries(record).map(([name, value]) => [name, value ?? ""]));
  }

  // Support

  static feedback(
    type: number,
    content: string,
    phone: string,
    callback: (result: { msg?: string }) => void,
    owner?: unknown,
  ): void {
    const { id, nickname } = MyData.user;
    const { serverID, serverName } = MyData;
    void platform
      .feedback(serverID, serverName, id, nickname, type, content, phone)
      .then((result) => callback.call(owner, result));
  }

  static feedbackTip(callback: (result: { data?: { content?: string } }) => void, owner?: unknown): void {
    void platform.feedbackTip().then((result) => callback.call(owner, result));
  }

  /** Redeems a gift code with the operator. */
  static async cdKey(code: string): Promise<void> {
    const { msg } = await platform.cdKey(code, MyData.user.id, MyData.serverID);
    if (msg) notice(msg);
  }

  static share(): void {
    platform.share();
  }
}

register("SdkUtils", SdkUtils);
declare module "#declarations/classes.ts" {
  interface Classes {
    SdkUtils: typeof SdkUtils;
  }
}
