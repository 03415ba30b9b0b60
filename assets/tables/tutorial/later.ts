import type { Lesson } from "./words.ts";

export const later: readonly Lesson[] = [];
