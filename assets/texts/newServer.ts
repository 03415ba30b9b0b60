/** The texts of the activities in the first weeks. */
export const newServerTexts: Record<number, string> = {
  20158: "这一天还没到，请耐心等待",
  20159: "第${0}${1}",
};
