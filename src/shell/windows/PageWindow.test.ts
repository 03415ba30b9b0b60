/*
 * Opens a window with seven tabs and follows them through locking, tapping and unlocking. The
 * OpenService made here decides which modules are closed and keeps the handlers that wait for
 * them, so the test opens a module by emptying the set and calling the handler itself. The window
 * records each selected page in a list, which is compared with the taps.
 */
import { beforeAll, expect, test } from "vitest";
import * as buttons from "#assets/ui/common/buttons.ts";
import * as frameLayouts from "#assets/ui/common/frames.ts";
import { tabbedFrame, tabStrip } from "#assets/ui/common/tabs.ts";
import { register } from "#declarations/classes.ts";
import type { Stage } from "#engine/Stage.ts";
import { component, part } from "#kit/layout/layout.ts";
import { setDebug } from "#shell/util/log.ts";
import { standInService } from "#tests/standIn.ts";
import { FairyGUI } from "./FairyGUI.ts";
import { PageWindow } from "./PageWindow.ts";
import { passTime, useLayouts, useStage } from "#tests/useLayouts.ts";
import { WindowOptionType } from "./WindowOptionType.ts";

const Tabs = tabStrip(["a", "b", "c", "d", "e", "f", "g"], { width: 300, tabWidth: 94 });
const Frame = tabbedFrame("Guild/Tabs", 7, "guild");
const GuildView = component({
  size: [640, 1136],
  children: { frame: part("Guild/Frame", [0, 0, 640, 1136]) },
});

/** Modules 3 and 5 are closed until the test opens them. */
const opening = {
  closed: new Set([3, 5]),
  heard: new Map<number, () => void>(),
  checkOpen: (module: number) => !opening.closed.has(module),
  // Holds one handler per module: a second one for the same module would replace the first.
  listenOpen: (module: number, handler: () => void) => void opening.heard.set(module, handler),
  removeListen: (module: number) => void opening.heard.delete(module),
};
standInService("OpenService", opening);

class GuildWindow extends PageWindow {
  readonly pages: number[] = [];
  constructor() {
    super("GuildView", "Guild", WindowOptionType.SCREEN);
  }
  override onLoad(): void {
    this.setTabData(1, { open: 3 });
    this.setTabData(2, { open: 5, openType: 2 });
  }
  override onPageSelected(): void {
    this.pages.push(this.pageIndex);
  }
}

let stage: Stage;

beforeAll(() => {
  setDebug(false);
  register("GuildWindow", GuildWindow);
  stage = useStage();
  useLayouts("common", buttons, frameLayouts);
  useLayouts("CommonPlus");
  useLayouts("Guild", { Tabs, Frame, GuildView });
});

test("Tabs of locked modules leave no gaps, and quick taps on other tabs all count", async () => {
  FairyGUI.open("GuildWindow");
  await passTime();
  const window = FairyGUI.getOpenUI("GuildWindow")[0] as unknown as GuildWindow;
  const places = () => window.frame.tabs.children.filter((tab) => tab.visible).map(({ x }) => x);
  // Seven tabs give six places: tab 1, tied to closed module 3, is hidden and the others close up
  // at steps of 100.
  expect(places()).toEqual([0, 100, 200, 300, 400, 500]);
  const tap = (index: number) => {
    // Worked out anew at each tap, because the strip may have moved since the last one.
    const { x, y } = window.getTabObj(index)!.toStage(20, 20);
    stage.touches.begin(x, y);
    stage.touches.end(x, y);
  };
  // The strip is still moving to the fourth tab when it is tapped again.
  tap(3);
  await passTime(120);
  tap(4);
  await passTime(400);
  expect(window.pages).toEqual([3, 4]);
  // The tab is visible but cannot be chosen yet.
  window.selectTab(2);
  // The refused choice must leave both the page and the strip's controller at 4, or the two would
  // disagree.
  expect([window.pageIndex, window.frame.tabs.getController("tabIndex")!.selectedIndex]).toEqual([4, 4]);
  opening.closed.clear();
  // Emptying the set tells nobody; the window learns of it through this call, and tab 1 then
  // returns as a seventh place.
  opening.heard.get(3)!();
  expect(places()).toEqual([0, 100, 200, 300, 400, 500, 600]);
});
