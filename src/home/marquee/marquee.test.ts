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

test("notices pass one after the other, the long ones for longer; unknown ones are left out", () => {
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

test("what players have written changes neither the look nor the text around it", () => {
  push(1, "[size=90]{0}<b>boss</b>");
  const runs = parseMarkup(strip.txt.text);
  expect(runs).toEqual([{ text: "[size=90]{0}<b>boss</b>" }]);
});

test("the strip passes at the upper edge, and above it where a long screen leaves room", () => {
  const top = () => strip.toStage().y - MyGame.inst.y;
  const places = [1136, 1340, 1422].map((height) => {
    MyGame.inst.fit(640, height);
    return top();
  });
  MyGame.inst.fit(640, 1136);
  expect([strip.y, ...places]).toEqual([124, 0, -5, -24]);
});
