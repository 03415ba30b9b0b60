import { findClass } from "#declarations/classes.ts";
import { HP_proto } from "#schema/schema.ts";
import { error } from "#shell/util/log.ts";

interface Notices {
  show(text: string): void;
  errorAt(code: number): void;
}

/** The return code of a request that was given up before the server heard of it. */
export const notSent = -1;

/** What the connection asks of the screens and services above it, by name and at the moment of use. */
export const above = {
  notice(text: string): void {
    notices()?.show(text);
  },

  /** Tells the player why the server refused a request. */
  refusal(retCode: number, id: number): void {
    const shown = notices();
    if (shown) shown.errorAt(retCode);
    else error(`The server refused the request ${id} with the code ${retCode}`);
    if (id === HP_proto.code.DRAW_C) endDraw();
  },
};

/** Lets the player draw again. */
function endDraw(): void {
  const type = findClass("RecruitmentService") as { instance?: { careerWorking: boolean } } | undefined;
  if (type?.instance) type.instance.careerWorking = false;
}

const notices = () => findClass("TipsViewSystem") as unknown as Notices | undefined;
