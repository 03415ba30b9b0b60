import { ItemUseType, QualityType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { things } from "./plan.ts";

const { green, blue, purple, orange, red } = QualityType;

/** The button "use" leads to where a thing is used. */
const usedAt = (useway: number, ...way: number[]) => ({ usetype: ItemUseType.ITEM_USE_WAY, useway, way });

const tickets = things({}, [
  [MoneyType.putongheyue, "普通合约", green, "contract", "签个字，说不定就多一位战友。", usedAt(70, 101)],
  [MoneyType.gaojiheyue, "高级合约", purple, "contract", "高级招募专用，精英们看了都心动。", usedAt(70, 103)],
  [20_006, "限时合约", orange, "contract", "限时招募专用，过期不候。"],
  [20_007, "心愿合约", orange, "contract", "写上心愿英雄的名字，再把它抽出来。"],
  [
    MoneyType.fuyuanhuanlingfu,
    "福缘合约",
    purple,
    "contract",
    "带着好运气的高级合约，招募时优先使用。",
    usedAt(70),
  ],
  [MoneyType.wangpaiheyue, "王牌合约", orange, "contract", "指定阵营，直接请王牌出山。", usedAt(130, 103)],
  [MoneyType.wangpaijiaohuanka, "王牌交换卡", orange, "card", "用一位英雄，换同阵营的另一位。", usedAt(130)],
  [MoneyType.qingbaoshuaxinjuan, "情报刷新券", blue, "ticket", "对今天的情报不满意？再来一批。", usedAt(170)],
  [
    MoneyType.jingjitiaozhanquan,
    "竞技挑战券",
    blue,
    "ticket",
    "竞技场的门票，打完还想打。",
    { img: "item_2006", ...usedAt(90, 103) },
  ],
  [MoneyType.soldierAssault, "突击令", purple, "flag", "集结全服士兵，向世界首领发起突击。", usedAt(508)],
  [MoneyType.RESONANCE_TICKET, "共鸣券", purple, "ticket", "让英雄在共鸣槽里更快安顿下来。"],
  [MoneyType.TEACHER_VISIT_TICKET, "拜访券", blue, "ticket", "教官没空？递上它再试试。", usedAt(216)],
  [MoneyType.TEACHER_LEARN_TICKET, "研习券", purple, "book", "教官的课，一张一节。", usedAt(216)],
  [107, "幸运奖券", orange, "ticket", "世界首领身上掉下来的，今晚八点开奖。", usedAt(508)],
]);

const heroes = things({}, [
  [
    MoneyType.BADGE,
    "勇气徽章",
    blue,
    "badge",
    "英雄进阶的证明，胆小的拿不动。",
    { img: "ui_1_icon_yqxz", way: [151, 101] },
  ],
  [
    MoneyType.JinShenZhenming,
    "晋升证书",
    purple,
    "book",
    "七星以上的英雄晋升时，要先通过考核。",
    { way: [151, 105] },
  ],
  [MoneyType.JinShenLing, "荣耀晋升令", orange, "book", "十一星以上的晋升，只认这一纸命令。", { way: [105] }],
  [MoneyType.gongjidanbai, "攻击蛋白", red, "vial", "特训后来一杯，出拳更重。", { way: [151] }],
  [MoneyType.shengmingdanbai, "生命蛋白", green, "vial", "特训后来一杯，挨打不疼。", { way: [151] }],
  [MoneyType.freeVip, "荣耀之星", orange, "star", "不花钱也能升的荣耀，靠它点亮。", usedAt(240, 508)],
]);

const forging = things({}, [
  [2026, "改造图纸", purple, "plan", "照着画，装备就能更上一层楼。", usedAt(83)],
  [MoneyType.MEDAL_LEVEL, "勋章原石", blue, "ore", "打磨成勋章之前，它只是块石头。", { way: [151] }],
  [20_031, "勋章石", purple, "ore", "精炼勋章的主要材料。", usedAt(82, 151)],
  [20_021, "武器零件", blue, "gear", "超级武器升级用，少一颗都不转。", usedAt(180, 151)],
  [20_022, "武器芯片", purple, "chip", "超级武器的技能都刻在上面。", usedAt(180, 155)],
  [20_023, "精炼合金", orange, "bar", "给超级武器换一身更硬的外壳。", usedAt(180)],
  [2077, "能量矿石", blue, "ore", "挖土时顺手捡的，超级武器的核心最爱吃。", usedAt(180, 250)],
  [2078, "突破晶核", purple, "crystal", "核心到了瓶颈，就差它推一把。", usedAt(180, 250)],
  [2079, "贝塔粒子", orange, "bolt", "看不见，摸不着，但武器知道它在。", usedAt(180)],
  [MoneyType.bloodItem, "血脉碎片", blue, "drop", "沉睡的血脉，可在血脉商店兑换。", usedAt(31)],
  [20_044, "血脉核心", purple, "drop", "洗练血脉武器的材料。", usedAt(31)],
  [20_045, "血脉遗物", orange, "drop", "用它唤醒一件血脉武器。", usedAt(31)],
]);

const places = things({}, [
  [MoneyType.guildSH, "守护之力", purple, "shield", "献给军团守护者，它会记在心里。", usedAt(50)],
  [MoneyType.forceRobot, "强抢机器人", orange, "robot", "抢红包时它的手最快。", { img: "item_2066" }],
  [MoneyType.chanzi, "铲子", blue, "shovel", "沙雕大冒险的老伙计，一铲一个坑。", usedAt(250)],
  [MoneyType.zhadan, "炸弹", red, "bomb", "挖不动的地方，就交给它。", usedAt(250)],
  [4009, "神秘英雄碎片", purple, "hero", "到底是谁的？领取后揭晓。"],
]);

export const materials = [...tickets, ...heroes, ...forging, ...places];

/** What lies buried in the fog tower and is collected in its book: four things for each of three volumes. */
export const curios = things({ usetype: ItemUseType.ITEM_USE_WAY, useway: 250 }, [
  [2501, "漏气的小黄鸭", green, "duck", "捏一下，叫半声。"],
  [2502, "没有底的贝壳", green, "shell", "能听见大海，也能看见大海。"],
  [2503, "不会响的铃铛", green, "bell", "夜里走路正合适。"],
  [2504, "笑过头的面具", green, "mask", "戴上就摘不下嘴角。"],
  [2511, "会游泳的小黄鸭", blue, "duck", "在水里比在岸上聪明。"],
  [2512, "装满沙子的贝壳", blue, "shell", "倒出来又是一片沙滩。"],
  [2513, "只响一次的铃铛", blue, "bell", "上一次响是三百年前。"],
  [2514, "睡着了的面具", blue, "mask", "请勿大声喧哗。"],
  [2521, "镀金小黄鸭", orange, "duck", "它的主人一定很无聊。"],
  [2522, "会唱歌的贝壳", orange, "shell", "只会一首，循环播放。"],
  [2523, "国王的铃铛", orange, "bell", "摇三下，早餐就来了。"],
  [2524, "两面派面具", orange, "mask", "正面微笑，背面更微笑。"],
]);
