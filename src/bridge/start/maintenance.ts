/*
 * Decides whether a server is closed to the player and, if so, tells him: either the opening time
 * in a notice, or a general notice together with the announcements window.
 */
import { WindowType } from "#declarations/WindowType.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { notice } from "#shell/windows/notice.ts";
import { type ServerEntry, ServerStatus } from "../operator/servers.ts";

/** Whether a server is under maintenance. If so, the player gets a notice. Testers can enter all servers. */
export function isUnderMaintenance(server: ServerEntry | undefined): boolean {
  if (server?.status !== ServerStatus.maintenance || MyConfig.isWhiteList) return false;
  // The time is in seconds, dates need milliseconds. A missing time gives NaN, which fails the
  // comparison and leads to the general notice.
  const opening = Number(server.time) * 1000;
  if (opening > Date.now()) {
    notice(openingText(new Date(opening)));
  } else {
    notice("服务器正在维护中...");
    FairyGUI.open(WindowType.GameNoticeView);
  }
  return true;
}

export function openingText(date: Date): string {
  const [month, day, hour] = [date.getMonth() + 1, date.getDate(), date.getHours()];
  // Minute 0 is falsy and becomes "00"; 9:05 gives 9点5分.
  return `当前服务器将在${month}月${day}号 ${hour}点${date.getMinutes() || "00"}分开启`;
}
