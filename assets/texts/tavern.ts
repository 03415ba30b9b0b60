/** The intelligence tasks of the tavern. */
export const tavernTexts: Record<number, string> = {
  20061: "加速",
};
