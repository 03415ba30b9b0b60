import { day } from "#declarations/days.ts";
import { keptFor, MailRequest, MailTab } from "#declarations/mail.ts";
import { guarded } from "#engine/errors.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import type { MailInfo } from "#schema/Mail_proto.ts";
import { Const_proto, HP_proto, Mail_proto } from "#schema/schema.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { answer, inform, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { hasVisited, isHere } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, rewardItems, show, together } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { missingRoom } from "#server/services/room.ts";
import { firstLetters } from "./firstLetters.ts";

const { code } = HP_proto;
const { MailType } = Mail_proto;

/**
 * A new mail. Its text comes from the table `MailIdConfig` with some values, or it has a title and a text of its own.
 */
export interface Letter {
  template?: number;
  values?: readonly (string | number)[];
  title?: string;
  text?: string;
  /** The gifts, like "10000_1002_5000,30000_20004_3". */
  goods?: string;
  /** Whether it belongs to the tab for news. */
  isNews?: boolean;
  type?: Mail_proto.MailType;
}

/** The first line of a mail with its own text. The templates begin in the same way. */
export const salutation = (player: Player): string => `${escapeMarkup(player.info.name)}指挥官：\n\n`;

interface StoredMail extends MailInfo {
  /** When the mail is deleted. The client does not get this: it counts the days from the mail's date. */
  end: number;
}

let sent = 0;

function written({ template = 0, values = [], title = "", text = "", ...more }: Letter): StoredMail {
  const { goods = "", isNews = false, type = goods ? MailType.Reward : MailType.Normal } = more;
  return {
    ...Mail_proto.MailInfo(),
    Id: ++sent,
    Type: type,
    MailClassify: isNews ? MailTab.news : MailTab.system,
    CreateTime: now(),
    MailId: template,
    Params: values.map(String),
    Title: title,
    text,
    Content: goods,
    readed: 0,
    isRead: 0,
    end: now() + keptFor,
  };
}

/** How many records of the arena each player keeps. */
const mostRecords = 50;
const isRecord = ({ Type }: MailInfo) => Type === MailType.ARENA_ALL;

/** The mails of each player, starting with the latest. */
const boxOf = perPlayer(() => ({ mails: firstLetters.map(written) }));

const bringsGoods = ({ Content, readed }: MailInfo) => Boolean(Content) && !readed;

/** Whether a player who is offline has a mail with gifts. */
const waits = (player: Player, mail: MailInfo) => hasVisited(player) && !isHere(player) && bringsGoods(mail);

function mailsOf(player: Player): StoredMail[] {
  const box = boxOf(player);
  box.mails = box.mails.filter((mail) => now() < mail.end || waits(player, mail));
  return box.mails;
}

// Players who are away lose no gifts: after each login, there is at least another day to take them. The client shows
// for such old mails that less than a day is left.
onEnter((player) => {
  for (const mail of boxOf(player).mails) if (waits(player, mail)) mail.end = Math.max(mail.end, now() + day);
}, Moment.server);

/**
 * Sends a mail to a player, who may be offline:
 *
 *     sendMail(player, { template: 1, values: [rank], goods: "10000_1001_100" });
 */
export function sendMail(player: Player, letter: Letter): void {
  const mail = written(letter);
  mailsOf(player).unshift(mail);
  const oldest = isRecord(mail) && mailsOf(player).filter(isRecord)[mostRecords];
  if (oldest) remove(player, (other) => other === oldest);
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_GET_MAIL_UPDATE, mail.Id);
}

/**
 * Removes an unread mail of a player who is offline and returns its gifts, so that a new mail can contain everything.
 */
export function takeBack(player: Player, title: string): string {
  const earlier = mailsOf(player).find((mail) => mail.Title === title && waits(player, mail));
  if (earlier) remove(player, (mail) => mail === earlier);
  return earlier?.Content ?? "";
}

const mailOf = (player: Player, id: number) =>
  mailsOf(player).find(({ Id }) => Id === id) ?? refuse(ReturnCode.failed);

function remove(player: Player, isMeant: (mail: MailInfo) => boolean): void {
  const box = boxOf(player);
  box.mails = box.mails.filter((mail) => !isMeant(mail));
}

/**
 * Gives items one by one and returns those that were given. If an item no longer exists, only that item is left out.
 */
function giveEach(player: Player, goods: readonly ShowItem[]): ShowItem[] {
  const given: ShowItem[] = [];
  for (const thing of goods)
    guarded(`A gift of ${thing.type}_${thing.itemID} from a mail`, () => {
      if (give(player, [thing]).length) given.push(thing);
    });
  return given;
}

/** Gives the gifts of some mails, as far as there is room. The rest stays in the mails. */
function takeGoods(player: Player, mails: readonly MailInfo[]): number[] {
  const taken: number[] = [];
  const goods: ShowItem[] = [];
  let problem: ReturnCode | undefined;
  for (const mail of mails) {
    const contents = readDropText(mail.Content);
    const missing = missingRoom(player, contents);
    const given = missing ? [] : giveEach(player, contents);
    if (given.length) {
      mail.readed = mail.isRead = 1;
      taken.push(mail.Id);
      goods.push(...given);
    } else problem ??= missing ?? ReturnCode.failed;
  }
  if (problem && !taken.length) refuse(problem);
  show(player, rewardItems(together(goods)));
  return taken;
}

function takeOne(player: Player, mail: MailInfo): number[] {
  if (bringsGoods(mail)) return takeGoods(player, [mail]);
  if (mail.Content) refuse(ReturnCode.alreadyTaken);
  mail.readed = 1;
  return [mail.Id];
}

inform(code.MAIL_INFO_C, (player) => ({ Mails: mailsOf(player), Version: 0 }));

answer(code.MAIL_READ_C, (player, { MailId }) => {
  mailOf(player, MailId).isRead = 1;
  return { Success: 1 };
});

answer(code.MAIL_GET_C, (player, { Id, Type, MailClassify }) => {
  const reply = (readId: number[]) => ({ Id, Type, MailClassify, readId });
  // Records of the arena don't belong to the mailbox.
  const isInTab = (mail: MailInfo) => mail.MailClassify === MailClassify && !isRecord(mail);
  switch (Type) {
    case MailRequest.takeOne:
      return reply(takeOne(player, mailOf(player, Id)));
    case MailRequest.takeAll:
      return reply(takeGoods(player, mailsOf(player).filter(isInTab).filter(bringsGoods)));
    case MailRequest.removeRead:
      remove(player, (mail) => isInTab(mail) && Boolean(mail.isRead) && !bringsGoods(mail));
      return reply([]);
  }
  refuse(ReturnCode.failed);
});

answer(code.MAIL_DEL_C, (player, { MailId }) => {
  const mail = mailOf(player, MailId);
  if (bringsGoods(mail)) refuse(ReturnCode.failed);
  remove(player, (other) => other === mail);
  return { Success: true };
});
