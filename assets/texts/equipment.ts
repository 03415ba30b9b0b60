/** The texts of equipment, medals and weapons, by id. */
export const equipmentTexts: Record<number, string> = {
  // Remodelling
  20176: "+",
  20177: "${0}${1}",
  20178: "${0}+${1}% → +${2}%",
  20179: " → ${0}",
  20180: "${0}：${1}${2}",

  20301: "改造中心",
};
