import { windowOf } from "#shell/windows/fromLayout.ts";
import type { CreateRole as layout } from "#assets/ui/CreateRole/CreateRole.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { runtime } from "#engine/device.ts";
import { net } from "#net/net.ts";
import { notSent } from "#net/refusals.ts";
import { code } from "#schema/HP_proto.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { checkMsg } from "#shell/util/blockedWords.ts";
import { Utils } from "#shell/util/Utils.ts";
import { notice } from "#shell/windows/notice.ts";
import { aboveAll } from "#shell/windows/WindowOptionType.ts";
import { refusalOf } from "./nameCheck.ts";
import { unfitName } from "./nameRule.ts";

/** Lets a new player choose the name of the role. The window cannot be closed without that. */
export class CreateRole extends windowOf<typeof layout>("CreateRole/CreateRole", "TIPS", {
  needed: true,
  modalClose: false,
  disClose: true,
  zIndex: aboveAll,
}) {
  /** The name that the game has suggested. */
  private proposed = "";
  /** The name that was sent to the server. */
  private wanted = "";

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
    // Callbacks are lost with their connection, but the request is answered on the next one. So the window listens to
    // the message.
    if (MyConfig.openGuide) this.on(code.RENAME_C, this.takeName);
    else this.on(code.ROLE_CREATE_C, () => this.close());
  }

  private getName(): void {
    this.comInput.text = this.proposed = CommonConfig.randomName();
  }

  /**
   * Suggests another name if the server has refused a suggestion. A name that the player has typed stays, so that he
   * can change it.
   */
  private onRefused(retCode: number): void {
    if (retCode !== notSent && this.comInput.text === this.proposed) this.getName();
  }

  private async on_btnConfirm(): Promise<void> {
    Utils.disbaleButton(this.btnConfirm);
    const name = this.comInput.text;
    const fault = faultOf(name) ?? (await refusalOf(name));
    if (fault) return notice(fault);
    this.wanted = name;
    if (MyConfig.openGuide) net.changeNickname(name, null, this, this.onRefused);
    else net.register(name, null, this, this.onRefused);
  }

  private takeName(): void {
    this.close();
    MyData.user.nickname = this.wanted;
    EventMgr.dispatch(GameEvent.changeName);
  }
}

/** What is wrong with a name, as a text for the player. */
function faultOf(name: string): string | undefined {
  if (name.length < 2 || name.length > 6) return lang(241);
  if (name.includes(" ")) return lang(242);
  if (unfitName.test(name)) return "不可输入特殊字符";
  return runtime() === "native" && !checkMsg(name, 2) ? lang(20128) : undefined;
}

register("CreateRole", CreateRole);
