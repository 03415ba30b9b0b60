import type { ArmyNoticeView as layout } from "#assets/ui/ArmySoul/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { Dragonbones } from "#shell/skeleton/Dragonbones.ts";
import { filesOf } from "#shell/skeleton/skeletonUse.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { soulNumbered } from "./souls.ts";

interface News {
  nickname: string;
  soul: number;
}

function newsIn(text: unknown): News | undefined {
  try {
    const news: unknown = JSON.parse(String(text));
    return news && typeof news === "object" ? (news as News) : undefined;
  } catch {
    return undefined;
  }
}

const middle = [280, 420] as const;

/** Announces that a player has taken a seat. */
export class ArmyNoticeView extends windowOf<typeof layout>("ArmySoul/ArmyNoticeView", "DIALOG") {
  override destoryType = 1;
  private animation: Dragonbones | null = null;

  override onLoad(): void {
    const news = newsIn(this.data);
    if (!news) return this.close();
    this.back.url = "ui_junhun_fengwangdi_png";
    this.nameTxt.text = news.nickname;
    this.seatTxt.text = `【${soulNumbered(news.soul)?.name ?? ""}】`;
    this.lightUp();
    this.closeOnTap();
  }

  private lightUp(): void {
    if (this.animation) return;
    const [skeleton, atlas, sheet] = filesOf("ui_fengwang") as [string, string, string];
    this.animation = this.ui.addChildAt(new Dragonbones(skeleton, atlas, sheet), 0);
    this.animation.touchable = false;
    this.animation.setPosition(...middle);
    this.animation.setAction("", 0);
  }

  override onHide(): void {
    this.animation?.removeFromParent();
    this.animation?.clear();
    this.animation = null;
  }
}
register("ArmyNoticeView", ArmyNoticeView);
