import type {
  ProfilePage as layout,
  UserResourceItem as resourceLayout,
} from "#assets/ui/UserInfo/UserInfoMainView.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import type { Children, View } from "#kit/layout/layout.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Common } from "#shell/util/Common.ts";
import { UserInfoService } from "./UserInfoService.ts";

const nobody = 615;

export interface ProfilePage extends Omit<Children<typeof layout>, "head"> {}

/** The player with level, guild, title and money. */
export class ProfilePage extends FairyRender {
  head = onChild(FacePanel);
  private readonly badge = new UserTitleItem();

  protected override createChildren(): void {
    this.badge.skinName = this.titleBtn.badge;
    this.resourceList.itemRenderer = UserResourceItem;
  }

  protected override commitProperties(): void {
    const { nickname, unionName, id, vip, level, exp, json } = MyData.user;
    this.nameTxt.text = nickname;
    this.idTxt.setVar("id", id);
    this.guildTxt.setVar("name", unionName || lang(nobody));
    this.honourTxt.setVar("level", vip);
    this.levelTxt.text = `Lv.${level}`;
    this.expBar.max = UserInfoService.ins.getUserExpByLevel();
    this.expBar.value = exp;
    this.btnVip.title = String(json.poorVIP?.level ?? 0);
    this.resourceList.data = UserInfoService.ins.getBaseResourceList();
    this.showTitle(json.titleInfo?.current_title);
    this.showHead();
  }

  private showTitle(title: number | undefined): void {
    this.badge.id = title;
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

type Resource = ReturnType<UserInfoService["getBaseResourceList"]>[number];

const amountText = 20069;

/** How much the player has of a currency. */
class UserResourceItem extends GListItemRender<Resource | null> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { url, name, count } = this.data;
    const label = this.ui as View<typeof resourceLayout>;
    label.icon = url;
    label.title = lang(amountText, name, Common.overLength(Number(count)));
  }
}
