/*
 * Tests how values travel from observable items into views, and how the connection ends. The first
 * two tests use plain values and objects, the third a bare emitter. The last one needs real
 * components, so a small package with a panel and a button is registered before the tests run.
 */
import { beforeAll, expect, test } from "vitest";
import { Emitter } from "#engine/Emitter.ts";
import type { Button } from "#kit/Button.ts";
import "#kit/kit.ts";
import { packages } from "#kit/packages.ts";
import { bind } from "./bind.ts";
import { ViewBinding } from "./ViewBinding.ts";
import { type FairyButton, fairy } from "./view.ts";

beforeAll(() => {
  const button = { kind: "button", size: [10, 10], children: [] };
  const panel = {
    kind: "component",
    size: [100, 100],
    children: [
      { name: "title", kind: "text", box: [0, 0, 100, 20] },
      { name: "ok", kind: "part", src: "BindTest/button", box: [0, 20, 10, 10] },
    ],
  };
  packages.add({ name: "BindTest", components: { button, panel } } as never, () => undefined);
});

test("A bound value passes on each change until the binding is removed", () => {
  const { count } = bind.source({ count: 1 });
  const double = count.next((value) => value * 2);
  // A follower starts empty and is filled by the next change, so the initial 1 is not doubled.
  expect(double.value).toBeUndefined();
  count.value = 5;
  expect(double.value).toBe(10);
  double.dispose();
  count.value = 6;
  // Disposing clears the follower's value and detaches it from `count`, so 6 never arrives as 12.
  expect(double.value).toBeUndefined();
});

test("Bound values are written into a view until it is unbound", () => {
  const view = { title: { data: "", alpha: 1 } };
  const { name, alpha } = bind.source({ name: "", alpha: 1 });
  // The record form names the properties to set, here `data` and `alpha` of the member `title`.
  const binding = new ViewBinding(view, { title: { data: name, alpha } });
  binding.bind();
  name.value = "door";
  alpha.value = 0.5;
  binding.unbind();
  name.value = "window";
  // "window" is missing because `unbind` disposed the followers before that change.
  expect(view.title).toEqual({ data: "door", alpha: 0.5 });
});

test("Listeners of a list are added and removed together", () => {
  const heard: string[] = [];
  const emitter = new Emitter();
  // Types and handlers alternate, so the list must have an even length and keep this order.
  const events = bind.eventList(emitter, [
    "open",
    () => heard.push("open"),
    "close",
    () => heard.push("close"),
  ]);
  emitter.emit("open");
  events.unbind();
  emitter.emit("close");
  expect(heard).toEqual(["open"]);
});

test("The children of a component can be controlled by bound values", () => {
  const panel = packages.create("BindTest/panel");
  const { text } = bind.source({ text: "" });
  let taps = 0;
  const view = fairy(panel, { title: { text }, ok: { data: () => taps++ } });
  text.value = "hello";
  expect(view.title.data).toBe("hello");
  (view.ok as FairyButton).ui.dispatch("touchTap", {});
  // Null removes the tap listener and also clears the stored function.
  view.ok.data = null;
  (panel.child("ok") as Button).dispatch("touchTap", {});
  expect(taps).toBe(1);
  // The panel has no child "door", and the lookup fails before the empty record is examined.
  expect(() => fairy(panel, { door: {} })).toThrow("unkonw children: door");
});
