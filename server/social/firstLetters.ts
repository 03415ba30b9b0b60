import type { Letter } from "./mail.ts";

/** The mails that a new player finds, starting with the latest. */
export const firstLetters: readonly Letter[] = [
  {
    title: "欢迎来到英雄之城",
    text: `指挥官：

您可算来了！城门的钥匙、司令部的热茶，还有一屋子等着开工的英雄，从今天起都归您管。
随信附上一份见面礼，拆开的时候请小心，金条有点沉。

　　　　　　　　　　　　全城居民 敬上`,
    goods: "10000_1001_100,30000_20004_5,30000_20005_1,10000_1002_20000",
  },
  {
    title: "炊事班的干粮",
    text: `指挥官：

听说您今天就要出征？空着肚子可打不了胜仗。
英雄们的那一份也装好了，趁热吃。

　　　　　　　　　　　　炊事班 老周`,
    goods: "10000_1014_10000,30000_2004_20",
  },
  {
    title: "英雄之城早报·创刊号",
    text: `[color=#ffd36a]【头条】[/color]新指挥官到任，全城放假半天。

[color=#ffd36a]【民生】[/color]指挥官不在的时候，英雄们照样在外探索。回来别忘了收取战利品。

[color=#ffd36a]【服务】[/color]邮局提醒：信件保存十五天，礼物请尽早领取。

[color=#ffd36a]【天气】[/color]晴，适合出征。`,
    isNews: true,
  },
];
