/*
 * Checks one paid pack from the decision to show it, through its texts and its order, to its
 * disappearance. The visibility rules are asked directly, while the panel is put on the stage and
 * filled as in the game.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { pretend } from "#engine/device.ts";
import type { Stage } from "#engine/Stage.ts";
import { net } from "#net/net.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { passTime } from "#tests/useLayouts.ts";
import { GodGiftRender } from "./GodGiftRender.ts";

let stage: Stage;
beforeAll(async () => void (stage = await useGame()));
afterEach(() => vi.restoreAllMocks());

test("A pack shows its contents and price, and is offered until it is bought", async () => {
  MyData.user = Object.assign(new UserData(), { level: 1, json: {} });
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
  // The opening check is forced to true, so the refusals of 1 and 7 come from the other
  // conditions.
  expect([1, 7, 9].map((gift) => GodGiftRender.checkIsShow(gift))).toEqual([false, false, true]);
  const panel = GodGiftRender.createObj();
  stage.addChild(panel.ui);
  panel.setData(9);
  // `setData` only asks for a redraw, so the texts can be read after time has passed.
  await passTime();
  expect([panel.discount.text, panel.limit.text, panel.btnBuy.title, panel.list.data.length]).toEqual([
    "2888%",
    "本月限购1次",
    "68元",
    3,
  ]);
  const order = vi.spyOn(net, "genPayOrder").mockReturnValue();
  panel.btnBuy.emit("touchTap");
  expect(order).toHaveBeenCalledWith(3002, 68, "快速决战礼包");
  MyData.rechargeRightData = partly({ 2: { id: 2 } });
  expect(GodGiftRender.checkIsShow(9)).toBe(false);
  // The purchase is taken back first. Otherwise the pack would stay hidden because of it, and the
  // check for iOS would prove nothing.
  MyData.rechargeRightData = {};
  pretend({ system: "iOS" });
  expect(GodGiftRender.checkIsShow(9)).toBe(false);
});
