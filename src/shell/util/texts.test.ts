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
    static inst = { restrictMap: { 2: "cd", 1: "a.b", 3: "(" } };
  },
);

test("the first blocked word that is found is masked, letter by letter", () => {
  expect(checkMsg("xx a.b cd a.b axb")).toBe("xx *** cd *** axb");
  expect(checkMsg("axb (")).toBe("axb ***");
  expect([checkMsg("a.b", 2), checkMsg("axb", 2)]).toEqual(["", "axb"]);
});

test("arguments and replacements are plain text", () => {
  const args = [..."abcdefghijk"];
  expect(strFormat("%10 %1 %0%", ...args)).toBe("k b a%");
  expect(strFormat("%0", "%1", "x")).toBe("%1");
  expect(strReplace("a.b", ".", "$&")).toBe("a$&b");
});

test("names are known by their signs", () => {
  expect([isChineseAndLetter("英雄A"), isChineseAndLetter("英雄1")]).toEqual([true, false]);
});

test("texts are encoded whatever their signs", () => {
  expect(base64_decode(base64_encode("英雄"))).toBe("英雄");
  expect(md5("")).toBe("d41d8cd98f00b204e9800998ecf8427e");
  expect(md5("12345678901234567890123456789012345678901234567890123456789012345678901234567890")).toBe(
    "57edf4a22be3c955ac49da2e2107b67a",
  );
});

test("a line given by its corners has a value at each place between them", () => {
  expect(shaping001(15, [0, 10, 20], [0, 100, 0])).toBe(50);
  expect(() => shaping001(21, [0, 10, 20], [0, 100, 0])).toThrow("shaping001 error");
});
