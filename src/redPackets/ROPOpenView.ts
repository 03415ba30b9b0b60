/*
 * Fills a dialog with the result of one opened packet, then shakes the pouch and plays a coin clip
 * over it. The result arrives ready in `this.data`, so the window sends no request. RedOPData only
 * supplies the picture and the way the amount is written.
 */
import type { Pouch, ROPOpenView as layout } from "#assets/ui/RedOverseaPackage/ROPOpenView.ts";
import { register } from "#declarations/classes.ts";
import type { View } from "#kit/layout/layout.ts";
import { MovieClip } from "#shell/resources/MovieClip.ts";
import { signal } from "#shell/sound/signal.ts";
import { lang } from "#shell/start/lang.ts";
import { ShakeUtils } from "#shell/ui/ShakeUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { OpenedPacket } from "./PacketsView.ts";
import { RedOPData } from "./RedOPData.ts";

const big = 1;
const shake = { times: 4, distance: 4, interval: 10, mode: 3 };

/** Opens a red packet with gold bars, which fly out of their pouch. */
export class ROPOpenView extends windowOf<typeof layout>("RedOverseaPackage/ROPOpenView", "DIALOG", {
  packages: ["RedPackage"],
  sound: "hongbao1",
}) {
  override onLoad(): void {
    const { val, isForce, isMine, quality }: OpenedPacket = this.data;
    const { typeImg } = this.shake as View<typeof Pouch>;
    // With size 1 the address gets its `_big` part. Quality 3 gives number 2, quality 4 gives 3,
    // and other qualities fall back to 1.
    typeImg.url = RedOPData.getTypeImg(quality, big);
    this.tipsTxt.text = lang(isMine ? 2618 : 2619);
    // Fractions are dropped here: 12.7 is shown as 12.
    this.moneyTxt.text = RedOPData.worth(val);
    this.doubleTxt.visible = isForce === 1;
    this.closeOnTap();
    const { times, distance, interval, mode } = shake;
    ShakeUtils.shake(this.shake, times, distance, distance, interval, null, null, mode);
    const coins = new MovieClip("xuanshangjinbi_mc_json", "xuanshangjinbi_tex_png", "xuanshangjinbi", 1);
    coins.scaleX = coins.scaleY = 2;
    coins.touchable = false;
    this.mcGraph.addChild(coins);
    // A new clip is made on every load, so its disposal is arranged on every load too.
    this.whenOver(() => coins.dispose());
  }

  override onHide(): void {
    signal("hongbao2");
  }
}
register("ROPOpenView", ROPOpenView);
