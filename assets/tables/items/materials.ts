/*
 * Lists the things that players collect and spend on features, as plans of items in four groups:
 * recruitment and entry, heroes, forging, and single places of the game. `usedAt` adds the columns
 * for a button that leads somewhere, and rows with only a `way` name their sources but get no such
 * button from here. The groups are joined in `materials`. The curios stay apart: they share one
 * `useway`, and after `things` has built them, a copy of each gets a common first line before its
 * own text.
 */
import { ItemUseType, QualityType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { things } from "./plan.ts";

const { green, blue, purple, orange, red } = QualityType;

/** The button "use" leads to the place where the item is used. */
const usedAt = (useway: number, ...way: number[]) => ({ usetype: ItemUseType.ITEM_USE_WAY, useway, way });

/**
 * The first number for `usedAt` is the place of use, the rest are the sources: `usedAt(70, 101)`
 * gives `useway` 70 and `way` [101]. With one number, as in `usedAt(170)`, the list of sources is
 * empty. Both may be the same place, as with 216. Rows without a last column have neither.
 */
const tickets = things({}, [
  [
    MoneyType.putongheyue,
    "普通合约",
    green,
    "money",
    "普通招募时使用，说不定就多一位战友。",
    usedAt(70, 101),
  ],
  [MoneyType.gaojiheyue, "高级合约", purple, "money", "高级招募专用，精英们看了都心动。", usedAt(70, 103)],
  [20_006, "限时合约", orange, "drawTicket", "超神召唤专用，过期不候。"],
  [20_007, "心愿合约", orange, "contract", "心愿招募时使用，写上名字，再把他抽出来。"],
  [MoneyType.fuyuanhuanlingfu, "福缘合约", purple, "money", "高级招募时优先使用，图个好彩头。", usedAt(70)],
  [MoneyType.wangpaiheyue, "王牌合约", orange, "money", "阵营招募时使用，直接请王牌出山。", usedAt(130, 103)],
  [MoneyType.wangpaijiaohuanka, "王牌交换卡", orange, "money", "用一位英雄，换同阵营的另一位。", usedAt(130)],
  [
    MoneyType.qingbaoshuaxinjuan,
    "情报刷新券",
    blue,
    "money",
    "刷新情报任务时使用，不满意就再来一批。",
    usedAt(170),
  ],
  [MoneyType.jingjitiaozhanquan, "竞技挑战券", blue, "money", "竞技场的门票，打完还想打。", usedAt(90, 103)],
  [
    MoneyType.soldierAssault,
    "突击令",
    purple,
    "money",
    "向世界首领发起突击。每天早上8点、中午12点和晚上6点起，首领旁的“补给”里有免费的。",
    usedAt(508),
  ],
  [MoneyType.RESONANCE_TICKET, "共鸣券", purple, "money", "解锁新的共鸣槽，让更多英雄跟上队伍。"],
  [
    MoneyType.TEACHER_VISIT_TICKET,
    "拜访券",
    blue,
    "money",
    "可以多拜访一次教官，没空也得见你。",
    usedAt(216, 216),
  ],
  [
    MoneyType.TEACHER_LEARN_TICKET,
    "研习券",
    purple,
    "money",
    "向教官研习时使用，名师收得多一点。",
    usedAt(216, 216),
  ],
  [107, "幸运券", orange, "bossTicket", "世界首领身上掉下来的，每晚8点开奖。", usedAt(508)],
]);

/**
 * Only the last row has a button for its use. The others just tell where to get more, so a player
 * starts from the hero and not from the item.
 */
const heroes = things({}, [
  [MoneyType.BADGE, "勇气徽章", blue, "money", "英雄进阶时使用，胆小的拿不动。", { way: [151, 101] }],
  [
    MoneyType.JinShenZhenming,
    "晋升证书",
    purple,
    "money",
    "晋升到7星及以上时使用，先要通过考核。",
    { way: [151, 105] },
  ],
  [
    MoneyType.JinShenLing,
    "荣耀晋升令",
    orange,
    "money",
    "晋升到11星及以上时使用，只认这一纸命令。",
    { way: [105] },
  ],
  [MoneyType.gongjidanbai, "攻击蛋白", red, "money", "攻击特训时使用，来一杯，出拳更重。", { way: [151] }],
  [
    MoneyType.shengmingdanbai,
    "生命蛋白",
    green,
    "money",
    "生命特训时使用，来一杯，挨打不疼。",
    { way: [151] },
  ],
  [MoneyType.freeVip, "荣耀之星", orange, "money", "不花钱也能点亮，越亮特权越高。", usedAt(240, 508)],
]);

/**
 * The id 2026 also stands in the prices of itemEquipEnchant.ts, and the two must stay equal. The
 * test for missing items reads only entries written as text, while those prices are lists of
 * numbers. The drops of the space-time illusion name 20021 and 20022 in the same way, but as text,
 * so the test covers them.
 */
const forging = things({}, [
  [2026, "改造图纸", purple, "map", "改造装备时使用，照着画就更上一层楼。", usedAt(83, 30)],
  [
    MoneyType.MEDAL_LEVEL,
    "勋章原石",
    blue,
    "money",
    "重铸勋章的材料，敲一敲，换一身新本事。",
    { way: [30, 151] },
  ],
  [20_031, "勋章石", purple, "medal", "精炼勋章的主要材料。", usedAt(82, 30, 151)],
  [20_021, "超级合金", blue, "ingot", "超级武器升级用，少一块都不转。", usedAt(180, 30, 151)],
  [20_022, "聚变电池", purple, "battery", "强化超级武器技能时使用，电足才放得响。", usedAt(180, 30, 155)],
  [20_023, "超武核心", orange, "core", "精炼超级武器用，装得越多，打得越疼。", usedAt(180, 30)],
  [2077, "能量矿石", blue, "stone", "升级武器核源的材料，挖土时就能捡到。", usedAt(180, 250)],
  [2078, "突破晶核", purple, "crystal", "突破武器核源的材料，就差它推一把。", usedAt(180, 250)],
  [2079, "贝塔粒子", orange, "battery", "突破贝塔核源时使用，看不见也摸不着。", usedAt(180)],
  [MoneyType.bloodItem, "血脉碎片", blue, "money", "可在血脉商店兑换，里面睡着一段血脉。", usedAt(31)],
  [20_044, "血脉核心", purple, "vial", "洗练血脉武器的材料。", usedAt(31)],
  [20_045, "血脉遗物", orange, "gem", "用它祈愿，可以得到血脉武器。", usedAt(31)],
]);

/**
 * The items for 250 share that number with the curios below. It is also among the marks in the
 * test of the item tables, so it passes there even without a way of that number.
 */
const places = things({}, [
  [MoneyType.guildSH, "守护之力", purple, "money", "献给军团守护者，它会记在心里。", usedAt(50)],
  [MoneyType.forceRobot, "强抢机器人", orange, "money", "抢红包时使用，抢到的加倍。", { way: [103] }],
  [MoneyType.chanzi, "铲子", blue, "money", "在沙雕大冒险里挖土，一铲一个坑。", usedAt(250)],
  [MoneyType.zhadan, "炸弹", red, "money", "在沙雕大冒险里炸开钢板，铲子不行它行。", usedAt(250)],
  [101, "生命药剂", green, "potion", "为一名英雄恢复一半的生命。", { way: [155] }],
  [102, "怒气药剂", orange, "potion", "让一名英雄立刻充满能量。", { way: [155] }],
  [103, "致命药剂", purple, "vial", "立刻击倒一名守卫。", { way: [155] }],
  [4009, "神秘英雄碎片", purple, "heroFragment", "到底是谁的？领取后揭晓。"],
]);

/**
 * The curios are not included, so code that needs every item of this kind has to take both lists.
 * Ids must differ across the groups as well as within them.
 */
export const materials = [...tickets, ...heroes, ...forging, ...places];

/** Things that lie buried in the fog tower. Its book has three volumes with four of them each. */
export const curios = things({ usetype: ItemUseType.ITEM_USE_WAY, useway: 250 }, [
  [2501, "挠不痒的羽毛", green, "feather", "三百年来，没有人笑过。"],
  [2502, "往上流的沙漏", green, "hourglass", "看久了会变年轻一点点。"],
  [2503, "只会唱歌的喇叭", green, "speaker", "跑调，但很投入。"],
  [2504, "会打喷嚏的玫瑰", green, "rose", "它对花粉过敏。"],
  [2511, "没有六点的骰子", blue, "dice", "上一位主人输得很惨。"],
  [2512, "第四名奖杯", blue, "trophy", "努力过，就值得纪念。"],
  [2513, "石化的烤肉", blue, "meat", "火候稍微大了点。"],
  [2514, "咬不动的苹果", blue, "apple", "牙医们的最爱。"],
  [2521, "据说长生的桃子", orange, "peach", "说这话的人已经不在了。"],
  [2522, "国王的名片", orange, "nameCard", "上面只写着：国王。"],
  [2523, "空空的红包", orange, "redPacket", "礼轻情意重。"],
  [2524, "跳得太快的心", orange, "heart", "它一定是看见了谁。"],
]).map((curio) => ({ ...curio, text: `可以激活沙雕大冒险的图鉴。\n${curio.text}` }));
