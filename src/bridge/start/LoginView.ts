/*
 * Fills in the last account name or a new one, and hands the confirmed name to the opener's
 * onLogin. The window stays open after that, so the player can confirm again if the connection
 * fails.
 */
import type { LoginView as layout } from "#assets/ui/LoadingUI/LoginView.ts";
import { register } from "#declarations/classes.ts";
import { deviceStorage } from "#shell/util/GameLocalStorage.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { warn } from "#shell/windows/notice.ts";
import { decoded } from "../operator/account.ts";

interface Opening {
  onLogin(account: string): void;
}

const lastLoginName = "lastLoginName";

/** Asks for the name of an account if the game runs in a plain page. New players can use the suggested one. */
export class LoginView extends windowOf<typeof layout>("LoadingUI/LoginView", "DIALOG", {
  fulllsize: true,
  modal: false,
  overHit: true,
  needed: true,
}) {
  override onLoad(): void {
    this.btnServer.visible = this.labServer.visible = false;
    // The name is stored in its encoded form, so it is decoded for display. An empty result leads
    // to a new name.
    this.txtInput.text = decoded(deviceStorage.read(lastLoginName) ?? "") || newAccount();
    this.addClickListener(this.btnLogin, this.onLogin);
  }

  private onLogin(): void {
    const { text } = this.txtInput;
    if (!text) return warn("请输入账号");
    const account = encodeURIComponent(text);
    deviceStorage.write(lastLoginName, account);
    (this.data as Opening).onLogin(account);
  }
}

/**
 * Gives a number from 100000 to 999999, so it has six digits in every case.
 */
const newAccount = () => `player${Math.floor(Math.random() * 900_000) + 100_000}`;

register("LoginView", LoginView);
