import { expect, test } from "vitest";
import { StringUtils } from "./StringUtils.ts";

test("cells of pairs become lists", () => {
  expect(StringUtils.multiSplit("1:2;;3:x", [";", ":"], true)).toEqual([
    [1, 2],
    [3, "x"],
  ]);
});

test("phone numbers are known by their signs", () => {
  expect([StringUtils.isPhone("13800000000"), StringUtils.isPhone("12800000000")]).toEqual([true, false]);
});
