/** The texts that players agree to, with markup. The tables and the agreement screen use the same ones. */

interface Section {
  /**
   * Stored without a number. The section functions number the titles and clauses by their
   * position, so inserting or moving an entry renumbers everything after it.
   */
  title: string;
  /**
   * Each clause becomes a line of its own and gets a number even when it is the only one in its
   * section.
   */
  clauses: readonly string[];
}

/**
 * The title marks 《》 are part of the value, so the templates insert it without adding their own.
 * The operator's name and the welcome line of the user agreement spell the name out themselves, so
 * a new name has to be entered there too.
 */
const game = "《英雄之城》";
const operator = "英雄之城制作组";
/**
 * Plain text that no code parses or compares. The privacy guide and the user agreement both end
 * with these two dates, so a change here applies to both.
 */
const changed = "2024年6月1日";
const valid = "2024年6月8日";

/**
 * Single line breaks keep these three lines together as one paragraph, because both texts separate
 * their paragraphs with a blank line.
 */
const closing = [`　　${operator}`, `　　更新日期：${changed}`, `　　生效日期：${valid}`].join("\n");

const bold = (text: string) => `[b]${text}[/b]`;

// Privacy guide

const guide: readonly Section[] = [
  {
    title: "我们收集的信息",
    clauses: [
      "账号信息：您登录时使用的账号标识和登录凭证，用于确认您的身份。",
      "角色信息：您的昵称、等级、英雄、阵容、道具和游戏进度，用于提供游戏服务。",
      "设备信息：设备标识、系统类型和网络状态，用于适配画面、排查故障和防止作弊。",
      "您主动提供的信息：聊天内容、意见反馈和您留下的联系方式。",
    ],
  },
  {
    title: "我们如何使用信息",
    clauses: [
      "保存您的游戏进度，让您在更换设备后继续游戏。",
      "处理充值订单，发放您购买的道具。",
      "统计各功能的使用情况，改进游戏内容。",
      "识别外挂、盗号和其他损害玩家利益的行为。",
    ],
  },
  {
    title: "信息的存储与保护",
    clauses: [
      "您的信息存储在中华人民共和国境内，仅在提供服务所需的期限内保存。",
      "信息在传输时会加密，只有因工作需要的人员才能接触，并须履行保密义务。",
      "您的设备上只保存少量设置，例如上次登录的账号名和已读公告。",
    ],
  },
  {
    title: "信息的共享",
    clauses: [
      "除以下情况外，我们不会向第三方提供您的个人信息：您已同意；登录、支付等服务必须由渠道方完成；法律法规要求。",
      "您的昵称、等级、阵容和排名会在游戏内向其他玩家展示。",
    ],
  },
  {
    title: "您的权利",
    clauses: [
      "您可以在游戏内查看和修改自己的昵称与头像。",
      "您可以通过客服查询、更正或删除个人信息，也可以申请注销账号。",
      "您可以随时在设备的系统设置中关闭已授予的权限，关闭后相关功能可能无法使用。",
    ],
  },
  {
    title: "未成年人保护",
    clauses: [
      "未满十八周岁的玩家应在监护人陪同下阅读本指引，并在取得监护人同意后使用游戏。",
      "我们按照国家规定限制未成年人的游戏时间和充值金额。",
    ],
  },
  {
    title: "指引的更新",
    clauses: ["本指引更新后，我们会在游戏公告中提示您。继续使用游戏即表示您已阅读更新后的内容。"],
  },
];

/**
 * The index from `map` starts at 0, hence the additions of 1: the second clause of the first
 * section begins with "1.2 ".
 */
function guideSection({ title, clauses }: Section, index: number): string {
  const lines = clauses.map((clause, place) => `${index + 1}.${place + 1} ${clause}`);
  return [bold(`${index + 1}.${title}`), ...lines].join("\n");
}

/**
 * The list of contents and `guideSection` both derive their numbers from the position in `guide`,
 * so the entries match the headings without any upkeep. The inner join uses single line breaks to
 * keep the contents in one block between the blank lines.
 */
export const privacyGuide = [
  bold(`${game}隐私指引`),
  `${game}由${operator}（以下简称“我们”）提供。我们深知个人信息对您的重要性，并会尽力保护它的安全。`,
  "本指引说明我们收集哪些信息、如何使用和保护这些信息，以及您如何管理它们。请您在使用游戏前仔细阅读。",
  ["本指引包含以下内容：", ...guide.map(({ title }, index) => `${index + 1}.${title}`)].join("\n"),
  ...guide.map(guideSection),
  closing,
].join("\n\n");

// User agreement

