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

/** Called when the server is about to close the connection for good: the client will not reconnect. */
export function stayOut(): void {
  MyClient.inst.autoCnnSign = MyClient.inst.enableError = false;
}

export function kickOut(reason: number): void {
  stayOut();
  FairyGUI.open([WindowType.AlertView, { text: texts[reason] ?? elsewhere, type: 1 }]);
}

/**
 * After a restart, the server may not know the player's role any more. Then nothing on the page is valid and no
 * request can succeed, so the player has to log in again.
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
