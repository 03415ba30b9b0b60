/*
 * Builds the items for army souls: the materials that raise them and one card per soul. A card's
 * id follows from its quality and its place in the name lists, so a name inserted before others
 * shifts their ids. `soulCards` repeats the same formula and has to change together with the
 * items.
 */
import { ItemUseType, QualityType } from "#declarations/items.ts";
import { things } from "./plan.ts";

/**
 * The position sets quality and ids: the first colour gets quality 1, stone 5001 and fragment
 * 5011.
 */
const qualities = ["绿", "蓝", "紫", "橙", "红"];

/**
 * The names of the army souls, by quality from 2 to 6. The number of a soul's card is 5000 + 100 × quality + its
 * position.
 */
export const soulNames: Record<number, string[]> = {
  6: ["祖龙"],
  5: ["法皇", "龙皇", "武皇"],
  4: ["僧王", "明王", "地藏王", "骑士王", "毒王", "猴王"],
  3: "狼爪 罗刹 大将 宗师 不假仙 火太子 药华佗 霹雳火 血斧 裁决者 影将臣 傀儡师".split(" "),
  2: (
    "怒斧者 自然法师 灵魂法师 剑护卫 盗贼 铁锤 修理师 独眼海盗 士兵 绿兜斧手 毒法师 骨灵法师 青铜剑卫 女贼 毒锤 " +
    "修复工 紫兜斧手 永夜法师 空间法师 白银剑卫 刺客 猛锤者 锻造师傅 锻造徒弟 老锤工 爱心法师 冷焰法师 黄金剑卫 暗影者 老修理工"
  ).split(" "),
};

/** The cards of all souls, from the highest to the lowest. */
export const soulCards: readonly number[] = [6, 5, 4, 3, 2].flatMap((quality) =>
  soulNames[quality]!.map((_, index) => 5001 + 100 * quality + index),
);

/**
 * The keys of `soulNames` are one above the item quality. The second name under 5 gets id 5502,
 * quality 4 and picture `soul_5002`.
 */
export const souls = [
  ...things({ usetype: ItemUseType.ITEM_USE_WAY, useway: 213 }, [
    [5000, "军魂结晶", QualityType.blue, "gem", "激活和提升军魂都离不开它。"],
    ...qualities.flatMap(
      (color, index) =>
        [
          [5001 + index, `${color}色破魂石`, index + 1, "stone", `${color}色军魂突破时使用。`],
          [5011 + index, `${color}色军魂碎片`, index + 1, "heroFragment", `可代替任意${color}色军魂卡。`],
        ] as const,
    ),
  ]),
  ...things(
    { usetype: ItemUseType.ITEM_USE_WAY, useway: 212 },
    Object.entries(soulNames).flatMap(([quality, names]) =>
      names.map(
        (name, index) =>
          [
            5001 + 100 * Number(quality) + index,
            `军魂·${name}`,
            Number(quality) - 1,
            "heroCard",
            `激活和提升军魂“${name}”。`,
            { img: `soul_${1000 * Number(quality) + index + 1}` },
          ] as const,
      ),
    ),
  ),
];
