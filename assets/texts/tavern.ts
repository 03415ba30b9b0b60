/** The texts of the tavern and its intelligence tasks, by id. */
export const tavernTexts: Record<number, string> = {
  20061: "加速",
};
