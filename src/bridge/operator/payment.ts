/*
 * Creates an order with the operator, then hands its ids and the role's data to the phone app as
 * one joined text. Any code other than 0 ends in a message to the player, so the app is called
 * only for an accepted order. The app's payment result is only logged here.
 */
import { native } from "#engine/device.ts";
import { log } from "#shell/util/log.ts";
import { account, getPlayInfo } from "./account.ts";
import { alert } from "./page.ts";
import { nativeText, type RoleRecord } from "./reports.ts";
import { ask } from "./requests.ts";

interface Order {
  cpOrderId: string;
  goods_id: string;
}

/**
 * Orders goods from the operator and lets the phone app collect the money. The game server delivers the goods later.
 */
export async function pay(record: RoleRecord): Promise<void> {
  const { code, data } = await ask<Order>("addOrder", {
    amount: record.amount,
    cpOrderId: record.cpOrderId,
    productId: record.productId,
    token: getPlayInfo().token,
    serverId: record.serverId,
    roleId: record.roleId,
    roleName: record.roleName,
    roleLevel: record.roleLevel,
    vipLevel: record.vipLevel,
    productName: record.productName,
    rflogintime: record.roleCreateTime,
    did: account.deviceId,
  });
  if (code === -1) return alert("网络错误，请稍后重试！");
  if (code !== 0) return alert(`后台错误:${code}，请联系客服！`);
  native.on("zarvo_payResult", (text) => log("zarvo_payResult", text));
  // An accepted order may come without data. The record's own order id and product id then take
  // its place.
  const order = data ?? { cpOrderId: record.cpOrderId, goods_id: record.productId };
  // The values carry no names, so their order is what gives them meaning.
  const fields = [
    record.roleId,
    record.roleName,
    record.roleLevel,
    record.serverId,
    order.cpOrderId,
    record.amount,
    order.goods_id,
    record.productName,
    record.productDesc,
    "1",
    record.serverName,
    record.vipLevel,
    record.diamond,
    record.guildName,
    record.roleCreateTime,
  ];
  native.call("zarvo_pay", nativeText(fields));
}
