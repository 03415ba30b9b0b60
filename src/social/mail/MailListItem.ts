/*
 * Draws one mail in the list of the mailbox, with its picture, title and age taken from the
 * helpers for mails and from MailService.
 */
import type { MailListItem as layout } from "#assets/ui/MailView/MailMainView.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { MailInfo } from "#schema/Mail_proto.ts";
import { isDone, stateOf, titleOf } from "./mails.ts";
import { MailService } from "./MailService.ts";

/** A mail of the mailbox. */
export class MailListItem extends cellOf<typeof layout, MailInfo | null>() {
  protected override dataChanged(): void {
    const { data: mail } = this;
    if (!mail) return;
    this.pages.type = stateOf(mail);
    this.pages.Read = mail.isRead ? "yes" : "no";
    // A mail that was read but still has gifts to take isn't greyed, because `isDone` asks for
    // both.
    this.ui.grayed = isDone(mail);
    this.labelTitle.text = titleOf(mail);
    this.labelTime.text = MailService.ins.getMailSendTime(mail.CreateTime ?? 0);
  }
}
