/*
 * Creates each component that the layout files export and checks that its children can be reached
 * as fields. A child whose name is already used by the component's class would be hidden, and code
 * that reads the field would get something else.
 */
import { readdirSync } from "node:fs";
import { dirname } from "node:path";
import { expect, test } from "vitest";
import { packages } from "#kit/packages.ts";
import { useGame } from "#tests/useGame.ts";
import { root } from "#tools/paths.ts";

/** What every component has for everybody: the types leave children of these names out. */
const known = ["name", "stage"];

test("no component hides a child behind what its class keeps for itself", async () => {
  // Takes files in folders only, without tests.
  const files = (readdirSync(`${root}assets/ui`, { recursive: true }) as string[]).filter((file) =>
    /^\w+\/(?!.*\.test).*\.ts$/.test(file),
  );
  await useGame(...new Set(files.map(dirname)));
  const hidden: string[] = [];
  for (const file of files) {
    for (const name of Object.keys(await import(/* @vite-ignore */ `${root}assets/ui/${file}`))) {
      const address = `${dirname(file)}/${name}`;
      // Exports that are no components, such as `columns` or `pictures`, are not found and are
      // skipped.
      const component = packages.find(address) && packages.create(address);
      for (const child of component?.children ?? []) {
        // Reads the own value without running a getter.
        const field = Object.getOwnPropertyDescriptor(component, child.name)?.value;
        if (field && field !== child && !known.includes(child.name)) hidden.push(`${address}: ${child.name}`);
      }
    }
  }
  // Comparing the whole list makes a failure name every hidden child.
  expect(hidden).toEqual([]);
});
