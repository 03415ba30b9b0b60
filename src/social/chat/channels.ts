import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { log } from "#shell/util/log.ts";
import { isBlank } from "#shell/util/texts.ts";
import { readableByOthers } from "../typedText.ts";
import { ChatService } from "./ChatService.ts";

/** The tabs of the chat: what unlocks them, and how messages are sent there. */

export enum Tab {
  all,
  world,
  cross,
  union,
  private,
}

/** The modules that unlock the tabs, and the one that unlocks writing. */
export const modules: Partial<Record<Tab, number>> = { [Tab.union]: 234, [Tab.private]: 235 };
const speaking = 230;

export const choosePartner = "先选一位好友";

export const say: Readonly<Record<Tab, (text: string, partner: number) => void>> = {
  [Tab.all]() {},
  [Tab.world]: (text) => net.sendWorldChat(text, 0),
  [Tab.cross]: (text) => net.sendCrossChat(text),
  [Tab.union]: (text) => net.sendUnionChat(text, 0),
  [Tab.private]: (text, partner) => ChatService.ins.sendPersonMessage(text, 0, partner),
};

/** Says in words for the player why a message can't be sent. Undefined if it can. */
export function faultOf(text: string, tab: Tab, partner: number): string | undefined {
  if (!OpenService.instance.checkOpen(speaking)) return lang(20307);
  if (isBlank(text)) return lang(248);
  if (tab === Tab.union && !MyData.user.unionID) return lang(249);
  return tab === Tab.private && !partner ? choosePartner : undefined;
}

/** Returns a text in the form that others may read. Undefined if it could not be checked. */
export async function acceptable(text: string): Promise<string | undefined> {
  try {
    return (await readableByOthers(text)) ?? "***";
  } catch (reason) {
    log("The line could not be checked:", reason);
    return undefined;
  }
}

/** Whether a tab is unlocked. If not, the player sees the reason. */
export function mayEnter(tab: Tab): boolean {
  if (!OpenService.instance.checkOpen(modules[tab] ?? 0, true)) return false;
  if (tab !== Tab.union || MyData.user.unionID) return true;
  TipsViewSystem.show(lang(544));
  return false;
}
