import type { Lesson } from "./words.ts";

export const aside: readonly Lesson[] = [];
