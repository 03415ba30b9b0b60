import type { CreateRole as layout } from "#assets/ui/CreateRole/CreateRole.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { runtime } from "#engine/device.ts";
import type { Children } from "#kit/layout/layout.ts";
import { net } from "#net/net.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { checkMsg } from "#shell/util/blockedWords.ts";
import { Utils } from "#shell/util/Utils.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { toast } from "../notices.ts";
import { refusalOf } from "./nameCheck.ts";
import { unfitName } from "./nameRule.ts";

export interface CreateRole extends Children<typeof layout> {}

/** A new player names the role. There is no way around it. */
export class CreateRole extends GameWindow {
  constructor() {
    const aboveAll = { modalClose: false, disClose: true, zIndex: 9_999_990_000 };
    super(WindowType.CreateRole, "CreateRole", { ...WindowOptionType.TIPS, ...aboveAll });
  }

  override onLoad(): void {
    const figure = this.db.addChild(new DragonBonesLoader());
    figure.load("ui_qumingmianban");
    figure.play(undefined, null, 0);
    const today = new Date();
    const parts = [today.getFullYear(), today.getMonth() + 1, today.getDate()];
    this.dateTxt.text = parts.map((part) => String(part).padStart(2, "0")).join(".");
    this.getName();
    this.addClickListener(this.btnRandom, this.getName);
    this.addClickListener(this.btnConfirm, () => void this.on_btnConfirm());
  }

  private getName(): void {
    this.comInput.text = CommonConfig.randomName();
  }

  private async on_btnConfirm(): Promise<void> {
    Utils.disbaleButton(this.btnConfirm);
    const name = this.comInput.text;
    const fault = faultOf(name) ?? (await refusalOf(name));
    if (fault) return toast(fault);
    if (MyConfig.openGuide) net.changeNickname(name, () => this.takeName(name), this);
    else net.register(name);
  }

  private takeName(name: string): void {
    this.close();
    MyData.user.nickname = name;
    EventMgr.dispatch(GameEvent.changeName);
  }
}

/** What is wrong with a name, in words for the player. */
function faultOf(name: string): string | undefined {
  if (name.length < 2 || name.length > 6) return lang(241);
  if (name.includes(" ")) return lang(242);
  if (unfitName.test(name)) return "不可输入特殊字符";
  return runtime() === "native" && !checkMsg(name, 2) ? lang(20128) : undefined;
}

register("CreateRole", CreateRole);
