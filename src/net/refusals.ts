import { classIfLoaded } from "#declarations/classes.ts";
import { HP_proto } from "#schema/schema.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { error } from "#shell/util/log.ts";

/** The return code of a request that was dropped before it reached the server. */
export const notSent = -1;

/** Tells the player why the server refused a request. */
export function tellRefusal(retCode: number, id: number): void {
  const notices = classIfLoaded("TipsViewSystem");
  if (notices) notices.errorAt(retCode);
  else error(`The server refused the request ${id} with the code ${retCode}`);
  if (id === HP_proto.code.DRAW_C) endDraw();
}

/** Allows the player to draw again. */
function endDraw(): void {
  const recruitment = serviceIfLoaded("RecruitmentService");
  if (recruitment) recruitment.careerWorking = false;
}
