import { serviceIfLoaded } from "../start/services.ts";

/** A short notice on top of all windows. Without anybody who shows them it is logged. */
export function notice(text: string): void {
  const notices = serviceIfLoaded("NoticeService");
  if (notices) notices.notice(text);
  else console.warn(text);
}
