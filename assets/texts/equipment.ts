/** The texts of equipment, medals and weapons, by id. */
export const equipmentTexts: Record<number, string> = {};
