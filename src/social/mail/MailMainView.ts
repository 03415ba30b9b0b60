/*
 * Shows the mailbox, with one list that serves both tabs, and opens a mail on a tap. The mails
 * live in MailService: loading the window requests them, and MAIL_UPDATE invalidates it so that
 * `commitProperties` reads them again. The buttons just send requests, and the rows change after
 * the fetch that follows.
 */
import type { MailMainView as layout } from "#assets/ui/MailView/MailMainView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MailRequest, MailTab } from "#declarations/mail.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import { net } from "#net/net.ts";
import type { MailInfo } from "#schema/Mail_proto.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MailListItem } from "./MailListItem.ts";
import { isDone, isNew, waits } from "./mails.ts";
import { MailService } from "./MailService.ts";

/** The mailbox. One tab has the mails of the game, the other one news. */
export class MailMainView extends windowOf<typeof layout>("MailView/MailMainView", "DIALOG", {
  keepsFoot: true,
}) {
  /**
   * The controller's page is the only record of the open tab, and each page other than "system"
   * counts as news.
   */
  private get tab(): MailTab {
    return this.pages.c1 === "system" ? MailTab.system : MailTab.news;
  }

  override onInit(): void {
    super.onInit();
    this.listMailList.itemRenderer = MailListItem;
    this.listMailList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => read(data.data), this);
    this.btnReciveAll.on("touchTap", () => MailService.ins.sendReciveAllMail(this.tab), this);
    // The id 0 addresses the whole tab instead of one mail.
    this.btnDelete.on(
      "touchTap",
      () => MailService.ins.sendDeleteMail(0, MailRequest.removeRead, this.tab),
      this,
    );
  }

  override onLoad(): void {
    for (const button of [this.systemBtn, this.noticeBtn])
      this.addClickListener(button, () => this.invalidateProperties());
    this.on(GameEvent.MAIL_UPDATE, () => this.invalidateProperties());
    MailService.ins.sendGetMailLst();
  }

  protected override commitProperties(): void {
    // Both dots are set whichever tab is open, so the other tab can show that it has something
    // new.
    this.systemBtn.child("imgRed")!.visible = MailService.ins.systemlist.some(isNew);
    this.noticeBtn.child("imgRed")!.visible = MailService.ins.noticelist.some(isNew);
    const mails = MailService.ins.mailsOf(this.tab);
    this.pages.type = mails.length ? "list" : "empty";
    this.listMailList.data = mails;
    this.labelMailCount.setVar("count", mails.length);
    // An unread mail without gifts enables neither button: there is nothing to take, and it isn't
    // done yet.
    this.btnReciveAll.enabled = mails.some(waits);
    this.btnDelete.enabled = mails.some(isDone);
  }
}
register("MailMainView", MailMainView);

function read(mail: MailInfo): void {
  const { ins } = MailService;
  // A mail without gifts is claimed as soon as it is opened, because `isNew` asks for both marks
  // and would otherwise keep the red dot on.
  if (!mail.Content) ins.sendReciveMailById(mail.Id, MailRequest.takeOne, mail.MailClassify);
  // The selection has to come before the window opens, since MailDetailView reads its mail from
  // the service and draws nothing without one.
  ins.selectedMail = mail;
  net.ReadMail(mail.Id, () => ins.sendGetMailLst());
  FairyGUI.open([WindowType.MailDetailView, mail]);
}
