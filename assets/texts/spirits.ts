/** The texts of the hero spirits' battlefield, by id. */
export const spiritTexts: Record<number, string> = {
  20058: "挑战次数 ${0}/${1}",
  20059: "挑战次数 ${0}/${1}，${2}后恢复",
};
