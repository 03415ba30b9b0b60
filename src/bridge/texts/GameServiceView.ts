/*
 * Maps each kind of agreement to its language ids and shows the chosen one in a window.
 * GameServiceNoticeView uses the same cells and texts, so a change here affects both windows.
 */
import type { agreementItem, GameServiceView as layout } from "#assets/ui/LoadingUI/notices.ts";
import { register } from "#declarations/classes.ts";
import { runtime } from "#engine/device.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { textItemOf } from "./TextItem.ts";

/**
 * The numbers are the keys of ids and the data that opens the window.
 */
export enum Agreement {
  privacy = 1,
  service,
}

/** The ids of the title and of the texts, in apps and in mini-games. */
const ids = {
  [Agreement.privacy]: { title: 12106, app: [12104], miniGame: [12111] },
  [Agreement.service]: { title: 12107, app: [12108, 12109, 12110], miniGame: [12112, 12113, 12114] },
};

export class AgreementItem extends textItemOf<typeof agreementItem, string>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    this.tipsTxt.text = this.data;
    this.fit(this.tipsTxt);
  }
}

/**
 * Each id becomes one cell: three for the service agreement, one for privacy. Runtimes other than
 * qqgame get the app's texts.
 */
export function agreementTexts(kind: Agreement): string[] {
  const { app, miniGame } = ids[kind];
  return (runtime() === "qqgame" ? miniGame : app).map((id) => lang(id));
}

/** Shows the privacy guide or the user agreement. */
export class GameServiceView extends windowOf<typeof layout>("LoadingUI/GameServiceView", "DIALOG") {
  override onLoad(): void {
    // The opener must pass an Agreement; for another value ids has no entry and reading its title
    // throws.
    const kind = this.data as Agreement;
    this.tipsTitle.text = lang(ids[kind].title);
    this.tipsList.itemRenderer = AgreementItem;
    this.tipsList.data = agreementTexts(kind);
  }
}

register("GameServiceView", GameServiceView);
