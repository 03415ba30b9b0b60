import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { hasPage } from "#engine/node.ts";
import { kickReason } from "#schema/Const_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyClient } from "../MyClient.ts";

const elsewhere = "检测到账号在其他设备上登录，如果不是本人登录，请立即修改密码";
const maintenance = "服务器维护，请重新登录";

const texts: { readonly [reason: number]: string | undefined } = {
  [kickReason.SERVER_SHUTDOWN]: maintenance,
  [kickReason.LOGIN_FORBIDEN]: "账号被冻结,请重新登录",
  [kickReason.KICKED_OUT]: "您被踢下线，请重新登录",
  [kickReason.SERVER_RESTART]: maintenance,
};

/** The server is about to close the connection for good: the client leaves it at that. */
export function stayOut(): void {
  MyClient.inst.autoCnnSign = MyClient.inst.enableError = false;
}

export function kickOut(reason: number): void {
  stayOut();
  FairyGUI.open([WindowType.AlertView, { text: texts[reason] ?? elsewhere, type: 1 }]);
}

/**
 * A server that was started anew may have forgotten the role of somebody who is in the game: nothing that the page shows is
 * true any more, and nothing that he has asked for can be done. So he begins with the login.
 */
export function offerLogin(): void {
  MyClient.inst.reset();
  EventMgr.once(
    `${GameEvent.closeUI}${WindowType.AlertView}`,
    () => hasPage && location.reload(),
    MyClient.inst,
  );
  const text = "服务器已重新启动，原来的角色不在了。\n请重新登录";
  FairyGUI.open([WindowType.AlertView, { text, type: 1 }]);
}
