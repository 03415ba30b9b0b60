/*
 * Follows the references between the hero tables and fails with a list of those that lead nowhere.
 * The ids of each table are first gathered into sets; then every row's references are looked up
 * there, and misses pile up as text until one assertion at the end.
 */
import { expect, test } from "vitest";
import { card } from "./card.ts";
import { cardCollection } from "./cardCollection.ts";
import { cardHold } from "./cardHold.ts";
import { cardStar } from "./cardStar.ts";
import { cardSteps } from "./cardSteps.ts";
import { starCap } from "./heroes/growth.ts";
import { languageConfig } from "./languageConfig.ts";
import { monster } from "./monster.ts";
import { skillActive } from "./skillActive.ts";
import { skillPassive } from "./skillPassive.ts";

const ids = (rows: readonly { id: number }[]) => new Set(rows.map(({ id }) => id));
/**
 * Number turns an empty entry into 0, which the filter drops together with a written 0, so ""
 * yields no ids.
 */
const idsIn = (text: string) =>
  text
    .split(",")
    .map(Number)
    .filter((id) => id);

test("All ids in the hero tables exist", () => {
  const known = {
    card: ids(card.rows),
    star: ids(cardStar.rows),
    step: ids(cardSteps.rows),
    hold: ids(cardHold.rows),
    skill: new Set([...ids(skillActive.rows), ...ids(skillPassive.rows)]),
    text: ids(languageConfig.rows),
  };
  const missing: string[] = [];
  // An id of 0 stands for no reference, such as the `nextId` that ends a chain, and is skipped.
  const check = (from: string, kind: keyof typeof known, id: number) => {
    if (id && !known[kind].has(id)) missing.push(`${from}: ${kind} ${id}`);
  };
  for (const row of card.rows) {
    check(row.name, "star", row.starBaseDefId);
    check(row.name, "step", row.stepsDefId);
    check(row.name, "text", row.desc1);
    for (const id of idsIn(row.holdId)) check(row.name, "hold", id);
  }
  for (const { id, nextId, skill, ...row } of cardStar.rows) {
    const name = `star ${id}`;
    check(name, "card", row.cardId);
    check(name, "star", nextId);
    for (const id of idsIn(skill)) check(name, "skill", id);
    // An array joins with commas, the separator within the columns too, so four columns become one
    // list. The number before the first underscore says who is needed; values up to 10,000 are not
    // looked up as cards.
    const materials = [row.cardTarget, row.cardCost, row.otherCostSame, row.otherCostUnSame].join();
    for (const entry of materials.split(",")) {
      const [who] = entry.split("_").map(Number);
      if (who! > 10_000) check(name, "card", who!);
    }
  }
  for (const { id, nextId } of cardSteps.rows) check(`step ${id}`, "step", nextId);
  for (const { id, nextId } of cardHold.rows) check(`training ${id}`, "hold", nextId);
  for (const row of cardCollection.rows) {
    check(`handbook ${row.id}`, "card", row.cardId);
    check(`handbook ${row.id}`, "star", row.starId);
    check(`handbook ${row.id}`, "step", row.stepId);
  }
  // An enemy's promotions depend on its star and level.
  const heroes = new Map(card.rows.map((row) => [row.id, row]));
  for (const { id, heroID, lv, star } of monster.rows) {
    // With star 6 and level 120, the cap of 145 leaves 120, so the offset is 5 + 1 = 6. With star
    // 5, the cap of 100 keeps it at 5.
    const isHigh = Math.min(lv, starCap(star)) > 100;
    check(`enemy ${id}`, "step", heroes.get(heroID)!.stepsDefId + Math.min(star, 5) + Number(isHigh));
  }
  expect(missing).toEqual([]);

  // Both kinds of skill share one set above, which would hide an id used twice.
  const skillIds = [...skillActive.rows, ...skillPassive.rows].map(({ id }) => id);
  expect(new Set(skillIds).size).toBe(skillIds.length);
});
