import { classIfLoaded } from "#declarations/classes.ts";
import { lang } from "#shell/start/lang.ts";
import { NetConst } from "../older/NetConst.ts";
import { done, saying } from "./forms.ts";

const command = saying(done(NetConst.GW_CLIENT_GMCODE, ["orderStr"]));

/** Sends a command of the debug window, and shows a notice when it was executed. */
export const GM = (text: string) => command(text, () => classIfLoaded("TipsViewSystem")?.show(lang(442)));
