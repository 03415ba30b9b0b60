import { svgFile } from "#assets/art/picture.ts";
import type { Resources, Sheets } from "#assets/media/resources.ts";
import { Failure } from "../failure.ts";
import type { Loaded } from "./modules.ts";
import { atlasOf, isPicture } from "./packages.ts";
import { Made } from "./resource.ts";

/** Builds the resources and sheets of one file in `assets/media`. */
export function makeMedia({ exports }: Loaded): Made {
  const made = new Made();
  for (const [file, values] of Object.entries(exports)) {
    for (const [key, value] of Object.entries((values.resources ?? {}) as Resources))
      addResource(made, key, value);
    for (const [key, pictures] of Object.entries((values.sheets ?? {}) as Sheets)) {
      const wrong = Object.keys(pictures).find((name) => !isPicture(pictures[name]));
      if (wrong) throw new Failure(file, `"${wrong}" in the sheet "${key}" is not a picture`);
      const { svg, size, frames } = atlasOf(file, pictures);
      const growing = Object.entries(pictures).flatMap(([name, { slice }]) => (slice ? [[name, slice]] : []));
      const slices = Object.fromEntries(growing);
      made.add(key, { type: "image", url: `${fileOf(key)}.svg`, size, parts: frames, slices }, svg);
    }
  }
  return made;
}

/** Adds a single resource by its key. The type of the value determines the type of the file. */
export function addResource(made: Made, key: string, value: Resources[string]): void {
  if (value instanceof Uint8Array) {
    // Some sounds are loaded by this address, whatever the real format of the file is.
    made.add(key, { type: "sound", url: `sound/${key.replace(/_([^_]+)$/, ".$1")}` }, value);
  } else if (isPicture(value)) {
    const size = [value.width, value.height] as const;
    made.add(key, { type: "image", url: `${fileOf(key)}.svg`, size }, svgFile(value));
  } else {
    made.add(key, { type: "json", url: `${fileOf(key)}.json` }, JSON.stringify(value));
  }
}

const fileOf = (key: string) => `media/${key.replace(/[._](png|jpg|json)$/, "")}`;
