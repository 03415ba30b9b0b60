/*
 * Builds the table with the titles and texts of mails by their number. The letters are grouped by
 * subject, gathered into one map by number, and then looked up for each number in `ids`; a number
 * without a letter gets a general text and an empty title. Small helpers supply the greeting, the
 * highlighting and the usual sentence about a place in a ranking. The placeholders stay in the
 * texts as they are, to be filled in when a mail is shown.
 */
import { table } from "#declarations/tables.ts";

/** The title and the text of a kind of mail. */
export interface MailIdConfigRow {
  /** The field `MailId` of a mail. */
  ID: number;
  /**
   * Marked-up text. In most mails, "{0}" is the player's name. "{1}" and the following ones are the values that the
   * mail brings.
   */
  content: string;
  /**
   * Empty for numbers without a letter of their own; such mails bring their title themselves.
   */
  name: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    MailIdConfig: MailIdConfigRow;
  }
}

/**
 * The text goes in unchanged, so a placeholder inside survives: "{1}" becomes
 * "[color=#ffd36a]{1}[/color]".
 */
const matters = (text: string) => `[color=#ffd36a]${text}[/color]`;
/**
 * Only for mails in which "{0}" is the player. The four reports on arena fights (10, 11, 12 and
 * 35) leave it out, because there "{0}" is the opponent.
 */
const toYou = "{0}指挥官：\n\n";

/** A mail with the reward for a place in a ranking. Its first line says which ranking it was or how it went. */
const ranked = (line: string, place = "{1}") =>
  `${toYou}${line}\n您排在第${matters(place)}名，奖励随信送到，请当面点清。`;

/**
 * The order matters: the map takes its key from the first entry, and the table reads the title and
 * the text by position.
 */
type Letter = [id: number, name: string, content: string];

const arena: Letter[] = [
  [1, "竞技场-每日排名奖励", ranked("今天的竞技场又打坏了三张桌子，好在账已经算清。")],
  [2, "竞技场-赛季排名奖励", ranked("一个赛季打下来，看台上已经有人会唱您的名字了。")],
  [
    10,
    "竞技场-防守成功",
    `${matters("{0}")}前来挑战，敲了半天门，又灰头土脸地回去了。\n防守阵容说：茶都没凉。\n\n积分变化：${matters("{1}")}`,
  ],
  [
    11,
    "竞技场-挑战对手失败",
    `这一次，${matters("{0}")}站到了最后。\n换个阵容，再去敲他的门！\n\n积分变化：${matters("{1}")}`,
  ],
  [
    12,
    "竞技场-防守失败",
    `${matters("{0}")}趁您不在，攻破了防守阵容。\n英雄们都没事，就是很想讨回来。\n\n积分变化：${matters("{1}")}`,
  ],
  [
    35,
    "竞技场-挑战对手成功",
    `漂亮！${matters("{0}")}没能挡住您的英雄。\n看台上的欢呼声，城里都听得见。\n\n积分变化：${matters("{1}")}`,
  ],
  [34, "跨服天梯排行奖励", `${toYou}天梯很高，风也很大，您爬得比谁都稳。\n这是本次排行的奖励。`],
  [50, "冠军对抗赛-排名奖励", ranked("冠军对抗赛落幕，彩带还没扫完，奖品先送到了。")],
  [51, "冠军对抗赛-竞猜成功奖励", `${toYou}您猜中了！\n眼光这么准，要不要考虑来当解说？奖励请收好。`],
  [52, "冠军对抗赛-竞猜错误奖励", `${toYou}这次没有猜中，冠军自己也很意外。\n一点心意，祝您下次慧眼识人。`],
  [124, "冠军对抗赛-开赛提示", `${toYou}冠军对抗赛开赛了！\n阵容排好，嗓子养好，赛场见。`],
];

/**
 * The meaning of "{1}" depends on the mail. In 36 it is the damage and the place moves to "{2}",
 * so `ranked` does not fit there; in 110 and 111 it is the winning number.
 */
const bosses: Letter[] = [
  [24, "世界首领-伤害排名奖励", ranked("世界首领倒下时，还在打听是谁下手最重。")],
  [
    36,
    "实训基地-伤害排名奖励",
    `${toYou}训练木桩申请退休，理由是您打出了${matters("{1}")}点伤害。\n您排在第${matters("{2}")}名，奖励随信送到。`,
  ],
  [100, "英灵战场-伤害排名奖励", ranked("英灵们说，好久没有打得这么痛快了。")],
  [
    101,
    "英灵战场-幸运奖励",
    `${toYou}英灵战场上有一份幸运奖，今天它认准了第${matters("{1}")}名。\n对，就是您！`,
  ],
  [
    110,
    "世界首领幸运券-恭喜中奖啦",
    `${toYou}快看看手里的幸运券！\n今晚的中奖号码是${matters("{1}")}，和您的一模一样。奖品在信里，请坐稳了再打开。`,
  ],
  [
    111,
    "世界首领幸运券-未中奖",
    `${toYou}今晚的中奖号码是${matters("{1}")}，和您擦肩而过。\n好运气只是迟到了，明晚8点再等等它。`,
  ],
];

