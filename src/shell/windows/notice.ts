import { serviceIfLoaded } from "../start/services.ts";
import { log } from "../util/log.ts";

/** A short notice above all windows. Until the game can show it, it is only logged. */
export const notice = (text: string) => tell("notice", text);
export const warn = (text: string) => tell("warn", text);

function tell(kind: "notice" | "warn", text: string): void {
  const notices = serviceIfLoaded("NoticeService");
  if (notices) notices[kind](text);
  else log(text);
}
