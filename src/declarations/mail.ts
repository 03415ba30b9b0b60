import { day } from "./days.ts";

/** How long mails are kept, in seconds. */
export const keptFor = 15 * day;

/** The field `MailClassify`: the two tabs of the mailbox. */
export enum MailTab {
  system = 1,
  news,
}

/** What is asked for with `MAIL_GET_C`: of one mail, or of all mails of a tab. */
export enum MailRequest {
  takeOne,
  removeRead,
  takeAll,
}
