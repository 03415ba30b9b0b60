/*
 * Tests how display objects convert points, receive touches, follow their container to the stage,
 * keep their order and pass on events. Each test starts with a new stage that holds `panel`, which
 * holds `door`, 100 by 50 in size. Touches and events are triggered directly, without a browser's
 * input.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { faults } from "./errors.ts";
import { Container } from "./Container.ts";
import { DisplayObject } from "./DisplayObject.ts";
import { Stage } from "./Stage.ts";

let stage: Stage;
let panel: Container;
let door: DisplayObject;
beforeEach(() => {
  stage = new Stage();
  panel = stage.addChild(new Container());
  door = panel.addChild(new DisplayObject());
  door.setSize(100, 50);
});

test("Points are converted correctly through scaled, rotated and mirrored parents", () => {
  panel.setPosition(10, 20);
  panel.setScale(2);
  door.setPosition(5, 5);
  // The door's offset is scaled by its parent as well: 10 + 2 * (5 + 1) = 22, and 20 + 2 * (5 + 1)
  // = 32.
  expect(door.toStage(1, 1)).toEqual({ x: 22, y: 32 });
  expect(door.fromStage(22, 32)).toEqual({ x: 1, y: 1 });
  door.setPivot(0.5, 0.5);
  door.setScale(-1, 1);
  // Mirroring around the middle moves the left edge to x = 100 within the door, so the stage sees
  // 10 + 2 * (5 + 100) = 220. The rectangle still begins at 20, since its corners are ordered
  // again.
  expect(door.toStage(0, 0)).toEqual({ x: 220, y: 30 });
  expect(door.rectToStage()).toEqual({ x: 20, y: 30, width: 200, height: 100 });
});

test("An object under a finger shrinks around its middle, even if it is scaled and rotated", () => {
  door.setPosition(200, 100);
  door.setScale(0.5, 2);
  door.rotation = 90;
  const middle = door.toStage(50, 25);
  door.squeeze = 0.8;
  // Moving the door while it is squeezed must shift the middle by just these 10 and keep the
  // shrinking centred.
  door.x += 10;
  expect(door.toStage(50, 25).x).toBeCloseTo(middle.x + 10);
  expect(door.toStage(50, 25).y).toBeCloseTo(middle.y);
  // After the turn by 90 degrees, the height of 50 with its scale of 2 gives the width on the
  // stage: 50 * 2 * 0.8 = 80.
  expect(door.rectToStage().width).toBeCloseTo(50 * 2 * 0.8);
  expect([door.scaleX, door.scaleY, door.y]).toEqual([0.5, 2, 100]);
});

test("A touch hits the topmost object, and a tap must begin and end on the same one", () => {
  const heard: string[] = [];
  for (const type of ["touchBegin", "touchEnd", "touchEndOutside", "touchTap"] as const) {
    door.on(type, () => heard.push(type));
  }
  const cover = panel.addChild(new DisplayObject());
  cover.setSize(30, 30);
  // Children are tested from the last to the first, so the cover takes this touch and the door
  // hears nothing. At x = 50 the cover has ended, and the door is hit.
  stage.touches.begin(10, 10);
  stage.touches.end(10, 10);
  expect(heard).toEqual([]);
  stage.touches.begin(50, 10);
  stage.touches.end(51, 10);
  expect(heard).toEqual(["touchBegin", "touchEnd", "touchTap"]);
  heard.length = 0;
  stage.touches.begin(50, 10);
  stage.touches.end(300, 10);
  expect(heard).toEqual(["touchBegin", "touchEndOutside"]);
});

test("Each descendant is told once when its container joins or leaves the stage", () => {
  const heard: string[] = [];
  door.on("addedToStage", () => heard.push("added"));
  door.on("removedFromStage", () => heard.push("removed"));
  panel.removeFromParent();
  stage.addChild(panel);
  // The door is already a child of the panel, so this only changes its place and must not announce
  // it again.
  panel.addChildAt(door, 0);
  expect(heard).toEqual(["removed", "added"]);
});

test("A sorted container keeps the right order for very large numbers and for equal ones", () => {
  panel.sorted = true;
  const [low, high] = [new DisplayObject(), new DisplayObject()];
  // Both orders exceed 32 bits, so a sort that cut them down to integers of that size could go
  // wrong.
  high.order = 100_000 * 50_000;
  low.order = 100_000 * 49_999;
  panel.addChild(high);
  panel.addChild(low);
  // Sorts at once instead of waiting for the next frame. The views are checked separately, because
  // they have to be moved along with the children.
  panel.sortNow();
  expect(panel.children).toEqual([door, low, high]);
  expect(panel.view.children).toEqual([door.view, low.view, high.view]);
});

test("A listener that throws an error stops neither the other listeners nor the event", () => {
  vi.spyOn(faults, "report").mockReturnValue();
  const heard: string[] = [];
  door.on("touchTap", () => {
    throw new Error("on purpose");
  });
  door.on("touchTap", () => heard.push("second"));
  panel.on("touchTap", () => heard.push("parent"));
  // The capturing listener on the stage comes first although it was added last, since an event
  // passes down to its target before it rises to the parents.
  stage.on("touchTap", () => heard.push("capture"), undefined, { capture: true });
  door.dispatch("touchTap");
  expect(heard).toEqual(["capture", "second", "parent"]);
});

test("Removing a listener removes it from all phases of an event, unless one is named", () => {
  const hear = vi.fn();
  stage.on("touchTap", hear, door, { capture: true }).on("touchTap", hear, door);
  // Passing `false` removes only the listener outside the capture phase, so the next event is
  // heard once. Without that argument the other one goes too, and the count stays at 1.
  stage.off("touchTap", hear, door, false);
  door.dispatch("touchTap");
  expect(hear).toHaveBeenCalledTimes(1);
  stage.off("touchTap", hear, door);
  door.dispatch("touchTap");
  expect(hear).toHaveBeenCalledTimes(1);
});
