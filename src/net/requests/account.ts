import { classIfLoaded } from "#declarations/classes.ts";
import { runtime, system } from "#engine/device.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The name under which the game server knows the account. */
export function accountName(): string {
  const name = `${MyData.platformID}_${MyData.serverID}_${MyData.session}`;
  if (runtime() !== "qqgame") return name;
  MyData.cid = 2;
  return name + (system() === "iOS" ? "iOS" : "Android");
}

/** Whether the player uses an operator's phone app or web channel. */
export const hasOperator = () => runtime() === "native" || MyData.webType === "uc";

/** The token with which the operator confirms the account. */
export function token(): string {
  const operator = classIfLoaded("platform");
  if (runtime() === "qqgame") return operator?.loginData?.token ?? "";
  return (hasOperator() && operator?.getPlayInfo().token) || "";
}
