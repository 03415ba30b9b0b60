import type { Container } from "#engine/Container.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { isInTutorial } from "../navigation/tutorial.ts";

/** Where short news stands. The tutorial dims what lies below it, and would hide what its own steps have brought. */
export function newsLayer(): Container {
  const { topLayer, MarqueeLayer } = MyGame.inst;
  return isInTutorial() ? MarqueeLayer : topLayer;
}
