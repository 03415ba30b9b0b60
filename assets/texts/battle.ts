/** The texts of fights and lineups, by id. */
export const battleTexts: Record<number, string> = {};
