import { classIfLoaded } from "#declarations/classes.ts";
import { runtime, system } from "#engine/device.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The account as the game server knows it. */
export function accountName(): string {
  const name = `${MyData.platformID}_${MyData.serverID}_${MyData.session}`;
  if (runtime() !== "qqgame") return name;
  MyData.cid = 2;
  return name + (system() === "iOS" ? "iOS" : "Android");
}

/** Whether the player has come through the phone app or the web channel of an operator. */
export const hasOperator = () => runtime() === "native" || MyData.webType === "uc";

/** What the operator vouches for the account with. */
export function token(): string {
  const operator = classIfLoaded("platform");
  if (runtime() === "qqgame") return operator?.loginData?.token ?? "";
  return (hasOperator() && operator?.getPlayInfo().token) || "";
}
