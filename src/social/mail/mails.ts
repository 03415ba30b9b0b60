import { ConfigType } from "#declarations/ConfigType.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import type { MailInfo } from "#schema/Mail_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Functions for the text and the gifts of a mail. */

const templateOf = ({ MailId }: MailInfo) =>
  MailId ? JsonTableMgr.getByKey(ConfigType.MailIdConfig, MailId) : undefined;

export const titleOf = (mail: MailInfo): string => mail.Title || templateOf(mail)?.name || "城里来信";

export const goodsOf = ({ Content }: MailInfo): ShowItem[] => readDropText(Content);

/** Whether the mail has gifts that the player has not taken. */
export const waits = ({ Content, readed }: MailInfo): boolean => Boolean(Content) && !readed;

/** Which picture the mail has: for gifts, for gifts that were taken, or for a plain text. */
export function stateOf(mail: MailInfo): "waiting" | "received" | "plain" {
  if (!mail.Content) return "plain";
  return mail.readed ? "received" : "waiting";
}

/** Whether the player can still read the mail or take something from it. */
export const isNew = ({ readed, isRead }: MailInfo): boolean => !readed || !isRead;

/** Whether the mail can be deleted together with those that are read. */
export const isDone = (mail: MailInfo): boolean => Boolean(mail.isRead) && !waits(mail);

// The text

type Values = (name: string, params: readonly string[]) => readonly string[];

/** Mails about the arena don't contain the player's own name. */
const ofOpponent: Values = (_name, params) => params;

/** The templates whose values are not the player's name followed by those of the mail. */
const valuesOf: { readonly [template: number]: Values } = {
  10: ofOpponent,
  11: ofOpponent,
  12: ofOpponent,
  35: ofOpponent,
  39: (name, [grade]) => [
    name,
    JsonTableMgr.getByKey(ConfigType.guildGradingIntegral, Number(grade))?.name ?? "",
  ],
  110: (name, numbers) => [name, numbers.join("")],
  111: (name, numbers) => [name, numbers.join()],
};

/** Returns the mail's own text, or the text of its template with the values. */
export function textOf(mail: MailInfo): string {
  if (mail.text) return mail.text;
  const values = valuesOf[mail.MailId]?.(MyData.user.nickname, mail.Params) ?? [
    MyData.user.nickname,
    ...mail.Params,
  ];
  const content = templateOf(mail)?.content ?? "";
  return content.replace(/\{(\d+)\}/g, (place, index) => {
    const value = values[Number(index)];
    return value === undefined ? place : escapeMarkup(value);
  });
}
