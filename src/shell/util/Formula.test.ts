/*
 * Checks the values that Formula gives to attributes, with p0, p1 and p2 as 1, 2 and 3.
 */
import { expect, test } from "vitest";
import { Formula } from "./Formula.ts";
import { standIn } from "#tests/standIn.ts";

standIn(
  "Attribute",
  class {
    static list = (text: string) => text.split(";").map((entry) => ({ value: Number(entry.split(":")[1]) }));
  },
);

const values = (attributes: { value: number }[]) => attributes.map((attribute) => attribute.value);

test("A talent grows with its level, and the bonuses of its levels add up", () => {
  expect(values(Formula.parseTeacherTalentAttr("1:5;2:6", 2, [1, 2, 3]))).toEqual([11, 11]);
  // Level 1 gives 1 + 2 + 3 = 6 and level 2 gives 4 + 4 + 3 = 11.
  expect(values(Formula.parseTeacherTalentSumAttr("1:5", 2, [1, 2, 3]))).toEqual([17]);
  // At level 0 the 5 from the text stays, unless keepBase is false.
  expect(values(Formula.parseTeacherTalentSumAttr("1:5", 0, [1, 2, 3]))).toEqual([5]);
  expect(values(Formula.parseTeacherTalentSumAttr("1:5", 0, [1, 2, 3], false))).toEqual([0]);
});
