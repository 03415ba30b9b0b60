import { settings } from "#declarations/settings.ts";
import { type Fields, http } from "#engine/http.ts";
import { log } from "#shell/util/log.ts";

/** An answer of the operator. Code 0 means success, −1 that there was no answer. */
export interface Reply<Data = any> {
  code: number;
  msg: string;
  data?: Data;
}

const noReply: Reply = { code: -1, msg: "" };

/** The error for a request that the operator has refused, with its code. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message = `The operator refused with the code ${code}`,
  ) {
    super(message);
  }
}

/** Calls an operation of the operator's game API. */
export function ask<Data = any>(method: string, fields: Fields): Promise<Reply<Data>> {
  return post(settings.operatorHost, `/game/api/ApiZarvoFunction.php?method=${method}`, fields);
}

/** Adds an entry to the operator's event log. */
export function report(fields: Fields): Promise<Reply> {
  return post(settings.logHost, "/zarvo/getlog/getGameLog.php", fields);
}

/** In a build without an operator, nothing is sent. */
async function post(host: string, path: string, fields: Fields): Promise<Reply> {
  if (!host) return noReply;
  try {
    const { code, msg, data } = JSON.parse(await http.post(host + path, formBody(fields)));
    return { code, msg, data };
  } catch (reason) {
    log(`The operator did not answer "${path}":`, reason);
    return noReply;
  }
}

/** The fields as "key=value", sorted by these texts. Missing values are sent as empty texts. */
export function formBody(fields: Fields): string {
  const texts = Object.entries(fields).map(([key, value]) => `${key}=${value ?? ""}`);
  const pairs = texts.toSorted().map((text) => {
    const end = text.indexOf("=");
    return [text.slice(0, end), text.slice(end + 1)];
  });
  return new URLSearchParams(pairs).toString();
}