const agreement: readonly Section[] = [
  {
    title: "协议的范围",
    clauses: [
      `本协议是您与${operator}之间关于使用${game}的约定。`,
      "游戏内公布的规则、公告是本协议的组成部分。",
    ],
  },
  {
    title: "协议的接受与变更",
    clauses: [
      "您勾选同意并进入游戏，即表示您已阅读并接受本协议。",
      "协议变更时我们会提前公告；您不同意变更的，可以停止使用游戏。",
    ],
  },
  {
    title: "游戏账号",
    clauses: [
      "您应使用真实有效的信息注册账号，并妥善保管登录凭证。",
      "账号仅限本人使用，不得出租、出借、转让或售卖。",
    ],
  },
  { title: "实名认证", clauses: ["根据国家规定，您需要完成实名认证后才能使用全部功能。"] },
  {
    title: "未成年人使用",
    clauses: ["未成年人须在监护人同意和指导下使用游戏，并遵守时间与消费限制。"],
  },
  {
    title: "游戏服务",
    clauses: [
      "我们向您提供游戏的登录、下载、更新和客户服务。",
      "您需要自行准备设备和网络，并承担由此产生的费用。",
    ],
  },
  { title: "角色名称", clauses: ["角色名称和发言不得违反法律法规，不得冒充他人或工作人员。"] },
  {
    title: "虚拟道具",
    clauses: [
      "游戏内的金条、钻石、英雄和道具仅供您在游戏中使用。",
      "虚拟道具不能兑换为现金，也不得在游戏外交易。",
    ],
  },
  {
    title: "充值与消费",
    clauses: ["充值前请核对区服、角色和金额。", "道具到账后，除法律另有规定外不予退还。"],
  },
  { title: "概率公示", clauses: ["招募等随机玩法的概率会在游戏内公示，请您理性参与。"] },
  {
    title: "玩家行为规范",
    clauses: [
      "您不得有下列行为：（1）使用外挂或修改游戏数据；（2）利用漏洞获利；（3）辱骂、骚扰其他玩家；（4）发布广告或违法信息。",
    ],
  },
  {
    title: "违规处理",
    clauses: ["对违反本协议的账号，我们可以视情节采取警告、禁言、回收非法所得或封停等措施。"],
  },
  { title: "申诉", clauses: ["您对处理结果有异议的，可以在十五日内通过客服提出申诉。"] },
  {
    title: "数据与存档",
    clauses: ["游戏进度以服务器记录为准。", "因系统故障造成数据异常时，我们可以恢复到正常状态。"],
  },
  { title: "服务的暂停", clauses: ["因维护、升级需要暂停服务时，我们会提前公告；紧急故障除外。"] },
  { title: "服务的终止", clauses: ["终止运营时，我们会提前六十日公告，并按国家规定处理未使用的虚拟货币。"] },
  { title: "账号注销", clauses: ["您可以通过客服申请注销账号。注销后角色和道具无法恢复。"] },
  { title: "知识产权", clauses: ["游戏的程序、画面、音乐和文字受法律保护，未经许可不得复制或传播。"] },
  { title: "个人信息保护", clauses: ["我们按照隐私指引处理您的个人信息。"] },
  { title: "第三方服务", clauses: ["登录和支付可能由第三方提供，您同时需要遵守其服务条款。"] },
  {
    title: "责任限制",
    clauses: ["因网络故障、设备问题或不可抗力造成的损失，我们在法律允许的范围内不承担责任。"],
  },
  { title: "通知", clauses: ["我们可以通过游戏公告、邮件或站内消息向您发送通知。"] },
  {
    title: "法律适用与争议解决",
    clauses: [
      "本协议适用中华人民共和国法律。",
      "发生争议时，双方应先协商；协商不成的，可以向有管辖权的人民法院起诉。",
    ],
  },
];

/**
 * The position of each character is its value, so 零 has to stay in front although `numeral` leaves
 * out a zero.
 */
const digits = "零一二三四五六七八九十";

/** Chinese numbers from 一 to 九十九. */
function numeral(value: number): string {
  // From 10 to 19 this is 1, and the digit before 十 is omitted: 10 gives 十 and 18 gives 十八, but 23
  // gives 二十三.
  const tens = Math.floor(value / 10);
  // Round tens end with 十, so 20 gives 二十 and not 二十零. A value of 0 would give an empty text.
  const ones = value % 10 ? digits[value % 10] : "";
  return `${tens > 1 ? digits[tens] : ""}${tens ? "十" : ""}${ones}`;
}

/**
 * Unlike the guide, this numbers the sections in Chinese and restarts the clauses at 1 in each
 * section, without the section's number in front.
 */
function agreementSection({ title, clauses }: Section, index: number): string {
  const lines = clauses.map((clause, place) => `${place + 1}、${clause}`);
  return [bold(`${numeral(index + 1)}、${title}`), ...lines].join("\n");
}

/**
 * Numbered before `userAgreement` cuts the list, so the numbers continue across its parts: the
 * second part begins with 十一 and the third with 十八. A section added at the end lands in the third
 * part, while one inserted earlier pushes others across the cuts at 10 and 17.
 */
const sections = agreement.map(agreementSection);

/**
 * Stands outside `agreement` so that it gets no number. It follows the last section and precedes
 * the closing lines.
 */
const notes = [
  bold("重要提示"),
  "抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。",
  "适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。",
].join("\n");

/** Divided into three parts, because one text would be too long for a single picture. */
export const userAgreement: readonly [string, string, string] = [
  [
    bold(`${game}用户协议`),
    "欢迎您来到英雄之城！请在进入游戏前仔细阅读以下条款。",
    ...sections.slice(0, 10),
  ].join("\n\n"),
  `\n${sections.slice(10, 17).join("\n\n")}`,
  `\n${[...sections.slice(17), notes, closing].join("\n\n")}`,
];

/** By the ids of the texts: first the titles, then the texts for apps and for mini-games. */
export const agreementTexts: Record<number, string> = {
  12101: "请阅读并同意用户协议和隐私指引",
  12104: privacyGuide,
  12106: "隐私指引",
  12107: "用户协议",
  12108: userAgreement[0],
  12109: userAgreement[1],
  12110: userAgreement[2],
  12111: privacyGuide,
  12112: userAgreement[0],
  12113: userAgreement[1],
  12114: userAgreement[2],
};
