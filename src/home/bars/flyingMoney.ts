import { ShowItemType } from "#declarations/items.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { Point } from "#engine/geometry.ts";
import { ease, tween } from "#engine/Tween.ts";
import type { List } from "#kit/List.ts";
import { Img } from "#shell/resources/Img.ts";
import { signal } from "#shell/sound/signal.ts";
import { R } from "#shell/ui/R.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { kindOf } from "../cells/showItems.ts";
import type { RewardCell } from "../rewards/rewardCells.ts";
import type { ResourceBarLayer } from "./ResourceBarLayer.ts";
import { ShownMoney } from "./ShownMoney.ts";
import type { TopView } from "./TopView.ts";

const coins = 7;
const size = 44;
/** Milliseconds for the way apart, for the flight to the bar, and between two coins. */
const [apart, flight, spacing] = [180, 420, 35];
/** How many frames after a window has closed it is checked whether the bar is uncovered. */
const settling = 3;

/** Called when the window of these rewards closes: lets the money fly to the bar that shows it. */
export function collectMoney(rewards: List): void {
  const places = new Map<number, Point>();
  rewards.forEachRender((render) => {
    const { data, ui } = render as unknown as { data?: RewardCell; ui: DisplayObject };
    if (data && kindOf(data.type) === ShowItemType.ItemType_1) places.set(data.itemID, middleOf(ui));
  });
  if (!places.size) return;
  ShownMoney.inst.waitForCoins(Infinity);
  afterFrames(settling, () => {
    ShownMoney.inst.waitForCoins(apart + flight);
    const flown = [...places].filter(([currency, from]) => fly(currency, from));
    if (!flown.length) ShownMoney.inst.waitForCoins(0);
  });
}

function afterFrames(count: number, call: () => void): void {
  frames.nextFrame(count > 1 ? () => afterFrames(count - 1, call) : call);
}

/** Returns false if the flight would not be visible. */
function fly(currency: number, from: Point): boolean {
  const goal = iconsOf(currency).find(isMet);
  if (!goal) return false;
  signal("coins");
  const to = middleOf(goal);
  for (let index = 0; index < coins; index++) {
    const coin = MyGame.inst.topLayer.addChild(new Img(false));
    coin.touchable = false;
    coin.anchorX = coin.anchorY = 0.5;
    coin.setSize(size, size);
    coin.url = R.getMoneyIcon(currency) ?? "";
    place(coin, from);
    const x = coin.x + Mathf.randomRange(-60, 60);
    const y = coin.y + Mathf.randomRange(-50, 50);
    tween<Img>(coin)
      .to({ x, y }, apart, ease.quadOut)
      .wait(index * spacing)
      .to(coin.parent!.fromStage(to.x, to.y), flight, ease.quadIn)
      .call(() => coin.dispose());
  }
  return true;
}

function place(coin: Img, { x, y }: Point): void {
  const point = coin.parent!.fromStage(x, y);
  coin.setPosition(point.x, point.y);
}

/** All pictures of a currency in the bars, visible or not. */
function iconsOf(currency: number): DisplayObject[] {
  const [top] = FairyGUI.getOpenUI(WindowType.TopView) as TopView[];
  const { bar } = MyGame.inst.resourceBarLayer as ResourceBarLayer;
  return [top?.iconOf(currency), bar?.iconOf(currency)].filter((icon) => icon !== undefined);
}

/** Whether an object is not covered, so that a finger would hit it. */
function isMet(object: DisplayObject): boolean {
  const { x, y } = middleOf(object);
  let met = object.stage?.hitTest(x, y) ?? null;
  while (met && met !== object) met = met.parent;
  return met !== null;
}

function middleOf(object: DisplayObject): Point {
  const { x, y, width, height } = object.rectToStage();
  return { x: x + width / 2, y: y + height / 2 };
}
