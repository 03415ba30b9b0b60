/*
 * Turns a compact list of plans into the full hero records from which growth, draws and texts are
 * derived. Camp and star are read from the digits of the id, the rank comes from two short lists,
 * and the weapon from the hero's look. All this happens once, when the module loads, so the lists
 * must stand above the mapping. Changing an id therefore changes the hero's camp, strength and
 * text id as well.
 */
import { JobType } from "#declarations/heroes.ts";
import { type Camp, heroLook } from "#assets/art/heroLook.ts";
import type { ActiveSkill } from "./actives.ts";

/**
 * Short names for the jobs keep each plan on one line. `blast` is a job here, although a movie has
 * the same name.
 */
const {
  job_outPut: damage,
  job_ctl: control,
  job_help: support,
  job_ass: assassin,
  job_explode: blast,
} = JobType;

/**
 * The heroes. The id holds the camp (first digit), the stars at the start (third digit) and a number, from which the
 * weapon follows: choose a name and a skill that fit it. The last text is the trait that screens show. Each hero has a row
 * in `assets/art/heroLooks.ts` too, which says how somebody of that name looks.
 */
const plans: [id: number, name: string, job: JobType, active: ActiveSkill, trait: string][] = [
  // Modern
  [10101, "阿盾", control, "bash", "全连举盾最快的新兵"],
  [10201, "小满", support, "medkit", "口袋里总有三个急救包"],
  [10301, "老烟", damage, "burst", "退役前的最后一次任务"],
  [10302, "石磊", blast, "grenade", "听见响声才睡得着"],
  [10303, "安然", control, "bash", "站在她身后最安全"],
  [10401, "林哨", assassin, "snipe", "八百米外的一声轻响"],
  [10405, "苏晴", damage, "burst", "弹匣打空前不眨眼"],
  [10407, "韩锐", blast, "rockets", "能炸开的门从不敲"],
  [10502, "钟叔", support, "medkit", "从战场背回过整个连队"],
  [10505, "陆沉", assassin, "snipe", "专挑最虚弱的敌人下手"],
  [10506, "雷岳", control, "bash", "一面盾就是一道防线"],
  [10510, "赤锋", damage, "burst", "火力越猛，心情越好"],
  [10511, "温岚", blast, "command", "一声令下，万炮齐鸣"],
  // Conquest
  [20101, "芙莉", damage, "cleave", "斧头比她还重"],
  [20201, "桃桅", damage, "cleave", "第一个跳上敌船的人"],
  [20301, "白鸥", assassin, "ambush", "掠过海面，不留倒影"],
  [20302, "铁锚", control, "bash", "他站住，船就不动"],
  [20303, "奥尔德", control, "bash", "头盔上的角是自己赢来的"],
  [20401, "希尔妲", support, "warcry", "她的歌声能让人忘记伤痛"],
  [20403, "碧涛", blast, "whirl", "转起来连自己也停不下"],
  [20407, "独目", damage, "duel", "少一只眼，多一分准"],
  [20505, "罗刚", blast, "whirl", "哪里人多就往哪里冲"],
  [20506, "海萝", control, "bash", "浪再大也冲不倒她"],
  [20509, "玛格丹", damage, "cleave", "一斧劈开整排敌人"],
  [20510, "白鲸船长", blast, "tide", "大海听他的号令"],
  // Empire
  [30101, "菲儿", damage, "charge", "梦想成为骑士的侍从"],
  [30201, "奥托", support, "blessing", "祷告很长，治疗很快"],
  [30301, "卢卡", damage, "orbs", "熬夜背咒语的学徒"],
  [30302, "塞拉", damage, "duel", "决斗场上从未迟到"],
  [30304, "艾薇", blast, "pierce", "长枪所指，后排皆惊"],
  [30403, "莫格", control, "seal", "他让敌人闭嘴"],
  [30405, "维恩", assassin, "ambush", "影子比本人先到"],
  [30406, "布鲁诺", blast, "pierce", "一枪穿过两面盾"],
  [30504, "罗莎琳", damage, "charge", "玫瑰骑士团的先锋"],
  [30505, "雷恩", blast, "thunder", "把乌云当作坐骑"],
  [30508, "米洛", support, "hymn", "唱完一曲，全队痊愈"],
  [30509, "凯洛", blast, "pierce", "帝国最长的一杆枪"],
  [30511, "薇洛妮", control, "verdict", "她的判决没有上诉"],
  // Ancient
  [40101, "青芽", damage, "rain", "刚学会数清自己的箭"],
  [40201, "石翁", control, "frost", "剑比人老，人比石硬"],
  [40301, "叶隐", assassin, "hawk", "风停时，箭已出手"],
  [40304, "长庚", damage, "duel", "只在天亮前拔剑"],
  [40305, "听雪", support, "blessing", "指尖一点雪，伤口便愈合"],
  [40405, "流萤", damage, "rain", "夜空里最亮的箭雨"],
  [40406, "夜蝉", control, "seal", "一张符纸封住千言万语"],
  [40407, "红叶", blast, "venom", "箭头涂着秋天的毒"],
  [40503, "玄渊", blast, "thunder", "与雷霆下棋的人"],
  [40507, "云生", support, "hymn", "云过之处，枯木逢春"],
  [40509, "墨鸢", assassin, "hawk", "百步之外，取其要害"],
  [40511, "月衡", control, "ice", "她抬手，时间也结冰"],
  // Prehistoric
  [50101, "乌卡", damage, "charge", "追得上剑齿虎的女孩"],
  [50201, "石牙", control, "stomp", "用拳头敲核桃"],
  [50301, "雪牙", damage, "cleave", "雪原上最响的一声吼"],
  [50302, "赤尾", assassin, "charge", "草丛一动，猎物已倒"],
  [50305, "羽歌", damage, "venom", "向树蛙借来的毒液"],
  [50402, "鹿灵", support, "totem", "与先祖的灵魂同行"],
  [50403, "火棘", blast, "pierce", "从火山里捡回的长矛"],
  [50404, "熊巴", control, "stomp", "抱一抱，敌人就晕了"],
  [50504, "苍鹿", damage, "venom", "整片森林为她引弓"],
  [50505, "雷图", control, "stomp", "大酋长跺脚，大地发抖"],
  [50506, "迦娅", blast, "quake", "大地的怒火有了名字"],
  [50507, "夜枭", assassin, "hawk", "黑夜里只有他睁着眼"],
  // Future
  [60101, "零七", damage, "drones", "出厂第七天就上了战场"],
  [60201, "老铆", support, "nanobots", "没有他修不好的东西"],
  [60301, "青刃", assassin, "ambush", "刀光比数据流更快"],
  [60302, "星槎", blast, "rockets", "从轨道站带来的烟花"],
  [60306, "微光", control, "pulse", "随手就能断掉一座城的电"],
  [60402, "织影", assassin, "ambush", "雷达上从没有她的名字"],
  [60403, "琪拉", support, "nanobots", "纳米虫都听她的话"],
  [60404, "极光", damage, "drones", "身边永远跟着一群无人机"],
  [60502, "赫兹", control, "pulse", "调准频率，敌人就停机"],
  [60504, "澜星", blast, "orbit", "向卫星借来的一束光"],
  [60505, "以弦", damage, "drones", "计算好了每一颗子弹"],
  [60509, "零式", assassin, "phantom", "在你眨眼时挥出七刀"],
];

