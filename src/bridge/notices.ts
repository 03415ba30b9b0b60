import { serviceIfLoaded } from "#shell/start/services.ts";
import { log } from "#shell/util/log.ts";

interface Notices {
  notice(text: string): void;
  warn(text: string): void;
}

/** Short words to the player; before the services are there they are only logged. */
export const toast = (text: string) => tell("notice", text);
export const warn = (text: string) => tell("warn", text);

function tell(kind: keyof Notices, text: string): void {
  const notices = serviceIfLoaded("NoticeService");
  if (notices) notices[kind](text);
  else log(text);
}
