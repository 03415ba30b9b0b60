/*
 * Slides a bar in from the left for each gift, holds it there and slides it out again. The field
 * bars runs from the newest to the oldest. A push adds to its front, and a bar leaves it through
 * remove, whether its own tween has ended, a later push displaces it or clear empties the
 * container.
 */
import type { SkyWarGiftBarItem as layout } from "#assets/ui/SkyWar/world.ts";
import type { Container } from "#engine/Container.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import type { View } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import { parseServerID } from "#shell/util/numberTexts.ts";
import type { CopyPlayer } from "../sharedCopy/CopyBattleView.ts";

export enum Gift {
  cheer = 1,
  cup,
  rocket,
}

const climb = 250;
const stay = 2600;
const outside = -440;

/** Announces gifts between players. A new bar pushes the last one up. At most two are visible. */
export class SlidePopupBar {
  private bars: View<typeof layout>[] = [];

  constructor(private readonly container: Container) {}

  pushSkyWarGift(gift: Gift, from: CopyPlayer, to: CopyPlayer): void {
    const [latest, ...older] = this.bars;
    for (const bar of older) this.remove(bar);
    if (latest) tween(latest).to({ y: -latest.height }, climb);
    const bar = packages.create("ui://SkyWar/SkyWarGiftBarItem") as View<typeof layout>;
    bar.pages.cType = gift === Gift.rocket ? "rocket" : "cup";
    bar.lblFromName.setVar("server", parseServerID(from.m_nServerID)).setVar("name", from.m_strNickname);
    bar.lblTargetName.setVar("server", parseServerID(to.m_nServerID)).setVar("name", to.m_strNickname);
    this.bars = [bar, ...this.bars];
    this.container.addChild(bar);
    bar.x = outside;
    tween(bar)
      .to({ x: 0 }, climb)
      .wait(stay)
      .to({ x: outside }, climb)
      .call(() => this.remove(bar));
  }

  private remove(bar: View<typeof layout>): void {
    // The tween ends with a call of remove, so it has to stop here, or it would go on moving a
    // disposed bar.
    stopTweens(bar);
    bar.removeFromParent();
    bar.dispose();
    // Assigns a new array instead of changing the old one, so clear can call this while it walks
    // the bars.
    this.bars = this.bars.filter((one) => one !== bar);
  }

  clear(): void {
    for (const bar of this.bars) this.remove(bar);
  }
}
