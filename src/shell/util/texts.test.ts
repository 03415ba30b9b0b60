/*
 * Checks the text helpers and the interpolation against fixed results, while a class registered as
 * "MyClient" for the run supplies the blocked words.
 */
import { expect, test } from "vitest";
import { checkMsg } from "./blockedWords.ts";
import { base64_decode, base64_encode } from "./encoding.ts";
import { md5 } from "./md5.ts";
import { shaping001 } from "./shaping001.ts";
import { standIn } from "#tests/standIn.ts";
import { isChineseAndLetter, strFormat, strReplace } from "./texts.ts";

standIn(
  "MyClient",
  class {
    /**
     * Integer keys are enumerated in ascending order, so "a.b" comes before "cd"; its point must
     * match only a point.
     */
    static inst = { restrictMap: { 2: "cd", 1: "a.b", 3: "(" } };
  },
);

test("The first blocked word found is masked everywhere, letter by letter", () => {
  expect(checkMsg("xx a.b cd a.b axb")).toBe("xx *** cd *** axb");
  expect(checkMsg("axb (")).toBe("axb ***");
  expect([checkMsg("a.b", 2), checkMsg("axb", 2)]).toEqual(["", "axb"]);
});

test("Arguments and replacements are inserted as plain text", () => {
  const args = [..."abcdefghijk"];
  expect(strFormat("%10 %1 %0%", ...args)).toBe("k b a%");
  // An inserted "%1" is not replaced again, since all places are filled in a single pass.
  expect(strFormat("%0", "%1", "x")).toBe("%1");
  expect(strReplace("a.b", ".", "$&")).toBe("a$&b");
});

test("A valid name is recognised by its characters", () => {
  expect([isChineseAndLetter("英雄A"), isChineseAndLetter("英雄1")]).toEqual([true, false]);
});

test("Texts are encoded correctly as Base64 and MD5", () => {
  expect(base64_decode(base64_encode("英雄"))).toBe("英雄");
  expect(md5("")).toBe("d41d8cd98f00b204e9800998ecf8427e");
  // These 80 bytes and at least 9 of padding exceed one block of 64, so the state is carried into
  // a second.
  expect(md5("12345678901234567890123456789012345678901234567890123456789012345678901234567890")).toBe(
    "57edf4a22be3c955ac49da2e2107b67a",
  );
});

test("Values between the corners of a line are interpolated", () => {
  expect(shaping001(15, [0, 10, 20], [0, 100, 0])).toBe(50);
  expect(() => shaping001(21, [0, 10, 20], [0, 100, 0])).toThrow("shaping001 error");
});
