/*
 * Shows the player's name, level, guild, title and currencies. The texts are read from the player
 * data together in commitProperties, so one commit brings the whole page up to date. The head
 * comes from a bound child, while the title badge is created and disposed by the page itself.
 */
import type {
  ProfilePage as layout,
  UserResourceItem as resourceLayout,
} from "#assets/ui/UserInfo/UserInfoMainView.ts";
import { showExperience } from "#home/widgets/experienceBar.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import { renderOf, cellOf } from "#kit/renders/fromLayout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Common } from "#shell/util/Common.ts";
import { UserInfoService } from "./UserInfoService.ts";

/**
 * The text shown in place of a guild name if the player has no guild.
 */
const nobody = 615;

/** The page with the player's level, guild, title and currencies. */
export class ProfilePage extends renderOf<typeof layout, "head">() {
  head = onChild(FacePanel);
  /**
   * Not bound with onChild like the head, so this class has to give it its skin and dispose it.
   */
  private readonly badge = new UserTitleItem();

  protected override createChildren(): void {
    this.badge.skinName = this.titleBtn.badge;
    this.resourceList.itemRenderer = UserResourceItem;
  }

  protected override commitProperties(): void {
    const { nickname, unionName, id, vip, level, json } = MyData.user;
    this.nameTxt.text = nickname;
    this.idTxt.setVar("id", id);
    this.guildTxt.setVar("name", unionName || lang(nobody));
    this.honourTxt.setVar("level", vip);
    this.levelTxt.text = `Lv.${level}`;
    showExperience(this.expBar);
    this.btnVip.title = String(json.poorVIP?.level ?? 0);
    this.resourceList.data = UserInfoService.ins.getBaseResourceList();
    this.showTitle(json.titleInfo?.current_title);
    this.showHead();
  }

  private showTitle(title: number | undefined): void {
    this.badge.id = title;
    // Undefined and 0 both count as no title, and 0 is also what the title list sends to take one
    // off.
    this.titleBtn.getController("worn").page = title ? "yes" : "no";
  }

  private showHead(): void {
    this.head.setHead(MyData.user.head);
    this.head.setLevel("");
    this.head.setFaceKuang(UserInfoService.ins.picframeID);
  }

  override dispose(): void {
    super.dispose();
    this.badge.dispose();
  }
}

/**
 * Follows the return type of the service, so a change there shows up here when types are checked.
 */
type Resource = ReturnType<UserInfoService["getBaseResourceList"]>[number];

const amountText = 20069;

/** A currency and how much the player has of it. */
class UserResourceItem extends cellOf<typeof resourceLayout, Resource | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { url, name, count } = this.data;
    const label = this.ui;
    label.icon = url;
    // The count is converted to a number before it is shortened for display.
    label.title = lang(amountText, name, Common.overLength(Number(count)));
  }
}
