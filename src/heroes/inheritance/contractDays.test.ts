/*
 * Checks the limits of a contract's length as a table: days left in the week, payouts taken, and
 * the expected most, explains and needsCard.
 */
import { expect, test } from "vitest";
import { contractDays } from "./contractDays.ts";

const day = 86_400;

test.each([
  ["without a card one day, and a tap tells of the card", 7, undefined, [1, true, true]],
  ["without a card on the last day", 1, undefined, [1, false, true]],
  ["3 payouts left on a Monday", 7, 27, [4, true, false]],
  ["10 payouts left on a Monday", 7, 20, [7, false, false]],
  ["10 payouts left on a Saturday", 2, 20, [2, false, false]],
  ["the card has paid out", 7, 30, [1, true, true]],
])("Possible days of a contract: %s", (_, days, taken, expected) => {
  // One second less than full days still rounds up: 7 days give 604799 seconds and count as 7.
  const { most, explains, needsCard } = contractDays(days * day - 1, taken);
  expect([most, explains, needsCard]).toEqual(expected);
});
