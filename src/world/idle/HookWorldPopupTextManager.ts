/*
 * Shows damage texts in a container and recycles their displays. A number is taken from the pool
 * or made, plays its transition, and returns to the pool hidden. It stays a child of the container
 * all the time, so `clear` reaches both the running and the waiting ones.
 */
import { BulleText } from "#battle/replay/numbers/BulleText.ts";
import type { Container } from "#engine/Container.ts";
import { packages } from "#kit/packages.ts";
import { Mathf } from "#shell/util/Mathf.ts";

const fonts = [1, 2, 3, 4, 6].map((number) => `ui://BattleUI/BattleFont${number}`);
/**
 * In pixels to each side, so that hits at the same place don't cover each other.
 */
const spread = 20;
/** Smaller than in battles, because the figures are smaller too. */
const size = 0.75;

/** The damage numbers that rise above units. Their displays are reused. */
export class HookWorldPopupTextManager {
  private readonly pool: BulleText[] = [];

  constructor(private readonly container: Container) {}

  popupText(text: string, x: number, y: number): void {
    const number = this.pool.pop() ?? this.make();
    const { num } = number;
    num.font = fonts[Mathf.random(0, fonts.length - 1)]!;
    num.alpha = 1;
    num.text = text;
    number.visible = true;
    number.setPosition(x + Mathf.randomRange(-spread, spread), y + Mathf.randomRange(-spread, spread));
    // A reused number keeps its old place among the children, so it is brought to the front.
    this.container.raise(number);
    number.getTransition("t0")!.play(() => {
      number.visible = false;
      this.pool.push(number);
    });
  }

  private make(): BulleText {
    const number = packages.create("ui://BattleUI/BulleText", BulleText);
    number.setScale(size);
    return this.container.addChild(number);
  }

  clear(): void {
    // Disposes all children, so the container must not hold anything else. The copy keeps the loop
    // steady while children leave.
    for (const number of Array.from(this.container.children)) number.dispose();
    this.pool.length = 0;
  }
}
