import type { Pictures } from "#assets/art/picture.ts";
import { spacePictures } from "./spacePictures.ts";

export const pictures: Pictures = { ...spacePictures };
