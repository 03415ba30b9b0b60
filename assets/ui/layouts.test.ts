import { readdirSync } from "node:fs";
import { dirname } from "node:path";
import { expect, test } from "vitest";
import type { Layout } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { type TypeSize, typeSizes } from "#kit/layout/type.ts";
import { packages } from "#kit/packages.ts";
import { useGame } from "#tests/useGame.ts";
import { root } from "#tools/paths.ts";
import { MarqueeView } from "./common/marquee.ts";

interface Child {
  kind: string;
  box: Box;
  size?: TypeSize;
}

/** Properties that every component has. The types leave out children with these names. */
const known = ["name", "stage"];

const files = (readdirSync(`${root}assets/ui`, { recursive: true }) as string[]).filter((file) =>
  /^\w+\/(?!.*\.test).*\.ts$/.test(file),
);
const layoutsOf = async (file: string) =>
  Object.entries<Partial<Layout>>(await import(/* @vite-ignore */ `${root}assets/ui/${file}`));

test("No layout names a child like a member of its class", async () => {
  await useGame(...new Set(files.map(dirname)));
  const hidden: string[] = [];
  for (const file of files) {
    for (const [name] of await layoutsOf(file)) {
      const address = `${dirname(file)}/${name}`;
      const component = packages.find(address) && packages.create(address);
      for (const child of component?.children ?? []) {
        const field = Object.getOwnPropertyDescriptor(component, child.name)?.value;
        if (field && field !== child && !known.includes(child.name)) hidden.push(`${address}: ${child.name}`);
      }
    }
  }
  expect(hidden).toEqual([]);
});

test("All texts have one of the common sizes, or are big figures", async () => {
  const odd: string[] = [];
  // There is no room for larger texts in the bars over fighters.
  for (const file of files.filter((name) => !/^(BattleUI|BossStatus|GMorder)\//.test(name))) {
    for (const [layout, { children = {} }] of await layoutsOf(file)) {
      for (const [name, { kind, size }] of Object.entries(children as Record<string, Child>)) {
        if (kind === "text" && typeof size === "number" && size <= typeSizes.title)
          odd.push(`${file}: ${layout}.${name} has ${size}`);
      }
    }
  }
  expect(odd).toEqual([]);
});

test("Notices at the upper edge cover nothing that players read or tap", async () => {
  const covered: string[] = [];
  const [, strip] = MarqueeView.source.size;
  // There are no notices before the player has entered the game.
  for (const file of files.filter((name) => !name.startsWith("Preload/"))) {
    for (const [layout, { source, children = {} }] of await layoutsOf(file)) {
      // Pages of activities are lower, because they stand below the head of their window.
      if (source?.size[0] !== 640 || source.size[1] <= 948) continue;
      for (const [name, { kind, box }] of Object.entries(children as Record<string, Child>)) {
        // A child at the edge itself is the background or is placed by its class.
        if (["text", "part", "list"].includes(kind) && box[1] > 0 && box[1] < strip)
          covered.push(`${file}: ${layout}.${name}`);
      }
    }
  }
  expect(covered).toEqual([]);
});
