/** The texts of the expeditions, by id. */
export const expeditionTexts: Record<number, string> = {
  20124: "商路",
  20125: "荒漠",
  20126: "绝境",
  20127: "古道远征·${0}",
  20309: "斥候还没有找到对手",
};
