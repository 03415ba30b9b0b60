/** The texts of recruitment, by id. */
export const recruitmentTexts: Record<number, string> = {};
