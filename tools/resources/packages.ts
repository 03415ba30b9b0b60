/*
 * Collects the layouts and pictures of one UI package into a single description, and records which
 * file each component comes from. The pictures are drawn onto one atlas, whose frames go into the
 * description before it is written as JSON. The resulting object keeps both the finished files and
 * the source data, because references can be checked only when the other packages are known.
 * Mistakes in the sources are thrown as a `Failure` with the file.
 */
import { isPlace } from "#assets/art/places.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import type { Layout } from "#kit/layout/layout.ts";
import type { ComponentSource, PackageSource } from "#kit/layout/source.ts";
import { Failure } from "../failure.ts";
import { makeAtlas } from "./atlas.ts";
import type { Loaded } from "./modules.ts";
import { Made } from "./resource.ts";

type Clips = NonNullable<PackageSource["clips"]>;

/** A UI package, with the data for checking references. */
export class MadePackage extends Made {
  /** The file that each component comes from. */
  readonly origins: Record<string, string> = {};

  constructor(readonly source: PackageSource) {
    super();
  }
}

/** Turns the sources of `assets/ui/NAME` into one JSON file and one atlas. */
export function makePackage(name: string, { exports }: Loaded): MadePackage {
  // `source` and `origins` belong to `made` and are filled in place below.
  const made = new MadePackage({ name, components: {}, pictures: {} });
  const { source, origins } = made;
  let pictures: Pictures = {};
  for (const [file, values] of Object.entries(exports)) {
    if (file.endsWith("/pictures.ts")) {
      pictures = checkPictures(file, values.pictures);
      // Clips are checked against the pictures of the same file, so these have to be read first.
      if (values.clips) source.clips = checkClips(file, values.clips as Clips, pictures);
    }
    for (const [key, value] of Object.entries(values)) {
      // Other exports, such as helper functions or the pictures themselves, are passed over.
      if (!isLayout(value)) continue;
      // Components of all files share one set of names, so a second one would silently replace the
      // first.
      if (key in origins) throw new Failure(file, `"${key}" is also a component of ${origins[key]}`);
      origins[key] = file;
      source.components[key] = writeOut(value);
    }
  }
  // This has to come before `JSON.stringify`, since it fills in `source.pictures`.
  if (Object.keys(pictures).length) addAtlas(made, pictures);
  made.add(name, { type: "json", url: `ui/${name}.json` }, JSON.stringify(source));
  made.addToGroup(name, name);
  // The set keeps a background that several components use from being listed twice in the group.
  for (const key of new Set(Object.values(source.components).flatMap(placesOf))) made.addToGroup(name, key);
  return made;
}

/**
 * The backgrounds of screens are loaded together with their package, so that the player does not see them appear
 * later.
 */
function placesOf({ children }: ComponentSource): string[] {
  // Besides loaders, a part can set icons for the children inside it, and these can be backgrounds
  // too.
  const named = children.flatMap((child) => {
    if (child.kind === "loader") return [child.url];
    return child.kind === "part" ? Object.values(child.inside ?? {}).map(({ icon }) => icon) : [];
  });
  return named.filter((key) => key !== undefined).filter(isPlace);
}

function addAtlas(made: MadePackage, pictures: Pictures): void {
  const { source } = made;
  const { frames, size, svg } = atlasOf(`assets/ui/${source.name}/pictures.ts`, pictures);
  for (const [key, { slice }] of Object.entries(pictures)) {
    source.pictures[key] = slice ? { frame: frames[key], slice } : { frame: frames[key] };
  }
  const key = `${source.name}_atlas0_png`;
  made.add(key, { type: "image", url: `ui/${source.name}.svg`, size }, svg);
  made.addToGroup(source.name, key);
}

/**
 * The atlas code does not know where its pictures come from, so its error, for example about too
 * large a size, gets the file here.
 */
export function atlasOf(file: string, pictures: Pictures): ReturnType<typeof makeAtlas> {
  try {
    return makeAtlas(pictures);
  } catch (error) {
    throw new Failure(file, (error as Error).message);
  }
}

function checkPictures(file: string, pictures: unknown): Pictures {
  if (!pictures) throw new Failure(file, `it has to export "pictures"`);
  for (const [name, picture] of Object.entries(pictures)) {
    if (!isPicture(picture)) throw new Failure(file, `"${name}" is not a picture`);
  }
  return pictures as Pictures;
}

function checkClips(file: string, clips: Clips, pictures: Pictures): Clips {
  // The frames of a clip are names of pictures. The first unknown one is reported.
  for (const [name, { frames }] of Object.entries(clips)) {
    const missing = frames.find((frame) => !(frame in pictures));
    if (missing) throw new Failure(file, `the clip "${name}" uses the missing picture "${missing}"`);
  }
  return clips;
}

export function isPicture(value: unknown): value is Picture {
  const picture = value as Partial<Picture> | undefined;
  // A missing width or height is also refused, because `undefined > 0` is false.
  return typeof picture?.svg === "string" && picture.width! > 0 && picture.height! > 0;
}

function isLayout(value: unknown): value is Layout {
  const layout = value as Partial<Layout> | undefined;
  // `typeof null` is "object" too, so the check still needs `?.` after it.
  return typeof layout === "object" && layout?.source?.kind !== undefined && layout.children !== undefined;
}

function writeOut({ source, children }: Layout): ComponentSource {
  // The object of children becomes a list in the same order: `{ titleTxt: { kind: "text" } }`
  // turns into `[{ name: "titleTxt", kind: "text" }]`.
  return { ...source, children: Object.entries(children).map(([name, child]) => ({ name, ...child })) };
}
