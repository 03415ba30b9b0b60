import { getPlayInfo } from "./account.ts";
import { ask } from "./requests.ts";

/** Sends a suggestion (1) or an error report (2). The answer contains a message if that has failed. */
export async function feedback(
  sid: number,
  sname: string,
  role_id: number,
  role_name: string,
  type: number,
  content: string,
  phone: string,
): Promise<{ msg?: string }> {
  const { token } = getPlayInfo();
  const fields = { token, sid, sname, role_id, role_name, type, content, phone };
  const { code, msg } = await ask("feedback", fields);
  return code === 0 ? {} : { msg };
}

/** The text that is shown in the empty feedback box. */
export async function feedbackTip(): Promise<{ data?: { content?: string } }> {
  const { data } = await ask("feedbackTip", { token: getPlayInfo().token });
  return { data };
}

/** Redeems a gift code. The answer contains a message if that has failed. */
export async function cdKey(code: string, role_id: number, server_id: number): Promise<{ msg?: string }> {
  const reply = await ask("verifyCdKey", { code, token: getPlayInfo().token, role_id, server_id });
  return reply.code === 2000 ? {} : { msg: reply.msg };
}
