/*
 * Opens the help window with different numbers, one after the other, and compares title, list data
 * and height.
 */
import { beforeAll, expect, test } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { help } from "#assets/tables/help.ts";
import { openWindow } from "#tests/useLayouts.ts";
import type { HelpTipsView } from "./HelpTipsView.ts";
import "./HelpTipsView.ts";

beforeAll(async () => {
  await useGame("WarnTipsView");
});

const open = (id: number) => openWindow<HelpTipsView>("HelpTipsView", id);

test("Each help dialog shows its own title and text, and is as tall as the text needs", async () => {
  const shown = ({ title, contentList, ui }: HelpTipsView) => [title.text, contentList.data, ui!.height];
  const looks = shown(await open(52));
  const resonance = shown(await open(31));
  expect([looks[0], resonance[0]]).toEqual(["形象展示", "英雄共鸣"]);
  expect(resonance[1]).toEqual([help.rows.find(({ id }) => id === 31)!.text]);
  expect(resonance[2]).toBeGreaterThan(looks[2] as number);
  // The height is adjusted by a difference in onLoad, so going back from a taller text must give
  // exactly the first height again.
  expect(shown(await open(52))).toEqual(looks);
  // Without a row for the number, onLoad returns before it changes anything, so the content of 52
  // stays.
  expect(shown(await open(999))).toEqual(looks);
});
