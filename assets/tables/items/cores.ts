import { EquipType, ItemBagType, ItemUseType, QualityType } from "#declarations/items.ts";
import { things } from "./plan.ts";

/** The names of the camps and of their cores, by the number of the camp. */
const camps = ["现代", "征服", "帝国", "上古", "史前", "未来"];
const levels: [name: string, quality: QualityType][] = [
  ["初级", QualityType.green],
  ["中级", QualityType.blue],
  ["高级", QualityType.purple],
  ["超级", QualityType.orange],
  ["终极", QualityType.red],
];

/** The cores of each camp, from the first level to the last. */
export const cores = camps.flatMap((camp, index) =>
  levels.map(([name, quality], place) => ({
    id: 101_001 + 100 * index + place,
    camp: index + 1,
    level: place + 1,
    isLast: place === levels.length - 1,
    name: `${name}${camp}核芯`,
    quality,
  })),
);

export const coreItems = cores.flatMap(({ id, camp, level, name, quality }) =>
  things({ bagtype: ItemBagType.CARRIER, usetype: ItemUseType.CARRIER, position: EquipType.looking }, [
    [id, name, quality, "core", "插进胸口就能变强，别问插哪儿。", { star: level, race: camp, way: [30] }],
  ]),
);