/**
 * In 39, "{1}" is the tier that the guild has reached, in 40 the place of the guild and not of the
 * player.
 */
const guild: Letter[] = [
  [47, "实训基地-首领伤害排名奖励", ranked("首领倒下了！军团的训练场上，又多了一面缴获的旗子。")],
  [38, "军团战-个人积分排名奖励", ranked("军团联赛的功劳簿上，您的名字写得又大又端正。")],
  [
    39,
    "军团战-段位提升奖励",
    `${toYou}军团在联赛里升到了${matters("{1}")}！\n旗子要换新的，庆功宴也不能少，奖励先分给大家。`,
  ],
  [
    40,
    "军团战-排名奖励",
    `${toYou}军团联赛的赛季结束了，并肩作战的感觉真好。\n军团排在第${matters("{1}")}名，这是您的那一份。`,
  ],
  [41, "占坑奖励", `${toYou}您占的那块地收成不错，产出已经打包送来。`],
  [123, "军团战-开战提醒", `${toYou}号角响了，军团战已经开战！\n战友们在等您，带上最能打的那几位。`],
];

/** The mails for the rankings in the first days of a server, and for those after a merge of servers. */
const races: Letter[] = [
  [42, "开服冲榜-战力排名奖励", "全城的战力表都被您顶歪了。"],
  [53, "开服冲榜-现代养成榜奖励", "现代英雄们说，跟着您连手机都不想看了。"],
  [54, "开服冲榜-征服养成榜奖励", "征服英雄们决定，先不征服您了。"],
  [55, "开服冲榜-帝国养成榜奖励", "帝国英雄们为您列队，靴子擦得锃亮。"],
  [56, "开服冲榜-上古养成榜奖励", "上古英雄们活了这么久，头一回长得这么快。"],
  [57, "开服冲榜-史前养成榜奖励", "史前英雄们不会写字，按了个大手印表示感谢。"],
  [58, "开服冲榜-未来养成榜奖励", "未来英雄们早就知道您会上榜，只是没有剧透。"],
  [59, "开服冲榜-军团榜奖励", "新城里最热闹的军团，有您的一份功劳。"],
  [60, "合服冲榜-高级招募榜奖励", "招募处的笔都被您签没水了。"],
  [61, "合服冲榜-快速战斗榜奖励", "您打得太快，战报都是跑着送来的。"],
  [62, "合服冲榜-情报任务榜奖励", "城里城外的事，没有您不知道的。"],
].map(([id, name, line]) => [id, name, ranked(line as string)] as Letter);

const adventures: Letter[] = [
  [8, "职业排名奖励", `${toYou}三百六十行，行行出状元。这是您这一行的奖励。`],
  [43, "虚空战舰-每日排名奖励", ranked("虚空战舰今日航程结束，船长日志里记了您一笔。")],
  [46, "龙组宝藏-积分排名奖励", ranked("龙组清点宝藏时，发现最亮的几件都是您带回来的。")],
  [120, "时空幻境-通关奖励", `${toYou}您从时空幻境里走出来时，表慢了三分钟，奖励一分不少。`],
  [122, "时空幻境-新一轮开启提示", `${toYou}时空幻境换了新模样，上次的路已经不算数了。\n进去看看？`],
  [121, "星球大战-新一轮开启提示", `${toYou}星图已经重新绘制，新一轮星球大战开始了。\n燃料加满，随时出发。`],
  [125, "封王-新赛季开启", `${toYou}王座擦干净了，新赛季的封王之战正式开始。\n坐上去的会是谁呢？`],
];

const gifts: Letter[] = [
  [44, "七日彩蛋-100连抽礼盒", `${toYou}找到彩蛋了！\n礼盒里有一百次招募，手指请先热个身。`],
  [45, "删档测试-充值返还", `${toYou}谢谢您陪这座城走过测试的日子。\n当时的充值如数奉还，一分都没有忘。`],
  [9998, "触发平台奖励", `${toYou}平台托我们捎来一份奖励，已经原封不动送到。`],
];

/**
 * With a repeated number, the later letter would silently replace the earlier one, so numbers must
 * be unique across all the groups.
 */
const named = new Map(
  [arena, bosses, guild, races, adventures, gifts].flat().map((letter) => [letter[0], letter]),
);

/** For mails that bring their own title. */
const plain = `${toYou}随信附上一份心意，请查收。\n有您在，城里就热闹。`;

/**
 * Both ends are included: 120 to 125 gives six numbers.
 */
const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);
/**
 * The table gets a row for each number here and for no other, so a letter takes effect only if its
 * number is listed. Numbers without a letter, such as 0 or 9999, are listed on purpose of the
 * general text.
 */
const ids = [
  ...range(0, 32),
  ...range(34, 46),
  ...range(50, 62),
  100,
  101,
  110,
  111,
  ...range(120, 125),
  9998,
  9999,
];

export const MailIdConfig = table(
  "MailIdConfig",
  ["ID"],
  ids.map((ID) => {
    // The number inside the letter is skipped, as it equals `ID`. For 9999 the map has nothing, so
    // the title is "" and the text is `plain`.
    const [, name, content] = named.get(ID) ?? [ID, "", plain];
    return { ID, content, name };
  }),
);
