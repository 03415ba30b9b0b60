import { expect, test } from "vitest";
import { sourceFaults } from "./sourceFaults.ts";

const screen = (address: string) =>
  `import type { ShopView as layout } from "#assets/ui/Shop/views.ts";
   class ShopView extends windowOf<typeof layout, "face" | "frame">(\n  "${address}",\n  "FULL",\n) {}`;

test("faults that no compiler sees are named with their files", () => {
  const files = {
    "src/shop/a.ts": screen("Shop/ShopView"),
    "src/shop/b.ts": screen("Shop/SellView"),
    "src/shop/c.ts": 'import { d } from "./d.ts";\nregister("SkillTipsView", d);',
    "src/kit/lists/d.ts": 'import { e } from "../List.ts";\n  register(WindowType.SkillTipsView, e);',
    "src/kit/e.ts": 'import { f } from "../shell/f.ts";\nimport { g } from "#server/main.ts";',
    "src/kit/h.ts": 'import "../home/h.ts";\nimport "./i.ts";\nconst j = import("../shop/j.ts");',
    "src/kit/k.ts": 'type K = import("#home/k.ts").K;',
  };
  expect(sourceFaults(new Map(Object.entries(files))).map(({ text }) => text)).toEqual([
    '"SkillTipsView" is registered by src/shop/c.ts and by src/kit/lists/d.ts',
    'src/shop/b.ts shows "Shop/SellView" with the layout of "Shop/ShopView"',
    'src/kit/e.ts leaves its folder with "../shell/f.ts": write it from the root, as "#kit/List.ts"',
    'src/kit/e.ts imports the trial server, which is no part of the game: "#server/main.ts"',
    'src/kit/h.ts leaves its folder with "../home/h.ts": write it from the root, as "#kit/List.ts"',
    'src/kit/h.ts leaves its folder with "../shop/j.ts": write it from the root, as "#kit/List.ts"',
    "src/kit/k.ts has an import inside a type, which the linter doesn't see",
  ]);
});
