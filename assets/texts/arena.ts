/** The texts of the arena, by id. */
export const arenaTexts: Record<number, string> = {
  20136: "挑战成功",
  20137: "挑战失败",
  20138: "防守成功",
  20139: "防守失败",
};
