/*
 * Checks the skill editor from a setting to its effect on the heroes, and the choice fields by
 * themselves. One setting is turned into a skill, put into the scene's skill cache and played in a
 * battle whose clock the test moves by hand, until the health of the second team shows who was
 * hit. Pictures get an empty 404 reply, so the fight runs without them.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { frames } from "#engine/frames.ts";
import { http } from "#engine/http.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { logger } from "#shell/util/log.ts";
import { BattleScene } from "../replay/BattleScene.ts";
import { castsOf, createTempSkill, firstSettings, testReport } from "./HeroEditData.ts";
import { ListInput } from "./ListInput.ts";

beforeAll(() => {
  useTables(card, cardStar);
  // The steps of these fights take no real time. No skeleton would be loaded in time.
  http.fetch = async () => new Response(null, { status: 404 });
  vi.spyOn(logger, "error").mockImplementation(() => {});
});

test("The skill editor turns a setting into a skill that hits the chosen targets", async () => {
  const setting = { ...firstSettings()[1]![0]!, targets: [0, 4], times: 3 };
  expect(createTempSkill(setting).movie[0]).toEqual([
    undefined,
    0,
    1,
    2,
    undefined,
    0,
    undefined,
    0,
    3,
    0,
    7,
    0,
    0,
    0,
    "",
    "",
    "effect_atk2_001",
    "effect_atk3_001",
  ]);
  const scene = new BattleScene();
  const report = testReport();
  // "win" comes after the casts, because the loop below runs until the scene has ended.
  report.eventArr.push(...castsOf(setting).slice(0, 2), ["win"]);
  scene.skillConfigCache[setting.skillID] = createTempSkill(setting);
  scene.start(report);
  scene.startLoop();
  while (!scene.isEnd) {
    frames.step(50);
    // Each round lets pending promises finish, since stepping the frames alone would not run them.
    await new Promise(setImmediate);
  }
  // The last hit may still be on its way.
  await vi.waitFor(() => {
    frames.step(50);
    // Targets 0 and 4 drop from 10,000 to 9,800, and the other four stay untouched.
    expect(scene.heroArr2.map((hero) => hero!.hp)).toEqual([9800, 10_000, 10_000, 10_000, 9800, 10_000]);
  }, 20_000);
});

test("A choice field accepts a number or its text, and can hold several values", () => {
  const input = new ListInput("action");
  input.items = ["0", "1"].map((title) => ({ title, data: title }));
  input.data = 1;
  // The items hold texts, so the number 1 selects the item "1" and is read back as text.
  expect(input.data).toBe("1");
  const several = new ListInput("target", true);
  several.items = [0, 1, 2].map((data) => ({ title: String(data + 1), data }));
  several.data = [0, 2];
  expect(several.data).toEqual([0, 2]);
});
