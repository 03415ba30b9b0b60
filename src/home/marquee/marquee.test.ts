import { beforeAll, expect, test } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { parseMarkup } from "#engine/text/markup.ts";
import type { HPPushNotification } from "#schema/Notification_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { ChatService } from "#social/chat/ChatService.ts";
import "./MarqueeLayer.ts";
import type { MarqueeView } from "./MarqueeView.ts";

let queue: HPPushNotification[];
let strip: MarqueeView;

beforeAll(async () => {
  await useGame();
  MyData.user = { id: 1, json: {}, jsonExt: {} } as typeof MyData.user;
  queue = ChatService.ins.marqueeArray;
  EventMgr.dispatch(GameEvent.ENTER_GAME);
  [strip] = MyGame.inst.MarqueeLayer.children as MarqueeView[];
});

function push(notificationId: number, ...params: string[]): void {
  queue.push({ notificationId, params });
  EventMgr.dispatch(GameEvent.CHANNEL_TYPE_SYSTEM_LAMP);
}

function pass(time: number): void {
  for (let left = time; left > 0; left -= 20) frames.step(20);
}

const seen = () =>
  parseMarkup(strip.txt.text)
    .map(({ text }) => text)
    .join("");
const isShown = () => strip.getController("isShow")!.page === "shown";

test("Notices scroll one after another, long ones for longer, and unknown ones are skipped", () => {
  expect(isShown()).toBe(false);
  push(999_999);
  expect(isShown()).toBe(false);
  push(1, "one");
  push(999_999);
  push(1, "two ".repeat(100));
  expect([seen(), strip.txt.x]).toEqual(["one", 599]);
  pass(6000);
  expect([seen(), Math.round(strip.txt.x)]).toEqual(["one", 54]);
  pass(6020);
  expect(seen()).toMatch(/^two two/);
  const time = (12_000 / 545) * strip.txt.textWidth;
  pass(time - 100);
  expect(isShown()).toBe(true);
  pass(200);
  expect([isShown(), seen(), queue]).toEqual([false, "", []]);
});

test("Players' texts in a notice are not treated as markup or placeholders", () => {
  push(1, "[size=90]{0}<b>boss</b>");
  const runs = parseMarkup(strip.txt.text);
  expect(runs).toEqual([{ text: "[size=90]{0}<b>boss</b>" }]);
});

test("The strip of notices lies at the upper edge of the game, or above it on long screens", () => {
  const top = () => strip.toStage().y - MyGame.inst.y;
  const places = [1136, 1340, 1422].map((height) => {
    MyGame.inst.fit(640, height);
    return top();
  });
  MyGame.inst.fit(640, 1136);
  expect([strip.y, ...places]).toEqual([124, 0, -5, -24]);
});
