/*
 * Lists the amounts that a player can own as plans of items, so that rewards and prices can refer
 * to them by id. `accounts` and `counted` go through `things` with the same bag type, but only the
 * first gets an `itemtype`. A row holds id, name, quality, picture and text, and may end with
 * further columns, such as `way` for the sources or `img` for a picture named outright. The coins
 * of themes and the seals are generated from lists of names, with ids that run on from a first
 * number.
 */
import { GuildPoints, ItemBagType, QualityType, ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { things } from "./plan.ts";

const { green, blue, purple, orange, red } = QualityType;
/**
 * Shared by both lists under the name of the column, so it can be passed in shorthand. A change
 * here affects all currencies.
 */
const bagtype = ItemBagType.RESORCE;

/** Amounts that are part of the player's record. */
const accounts = things({ bagtype, itemtype: ShowItemType.ItemType_1 }, [
  [MoneyType.DIADOM, "金条", orange, "money", "招募、加速和商店都收的硬通货。"],
  [MoneyType.BIND_DIAMON, "金条", orange, "money", "招募、加速和商店都收的硬通货。", { img: "money1001" }],
  [MoneyType.GOLD, "钻石", blue, "money", "英雄升级和打造装备都要用，永远不嫌多。"],
  [MoneyType.EXP, "玩家经验", blue, "money", "攒够了，指挥官就升一级。"],
  [MoneyType.CARD_EXP, "英雄经验", purple, "money", "从战场上带回来的心得，英雄升级必备。"],
  [
    MoneyType.XUANSHANGJIFEN,
    "情报积分",
    purple,
    "money",
    "接一次情报任务花费2000点，探索可得。",
    { way: [30, 170] },
  ],
  [MoneyType.WARBREAK_EXP, "战令经验", purple, "money", "完成任务获得，提升荣耀战令的等级。"],
  [MoneyType.TIMESPACEPIECE, "时空碎片", purple, "money", "时空裂缝里掉出来的一角。"],
  [MoneyType.VACANT_POWER, "虚空行动力", blue, "money", "在虚空中行动会消耗它，随时间恢复。"],
  [MoneyType.SUPER_BOSS_ACTION, "体力", blue, "money", "挑战超凡首领会消耗它，随时间恢复。"],
  [MoneyType.zhufuzhi, "祝福值", orange, "money", "限时抽奖时积累，攒满了，下一抽必中大奖。"],
  [1016, "日活跃度", green, "medal", "完成每日任务获得，可开启当日宝箱。", { way: [191] }],
  [1017, "周活跃度", blue, "medal", "完成每周任务获得，可开启本周宝箱。", { way: [191] }],
  [MoneyType.friendvalue, "友情点", blue, "money", "好友互赠的心意，可用于友情招募。", { way: [203] }],
  [
    MoneyType.BLACK_MARKET_HB,
    "黑市积分",
    purple,
    "money",
    "可在黑市商店兑换，老板只认这个。",
    { way: [120] },
  ],
  [
    MoneyType.StarCoin,
    "星战声望",
    purple,
    "money",
    "可在星球商店兑换，在星球大战中闯出来的。",
    { way: [153, 106] },
  ],
  [MoneyType.zhangling, "战令徽记", orange, "money", "荣耀战令的奖励，可在荣耀商店兑换。", { way: [108] }],
  [
    MoneyType.GUILD_HB,
    "军团贡献",
    blue,
    "money",
    "军团研究和军团商店都要用，为军团出力就有。",
    { way: [52, 102] },
  ],
]);

/** The coins of a theme. Its boss, its draws and its daily gifts give them. */
const fromThemes = { way: [904, 906, 905] };
/**
 * The position decides the ids of the coins. A new theme belongs at the end, since one in the
 * middle would give the later themes other ids and their old coins another name.
 */
const themes = ["烈日", "皓月", "绿叶", "篝火"];
/**
 * The order matters here as well: the seven seals take seven ids in a row.
 */
const seals = ["星星", "爱心", "灯笼", "礼物", "烟花", "旗帜", "奖杯"];

/** Amounts that are items, but do not appear in the bag. */
const counted = things({ bagtype }, [
  [
    MoneyType.ARENA_POINT,
    "荣誉币",
    purple,
    "money",
    "可在竞技商店兑换，都是竞技场上赢来的。",
    { way: [90, 104] },
  ],
  [
    MoneyType.HERO_HB,
    "英雄徽章",
    purple,
    "money",
    "可在英雄商店兑换，告别英雄时留下的纪念。",
    { way: [142, 105] },
  ],
  [1024, "招募积分", blue, "drawTicket", "每次招募都会留下一点缘分。", { way: [70] }],
  [
    MoneyType.wangpaishenwang,
    "王牌声望",
    orange,
    "money",
    "可在招募商店兑换英雄，攒够了就点名要人。",
    { way: [130, 107] },
  ],
  [MoneyType.intro, "推荐信", orange, "money", "在时空裂缝招募英雄时使用。", { way: [70] }],
  [GuildPoints.experience, "军团经验", green, "medal", "攒够了，军团就升一级。", { way: [52] }],
  [GuildPoints.activity, "军团活跃", blue, "medal", "完成军团任务获得，提升自己的活跃等级。", { way: [51] }],
  [1023, "天梯币", blue, "money", "可在天梯商店兑换，每上一阶，口袋就沉一点。"],
  [1028, "段位勋章", blue, "money", "可在段位商店兑换，段位不会骗人，它也不会。"],
  [1031, "跨服币", blue, "money", "跨服竞技场上，四海通用。"],
  [1032, "随缘币", blue, "money", "随机商店里卖什么，全看缘分。"],
  [1035, "冠军币", orange, "money", "冠军对抗赛的纪念，可在冠军商店兑换。"],
  [1039, "巅峰币", red, "money", "可在巅峰商店兑换，站上巅峰的人才有。"],
  [MoneyType.warMerit, "军团战功", purple, "medalFight", "军团战据点的收益，可在军团商店兑换。"],
  [MoneyType.kongqueshi, "孔雀石", purple, "money", "升级芯片的材料，据说会开屏。", { way: [30] }],
  [2010, "委托信物", purple, "money", "集齐后，可以领取契约委托的奖励。"],
  [MoneyType.youqingyinji, "友情印记", blue, "money", "友谊的小船刻下的记号。", { way: [203] }],
  [MoneyType.shuijin, "幻彩水晶", purple, "money", "限时抽奖的结晶，可在水晶商店兑换。", { way: [906] }],
  [
    MoneyType.THEME_HERO_MONEY,
    "主题英雄币",
    orange,
    "money",
    "限时抽奖和每日商店都收它。",
    { way: [905, 908] },
  ],
  [MoneyType.LUCKY_HB_1, "黑市银币", blue, "money", "黑市抽奖的入场券，银色那种。", { way: [191, 103, 120] }],
  [
    MoneyType.LUCKY_HB_2,
    "黑市金币",
    orange,
    "money",
    "黑市抽奖的入场券，金色那种。",
    { way: [191, 103, 120] },
  ],
  ...themes.flatMap((theme, index) => {
    // Each theme takes two ids, silver first and gold right behind it. The third theme, with index
    // 2, gets the first number plus 4 and plus 5, so the four themes fill eight ids without a gap.
    const silver = MoneyType.DROP_EXCHANGE_1 + 2 * index;
    // `as const` keeps each row a tuple. Without it TypeScript would widen the rows to arrays of
    // mixed values, and the position of a value would no longer tell its type.
    return [
      [silver, `${theme}银币`, blue, "money", `${theme}主题活动的兑换币。`, fromThemes],
      [silver + 1, `${theme}金币`, orange, "money", `${theme}主题活动的稀有兑换币。`, fromThemes],
    ] as const;
  }),
  ...seals.map((seal, index) => {
    // The first seal has the number of the constant itself, the last one that number plus 6. These
    // ids must stay free of other items.
    const id = MoneyType.XIANSHIDAOJU1 + index;
    return [
      id,
      `${seal}印章`,
      green,
      "money",
      "限时活动掉落，活动结束前记得兑换，剩下的会换成钻石。",
    ] as const;
  }),
  ...[1, 2, 3, 4, 5, 6].map(
    (stage) => [10_100 + stage, `挑战令·${stage}`, blue, "fightTicket", "挑战boss活动的兑换凭证。"] as const,
  ),
  [10_450, "技能点券", blue, "money", "技能商店的硬通货。"],
  [11_001, "转盘币", red, "money", "转转乐每转一次用一枚，手气另算。", { img: "money2007" }],
]);

/**
 * The accounts come first, then the counted amounts, each in the order written above. An id may
 * stand in only one of the two lists, because the test of the item tables rejects duplicates.
 */
export const currencies = [...accounts, ...counted];
