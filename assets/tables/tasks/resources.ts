import { MoneyType } from "#declarations/MoneyType.ts";

interface Resource {
  id: number;
  name: string;
  desc: string;
  /** The places where the player can get it: rows of `Jump`. */
  places: readonly number[];
}

const [contract, betterContract, alloy, firstArmour] = [20_004, 20_005, 20_021, 40_101];

/** The resources that make a player stronger, and the places where he can get them. */
export const resources: readonly Resource[] = [
  { id: MoneyType.DIADOM, name: "金条", desc: "任务、成就和升级都会送金条。", places: [191, 192] },
  { id: MoneyType.GOLD, name: "钻石", desc: "英雄升级、合成装备都离不开它。", places: [30, 32, 204, 191] },
  { id: MoneyType.CARD_EXP, name: "英雄经验", desc: "探索时间越长，攒得越多。", places: [30, 32, 191] },
  { id: contract, name: "普通合约", desc: "每天做完任务就能换几次招募。", places: [191, 192] },
  { id: betterContract, name: "高级合约", desc: "活跃度满100，宝箱里就有一张。", places: [191] },
  { id: MoneyType.BADGE, name: "勇气徽章", desc: "英雄进阶时要用，探索就能攒到。", places: [30] },
  { id: MoneyType.HERO_HB, name: "英雄徽章", desc: "解雇用不上的英雄，换回徽章。", places: [142] },
  { id: firstArmour, name: "装备", desc: "探索能捡到装备，三件合成一件更好的。", places: [30, 81] },
  { id: alloy, name: "超级合金", desc: "升级超级武器的材料。", places: [30, 180] },
];
