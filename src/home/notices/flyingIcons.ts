import type { Container } from "#engine/Container.ts";
import { ease, tween } from "#engine/Tween.ts";
import "#shell/resources/Img.ts";
import { ObjectPool } from "#shell/resources/ObjectPool.ts";
import { MyGame } from "#shell/windows/MyGame.ts";

/** Where pictures fly to: 1 to the player's head, 2 to the bonuses of a lineup. */
export type Flight = 1 | 2;

const goals = {
  1: () => ({ x: 25, y: 70, time: 400 }),
  // The right end of the bonuses, which have a fixed distance to the lower edge.
  2: () => ({ x: 264, y: 652 + MyGame.inst.stageHeight - 1136, time: 300 }),
};

/** Shows the first picture. As soon as it flies away, shows the next one. */
export function flyNext(pictures: string[], layer: Container, mode: Flight): void {
  const picture = pictures.shift();
  if (picture === undefined) return;
  const { stageWidth, stageHeight } = MyGame.inst;
  const icon = ObjectPool.pop("ak.Img", false);
  icon.setScale(1);
  icon.anchorX = icon.anchorY = 0.5;
  icon.setPosition(stageWidth / 2, stageHeight / 2 - 200);
  layer.addChild(icon);
  icon.url = picture;
  const { x, y, time } = goals[mode]();
  tween(icon)
    .to({ scaleX: 1.5, scaleY: 1.5 }, 100, ease.sineOut)
    .to({ scaleX: 1, scaleY: 1 }, 50, ease.sineOut)
    .call(flyNext, null, pictures, layer, mode)
    .to({ x, y }, time, ease.sineOut)
    .call(() => {
      icon.removeFromParent();
      icon.url = "";
      ObjectPool.push(icon);
    });
}
