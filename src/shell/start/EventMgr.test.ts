/*
 * Tests the event bus through the order in which its listeners are heard. Three named objects
 * serve as owners, and the shared handler hear adds the name of its owner to a list, so a result
 * such as "xyz" shows both who heard an event and when. The bus is static, so listeners are
 * removed after each test.
 */
import type { EventName } from "#shell/start/EventMgr.ts";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { faults } from "#engine/errors.ts";
import { EventMgr, ServerMessageEvent } from "./EventMgr.ts";

const { LOGINED: door, ENTER_HOME: bell } = GameEvent;
const [x, y, z] = [{ name: "x" }, { name: "y" }, { name: "z" }];
let heard: string[];
/**
 * Works only if the bus calls handlers with their owner as `this`.
 */
function hear(this: { name: string }): void {
  heard.push(this.name);
}

beforeEach(() => (heard = []));
afterEach(() => {
  for (const owner of [x, y, z]) EventMgr.removeEvents(owner);
  vi.restoreAllMocks();
});

function broken(): void {
  throw new Error("on purpose");
}

/** The listeners that hear the event, in order. */
function hearers(name: EventName): string {
  heard = [];
  EventMgr.dispatch(name);
  return heard.join("");
}

test("An owner has one listener for each event and keeps its place until it is removed", () => {
  const error = vi.spyOn(faults, "report").mockReturnValue();
  for (const owner of [x, y, z]) EventMgr.addEventListener(door, () => heard.push("old"), owner);
  // The first three calls replace a listener with different source text, and each is reported. The
  // second call for x passes the same handler and is not.
  for (const owner of [z, y, x, x]) EventMgr.addEventListener(door, hear, owner);
  // Each call makes a new function, but its source text is the same, so registering it twice
  // reports nothing.
  const listen = () => EventMgr.addEventListener("closeUI://Door", () => hear.call(x), x);
  listen();
  listen();
  expect(error.mock.calls.map(([message]) => message)).toEqual(Array(3).fill(expect.stringContaining(door)));
  expect(hearers(door)).toBe("xyz");
  // The handler given here was never registered. The owner and the name alone decide, so x is
  // removed and goes to the end when it registers again.
  EventMgr.removeEventListener(door, broken, x);
  EventMgr.addEventListener(door, hear, x);
  expect(hearers(door)).toBe("yzx");
  EventMgr.addEventListener(bell, hear, y);
  // Leaves y's listener for the other event in place.
  EventMgr.removeEventListener(door, hear, y);
  expect(hearers(bell)).toBe("y");
  EventMgr.removeEvents(y);
  expect(hearers(bell)).toBe("");
});

test("Listeners can be added and removed while an event is being sent", () => {
  EventMgr.addEventListener(
    door,
    function (this: typeof x) {
      hear.call(this);
      EventMgr.removeEvents(x);
      EventMgr.removeEvents(y);
      EventMgr.addEventListener(door, hear, x);
    },
    x,
  );
  EventMgr.addEventListener(door, hear, y);
  EventMgr.once(door, hear, z);
  // The first dispatch works on a copy of the list x, y, z. After x is called, y is skipped
  // because it was removed, and the new listener of x has to wait. By the second dispatch z has
  // used up its one call.
  expect(hearers(door)).toBe("xz");
  expect(hearers(door)).toBe("x");
});

test("A one-time listener can wait for the next event from inside its own call", () => {
  const again = () => {
    heard.push("!");
    // The bus removes a one-time listener before calling it, so this registers a new one that the
    // nested dispatch reaches. At the third call the length is 3, nothing is registered and the
    // nesting ends.
    if (heard.length < 3) EventMgr.once(door, again, x);
    EventMgr.dispatch(door);
  };
  EventMgr.once(door, again, x);
  expect(hearers(door)).toBe("!!!");
});

test("A listener that throws an error is logged and does not stop the others", () => {
  const error = vi.spyOn(faults, "report").mockReturnValue();
  EventMgr.addEventListener(door, broken, x);
  EventMgr.addEventListener(door, hear, y);
  expect(hearers(door)).toBe("y");
  expect(error).toHaveBeenCalledOnce();
});

test("A message id can be listened to as a number or as a text", () => {
  const params: unknown[] = [];
  EventMgr.addEventListener(1001, (event) => params.push(event.params), x);
  // The number 1001 and the text "1001" become the same key, so one event reaches both owners: x
  // notes the message and y the return code.
  EventMgr.addEventListener("1001" as unknown as EventName, (event) => params.push(event.retCode), y);
  EventMgr.dispatchEvent(new ServerMessageEvent(1001, 0, "hello"));
  // Dispatching no event is allowed and calls no listener.
  EventMgr.dispatchEvent(undefined);
  expect(params).toEqual(["hello", 0]);
});
