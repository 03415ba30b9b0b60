/*
 * Shows the mail that MailService has selected, and lets the player take its gifts or delete it.
 * The window keeps no mail of its own: each MAIL_UPDATE invalidates it, and `commitProperties`
 * reads the selected mail again. Taking and deleting go to the server, and the fetch that follows
 * brings the new state back through the same event.
 */
import type {
  MailDetailView as layout,
  TextItemRender as textLayout,
} from "#assets/ui/MailView/MailDetailView.ts";
import { classNamed, register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MailRequest } from "#declarations/mail.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { goodsOf, stateOf, textOf, titleOf } from "./mails.ts";
import { MailService } from "./MailService.ts";
import { ReciveGoodsItem } from "./ReciveGoodsItem.ts";

/** The window of one mail, with its text and gifts. */
export class MailDetailView extends windowOf<typeof layout>("MailView/MailDetailView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.labellist.itemRenderer = TextItemRender;
    this.listPropList.itemRenderer = ReciveGoodsItem;
    this.btnConfirm.on("touchTap", () => this.close(), this);
    this.btnRecive.on("touchTap", this.take, this);
    this.btnDelete.on("touchTap", this.remove, this);
  }

  override onLoad(): void {
    this.on(GameEvent.MAIL_UPDATE, () => this.invalidateProperties());
  }

  protected override commitProperties(): void {
    const { selectedMail: mail } = MailService.ins;
    if (!mail) return;
    this.pages.type = stateOf(mail);
    this.labelTitle.text = titleOf(mail);
    this.labelTime.text = MailService.ins.getMailRemainTime(mail.CreateTime ?? 0);
    // The whole text is a single row, whose height `TextItemRender` fits to it.
    this.labellist.data = [textOf(mail)];
    // The mail has one mark for all its gifts, so each gift gets a copy of it.
    this.listPropList.data = goodsOf(mail).map((data) => ({ data, readed: mail.readed }));
  }

  private take(): void {
    const mail = MailService.ins.selectedMail!;
    const weapons = goodsOf(mail).filter(({ type }) => type === ShowItemType.ItemType_5);
    // Adds up the weapons over all gifts: stacks of 2 and 3 need room for 5. Without weapons the
    // sum is 0 and the bag isn't checked. If there is too little room, the check tells the player
    // and nothing is sent.
    const count = weapons.reduce((sum, weapon) => sum + weapon.count, 0);
    if (count && !classNamed("BloodWeaponData").checkBagCountIsEnough(count, true)) return;
    MailService.ins.sendReciveMailById(mail.Id, MailRequest.takeOne, mail.MailClassify);
  }

  private remove(): void {
    const { Id } = MailService.ins.selectedMail!;
    net.DeleteMail(Id, () => {
      // The player may have opened another mail by now.
      if (MailService.ins.selectedMail?.Id === Id) this.close();
      MailService.ins.sendGetMailLst();
    });
  }
}
register("MailDetailView", MailDetailView);

class TextItemRender extends cellOf<typeof textLayout, string>() {
  protected override dataChanged(): void {
    this.body.text = this.data;
    // The height follows from the text, so the text has to be set first.
    this.ui.height = this.body.height;
  }
}
