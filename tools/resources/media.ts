import { svgFile } from "#assets/art/picture.ts";
import type { Resources, Sheets } from "#assets/media/resources.ts";
import { Failure } from "../failure.ts";
import type { Loaded } from "./modules.ts";
import { atlasOf, isPicture } from "./packages.ts";
import type { Made } from "./resource.ts";

/** Writes the resources and sheets of one file of `assets/media`. */
export function makeMedia({ exports }: Loaded): Made {
  const made: Made = { files: {}, resources: {}, groups: {} };
  for (const [file, values] of Object.entries(exports)) {
    for (const [key, value] of Object.entries((values.resources ?? {}) as Resources))
      addResource(made, key, value);
    for (const [key, pictures] of Object.entries((values.sheets ?? {}) as Sheets)) {
      const wrong = Object.keys(pictures).find((name) => !isPicture(pictures[name]));
      if (wrong) throw new Failure(file, `"${wrong}" of the sheet "${key}" is no picture`);
      const { svg, size, frames } = atlasOf(file, pictures);
      const url = `${fileOf(key)}.svg`;
      made.files[url] = svg;
      made.resources[key] = { type: "image", url, size, parts: frames };
    }
  }
  return made;
}

/** Adds a single resource by its key; the kind of the value tells the kind of the file. */
export function addResource(made: Made, key: string, value: Resources[string]): void {
  if (value instanceof Uint8Array) {
    // Some sounds are asked for by this address, whatever the file really holds.
    const url = `sound/${key.replace(/_(\w+)$/, ".$1")}`;
    made.files[url] = value;
    made.resources[key] = { type: "sound", url };
  } else if (isPicture(value)) {
    const url = `${fileOf(key)}.svg`;
    made.files[url] = svgFile(value);
    made.resources[key] = { type: "image", url, size: [value.width, value.height] };
  } else {
    const url = `${fileOf(key)}.json`;
    made.files[url] = JSON.stringify(value);
    made.resources[key] = { type: "json", url };
  }
}

const fileOf = (key: string) => `media/${key.replace(/_(png|jpg|json)$/, "")}`;
