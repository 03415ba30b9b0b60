import { settings } from "#declarations/settings.ts";
import { http } from "#engine/http.ts";
import { MyData } from "#shell/start/MyData.ts";
import { log } from "#shell/util/log.ts";

/** The port of the recharge tool, by the port of its game server. */
const ports: Readonly<Record<number, number>> = { 19701: 9801, 19706: 9806 };
const usualPort = 9800;

/** Whether the settings name a user for the recharge tool. */
export const canRecharge = () => settings.rechargeUser !== "";

/** Simulates a purchase with the game server's recharge tool. The goods arrive as after a real payment. */
export async function simulateRecharge(goods: number): Promise<void> {
  const host = MyData.serverDomain || globalThis.location?.hostname;
  const port = ports[MyData.serverPort] ?? usualPort;
  const order = 1_000_000 + Math.floor(Math.random() * 100_000_000);
  const params = `playerid:${MyData.user.id};rechargeNum:1;platform:GM;goodsId:${goods};orderSerial:GMTools_${order}`;
  const user = encodeURIComponent(settings.rechargeUser);
  try {
    await http.get(`http://${host}:${port}/recharge?user=${user}&params=${params}`);
  } catch (reason) {
    log("The recharge tool did not answer:", reason);
  }
}
