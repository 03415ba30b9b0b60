import type { Picture, Pictures } from "#assets/art/picture.ts";

/**
 * What stands outside the UI packages: every file of this folder may export `resources`, by their keys, and `sheets`
 * of pictures that are loaded together, by the key of the sheet. A value becomes a file by its kind: a picture a
 * vector picture, bytes a sound, anything else JSON.
 */
export type Resources = Record<string, Picture | Uint8Array | object>;
export type Sheets = Record<string, Pictures>;
