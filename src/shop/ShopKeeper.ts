import type { ShopCounter as layout } from "#assets/ui/Shop/counter.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

/** In seconds: the time from one text of the keeper to the next, and how long each is shown. */
const [pause, length] = [8, 5];

/** The keeper behind the counter. From time to time the keeper says something. */
export class ShopKeeper extends renderOf<typeof layout, "keeper">() {
  keeper = onChild(DBGraphRender);
  private seconds = 0;

  override onShow(): void {
    this.call("Yuru_chara");
    this.seconds = 0;
    this.talk();
    TimerManager.ins().doTimer(1000, 0, this.talk, this);
  }

  /** Shows another keeper, given by the name of the skeleton. */
  call(skeleton: string): void {
    this.keeper.load(skeleton);
    this.keeper.setAction("wait");
  }

  private talk(): void {
    const time = this.seconds++ % pause;
    if (time === 0) {
      const [first, last] = CommonConfig.getData(Enumcommon.ID_10001);
      this.ui.title = lang(first + Math.floor(Math.random() * (last - first + 1)));
    }
    this.ui.pages.talk = time < length ? "says" : "silent";
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    TimerManager.ins().removeAll(this);
  }
}
