import { MoneyType } from "#declarations/MoneyType.ts";
import type { Container } from "#engine/Container.ts";
import type { Point } from "#engine/geometry.ts";
import { ease, tween } from "#engine/Tween.ts";
import { R } from "#shell/ui/R.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import type { Entity } from "../engine/Entity.ts";
import { ImageComponent } from "../engine/looks/ImageComponent.ts";
import type { World } from "../engine/World.ts";

/** How the icons of a scene look, and where they fly. */
interface DropLook {
  /** The highest number of icons at once. */
  most: number;
  scale: number;
  goal: Point;
  /** The time of the flight, in milliseconds. */
  flight: number;
}

const iconSize = 34;
const currencies = [MoneyType.CARD_EXP, MoneyType.GOLD, MoneyType.EXP];
/** Puts the icons in front of the units at the same height. */
const srcZindex = -500;

/** Lets icons of currencies jump out of a position in the world and then fly away. `scene` contains the world. */
export function dropMoney(world: World, scene: Container, { x, y }: Point, look: DropLook): void {
  const count = Mathf.random(0, look.most);
  for (let index = 0; index < count; index++) {
    const icon = world.createEntity();
    icon.srcZindex = srcZindex;
    icon.setScale(look.scale);
    icon.setPosition(x, y - 50);
    const picture = icon.addComponent(ImageComponent);
    picture.size = iconSize;
    picture.resource = R.getMoneyIcon(currencies[Mathf.random(0, currencies.length - 1)]!) ?? "";
    picture.offsetX = picture.offsetY = -0.5;
    jump(icon, y);
    tween<Entity>(icon)
      .to({ x: x + Mathf.randomRange(-150, 150) }, 900, ease.sineOut)
      .wait(1000)
      .call(() => collect(icon, scene, look));
  }
}

function jump(icon: Entity, ground: number): void {
  tween<Entity>(icon)
    .to({ y: ground - 50 - Mathf.randomRange(0, 50) }, 150)
    .to({ y: ground + Mathf.randomRange(-15, 15) }, 600 + Mathf.randomRange(0, 250), ease.bounceOut);
}

/**
 * Moves the icon from the world to the scene, so that it no longer moves with the view, and lets it fly to its goal.
 */
function collect(icon: Entity, scene: Container, { goal, flight }: DropLook): void {
  if (icon.disposed) return;
  const { world } = icon;
  const place = icon.toStage();
  const { x, y } = scene.fromStage(place.x, place.y);
  scene.addChild(icon);
  icon.setPosition(x, y);
  tween<Entity>(icon)
    .to({ ...goal, alpha: 0 }, flight, ease.cubicIn)
    .call(() => world.removeEntity(icon));
}
