import type { Podium as layout } from "#assets/ui/RankView/Podium.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { showWorship } from "./worship.ts";

/** Who stands on the podium. */
export interface Seated {
  player: number;
  name: string;
  /** The skeleton of his hero. Without one a question mark stands there. */
  figure?: string | null;
  /** How often others have looked up to him. */
  times?: number;
}

const sizes = [0.7, 0.5, 0.5];
/** Milliseconds between two heroes, so that no tap waits for all of them. */
const pause = 120;

/** The first three of a ranking. It sends "worship" with a player's number when one of its buttons is tapped. */
export class Podium extends renderOf<typeof layout, "heroGraph1" | "heroGraph2" | "heroGraph3">() {
  heroGraph1 = onChild(HeroGraphRender);
  heroGraph2 = onChild(HeroGraphRender);
  heroGraph3 = onChild(HeroGraphRender);
  private seated: readonly (Seated | undefined)[] = [];
  private toCome: (() => void)[] = [];

  private get seats() {
    return [
      [this.heroGraph1, this.wenhao1, this.nameTxt1, this.numWorship1, this.btnWorship1],
      [this.heroGraph2, this.wenhao2, this.nameTxt2, this.numWorship2, this.btnWorship2],
      [this.heroGraph3, this.wenhao3, this.nameTxt3, this.numWorship3, this.btnWorship3],
    ] as const;
  }

  protected override createChildren(): void {
    for (const [index, [, , , , button]] of this.seats.entries())
      button.on("touchTap", () => this.emit("worship", this.seated[index]!.player), this);
    this.show([]);
  }

  /** `worshipped` are those to whom the player has looked up today. Without it the ranking has no worship. */
  show(seated: readonly (Seated | undefined)[], worshipped?: readonly number[]): void {
    this.seated = seated;
    for (const [index, [, unknown, name, times, button]] of this.seats.entries()) {
      const one = seated[index];
      unknown.visible = !one?.figure;
      name.text = one?.name ?? "";
      times.text = worshipped && one ? `被膜拜 ${one.times ?? 0}次` : "";
      button.visible = Boolean(worshipped && one?.figure);
      if (one && worshipped) showWorship(button, one.player, worshipped);
    }
    this.toCome = this.seats.map(
      ([model], index) =>
        () =>
          showFigure(model, seated[index]?.figure, sizes[index]!),
    );
    this.nextFigure();
    TimerManager.ins().doTimer(pause, this.toCome.length, this.nextFigure, this);
  }

  private nextFigure(): void {
    this.toCome.shift()?.();
  }

  protected override onUIRemoved(): void {
    TimerManager.ins().removeAll(this);
    super.onUIRemoved();
  }
}

function showFigure(model: HeroGraphRender, figure: string | null | undefined, size: number): void {
  if (!figure) return model.unload();
  model.load(figure);
  model.setScale(size);
  model.setAction("wait");
}
