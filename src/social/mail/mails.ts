import { ConfigType } from "#declarations/ConfigType.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import type { MailInfo } from "#schema/Mail_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** What a mail says and brings. */

const templateOf = ({ MailId }: MailInfo) =>
  MailId ? JsonTableMgr.getByKey(ConfigType.MailIdConfig, MailId) : undefined;

export const titleOf = (mail: MailInfo): string => mail.Title || templateOf(mail)?.name || "城里来信";

export const goodsOf = ({ Content }: MailInfo): ShowItem[] => readDropText(Content);

/** Whether the mail has goods that the player may still take. */
export const waits = ({ Content, readed }: MailInfo): boolean => Boolean(Content) && !readed;

/** What the mail looks like: a present, a present that was taken, or a plain letter. */
export function stateOf(mail: MailInfo): "waiting" | "received" | "plain" {
  if (!mail.Content) return "plain";
  return mail.readed ? "received" : "waiting";
}

/** Whether there is still something to read or to take. */
export const isNew = ({ readed, isRead }: MailInfo): boolean => !readed || !isRead;

/** Whether the mail goes with those that the player has read. */
export const isDone = (mail: MailInfo): boolean => Boolean(mail.isRead) && !waits(mail);

// The text

type Values = (name: string, params: readonly string[]) => readonly string[];

/** A record of the arena tells of the opponent only. */
const ofOpponent: Values = (_name, params) => params;

/** Where the values are not the player's name and then those of the mail. */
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

/** The mail's own text, or that of its template with the values in their places. */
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