/** The best hero of each camp, and its legend. Their cards have special frames, and they can reach higher stars. */
const bests = [10510, 20509, 30509, 40509, 50504, 60504];
/**
 * Like the list above, this holds one id for each camp, and all of them start with five stars. An
 * id must match a plan exactly, or no hero receives the rank.
 */
const legends = [10511, 20510, 30511, 40511, 50506, 60509];
/**
 * The result serves as an index in `growth.ts`. Rank 1 adds 6% to the increase with each level and
 * allows star 13; rank 2 adds 12% and allows star 15. With rank 0, the initial star sets the
 * limit, for instance 10 for five stars.
 */
const rankOf = (id: number) => (legends.includes(id) ? 2 : bests.includes(id) ? 1 : 0);

/**
 * The order of the plans is kept, and the rift draws pick five-star heroes by their position
 * within a camp. Moving or inserting such a row can thus change which hero a week offers. Each
 * camp needs at least one of them.
 */
export const heroes = plans.map(([id, name, job, active, trait]) => {
  // The cast checks nothing, so the first of the five digits must be from 1 to 6. 30504 gives camp
  // 3.
  const camp = Math.floor(id / 10_000) as Camp;
  // For 30504, the division leaves 305 and the remainder is 5. Growth has values for initial stars
  // 1 to 5, so the second digit must stay 0.
  const star = Math.floor(id / 100) % 100;
  return {
    id,
    name,
    job,
    active,
    trait,
    camp,
    star,
    rank: rankOf(id),
    weapon: heroLook(id, camp).weapon,
  };
});
/**
 * Derived from the mapping above, so a field added there appears in the type by itself.
 */
export type HeroPlan = (typeof heroes)[number];

/** The text about a hero's special trait. */
export const traitTextOf = (hero: number) => 300_000 + hero;
/**
 * Keyed by text id rather than hero id: the trait of 10502 is found under 310502.
 */
export const traitTexts: Record<number, string> = Object.fromEntries(
  heroes.map(({ id, trait }) => [traitTextOf(id), trait]),
);
