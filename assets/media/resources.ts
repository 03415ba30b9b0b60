import type { Picture, Pictures } from "#assets/art/picture.ts";

/**
 * Resources outside the UI packages. Each file of this folder can export `resources` by their keys, and `sheets` of
 * pictures that are loaded together, by the key of the sheet. The kind of a value decides about the file: a picture
 * becomes a vector picture, bytes become a sound, and everything else becomes JSON.
 */
export type Resources = Record<string, Picture | Uint8Array | object>;
export type Sheets = Record<string, Pictures>;
