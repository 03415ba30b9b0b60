import { expect, test } from "vitest";
import { isWebPage } from "./WebView.ts";

test("a web view shows pages and nothing that would run in the game's own", () => {
  const addresses = [
    "https://a.example/x",
    "http://a.example",
    "notice.html",
    "javascript:alert(1)",
    "data:text/html,x",
  ];
  expect(addresses.map(isWebPage)).toEqual([true, true, true, false, false]);
});
