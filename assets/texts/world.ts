/** The texts of the idle world and the chapters, by id. */
export const worldTexts: Record<number, string> = {};
