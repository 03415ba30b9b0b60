/*
 * Checks which addresses `isWebPage` accepts.
 */
import { expect, test } from "vitest";
import { isWebPage } from "./WebView.ts";

test("A web view opens web pages, but no scripts or data addresses", () => {
  const addresses = [
    "https://a.example/x",
    "http://a.example",
    "notice.html",
    "javascript:alert(1)",
    "data:text/html,x",
  ];
  // The relative "notice.html" passes because it takes its protocol from the base address.
  expect(addresses.map(isWebPage)).toEqual([true, true, true, false, false]);
});
