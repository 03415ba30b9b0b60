/*
 * Merges the pictures of four modules into one table.
 */
import type { Pictures } from "#assets/art/picture.ts";
import { challengePictures } from "./challengePictures.ts";
import { unknownHero } from "./tenPictures.ts";
import { wheelPictures } from "./wheelPictures.ts";
import { wishPictures } from "./wishPictures.ts";

/**
 * Where two tables share a key, the later one wins.
 */
export const pictures: Pictures = { ...wishPictures, ...challengePictures, ...wheelPictures, unknownHero };
