/*
 * Loads the source files named after the features in the check tables, sets up the services and
 * expects `holderOf` to find something for each check.
 */
import { readdirSync } from "node:fs";
import { basename } from "node:path";
import { expect, test } from "vitest";
import { services } from "#shell/start/services.ts";
import { root } from "#tools/paths.ts";
import { checksByItem, checksByUseWay, firstChecks, holderOf } from "./redDotChecks.ts";

test("every feature that is asked for its red dots can answer", async () => {
  const checks = [...firstChecks, ...Object.values(checksByItem), ...Object.values(checksByUseWay)];
  const names = new Set(checks.map(([name]) => `${name}.ts`));
  const files = readdirSync(`${root}src`, { recursive: true }) as string[];
  for (const file of files.filter((file) => names.has(basename(file))))
    await import(/* @vite-ignore */ `${root}src/${file}`);
  // Comes after the imports, since files register their classes while they load.
  services.setup();
  expect(checks.filter((check) => !holderOf(check))).toEqual([]);
});
