import type { Container } from "#engine/Container.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { isInTutorial } from "../navigation/tutorial.ts";

/**
 * The layer for short notices. During the tutorial it is above the dimmed screen, so that the effects of its steps are
 * visible.
 */
export function newsLayer(): Container {
  const { topLayer, MarqueeLayer } = MyGame.inst;
  return isInTutorial() ? MarqueeLayer : topLayer;
}
