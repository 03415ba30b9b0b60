/*
 * Draws ten times for a new player, then hands costOnce four rows about draws, a refresh and a
 * box. Three of them share one view and differ only in the control.
 */
import { HP_proto } from "#schema/schema.ts";
import type { TestClient } from "./TestClient.ts";
import { costOnce, onPage } from "./costOnce.ts";

/**
 * While itemList is hidden, the expression is false and yields no control.
 */
const market = (control: string) =>
  [`"QuarterBoxView"`, ["QuarterBoxView", `window.itemList.visible && ${control}`]] as const;

/** The points for ten draws open the first box. */
const drawTen = async (player: TestClient) =>
  void (await player.ask(HP_proto.code.ACTIVITY_201_DRAW_C, { type: 1, num: 10 }));

costOnce({ account: "gamblr", words: ["activity_403_1"], prepare: drawTen }, [
  ["ACTIVITY_403_DRAW", `["ActivityTimeMainView", 47]`, onPage("ActivityTimeMainView", "tenBtn")],
  ["ACTIVITY_201_DRAW_C", ...market("window.tenBtn")],
  ["ACTIVITY_201_REFRESH_C", ...market("window.freeBtn")],
  ["ACTIVITY_201_AWARD_C", ...market("window.boxList.cellAt(0)")],
]);
