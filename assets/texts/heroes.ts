/** The texts of the screens of heroes, by id. */
export const heroTexts: Record<number, string> = {};
