/*
 * Compares, by text alone, the address that a screen passes to a call like `windowOf` with the
 * layout whose type it names. The imports of a file become a map from local name to address, and
 * its calls are then looked up there. Without an argument, the files come from `src`.
 */
import { readdirSync, readFileSync } from "node:fs";
import { root } from "../paths.ts";

const imports = /import type \{([^}]*)\} from "#assets\/ui\/(\w+)\/[^"]+"/g;
/** `windowOf<typeof layout, …>("Package/Component"` */
const bases = /\w+Of<\s*typeof (\w+)[^;{}]*?>\(\s*"([^"]*)"/g;

/** A screen names its view twice: the layout gives it its types, the address brings it on the screen. */
export function wrongLayouts(files = sources()): { text: string }[] {
  return [...files].flatMap(([file, text]) => {
    const origins = new Map(
      [...text.matchAll(imports)].flatMap(([, names, folder]) =>
        names.split(",").map((entry) => {
          // `ShopView as layout` from the folder `Shop` maps `layout` to `Shop/ShopView`; without
          // an alias, the name itself is the key.
          const [name, alias = name] = entry.trim().split(" as ");
          return [alias, `${folder}/${name}`] as const;
        }),
      ),
    );
    // A layout that is not in the map has no known address, so its call is passed over.
    return [...text.matchAll(bases)]
      .filter(([, layout, address]) => origins.has(layout) && origins.get(layout) !== address)
      .map(([, layout, address]) => ({
        text: `${file} shows "${address}" with the layout of "${origins.get(layout)}"`,
      }));
  });
}

function* sources(): Iterable<readonly [file: string, text: string]> {
  for (const file of readdirSync(`${root}src`, { recursive: true }) as string[])
    if (file.endsWith(".ts")) yield [`src/${file}`, readFileSync(`${root}src/${file}`, "utf8")];
}
