/** The texts of the rankings, by id. */
export const rankingTexts: Record<number, string> = {
  20074: "战力",
};
