import { day } from "./days.ts";

/** How long mails are kept, in seconds. */
export const keptFor = 15 * day;

/** The field `MailClassify`: the two tabs of the mailbox. */
export enum MailTab {
  system = 1,
  news,
}

/** The kinds of the request `MAIL_GET_C`: for one mail, or for all mails of a tab. */
export enum MailRequest {
  takeOne,
  removeRead,
  takeAll,
}
