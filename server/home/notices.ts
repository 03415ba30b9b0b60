import { heroNotice } from "#assets/tables/paomadeng.ts";
import { HP_proto } from "#schema/schema.ts";
import { everybody } from "#server/core/everybody.ts";

/** News of the city that pass over everybody's screen now and then: each with its text and what stands in it. */
const news: [notificationId: number, ...params: string[]][] = [
  [1, "欢迎来到英雄之城！每天的补给、任务和探索奖励都别忘了领取。"],
  [heroNotice, "夜航星", "星河领航员"],
  [3, "小满", "金条×500"],
  [4, "铁壁老张", "1"],
  [5, "风起洛阳"],
  [6, "北境之狼", "东部矿山"],
  [1, "军团战将在今晚八点打响，请各位指挥官提前布好阵容。"],
];

const interval = 45_000;
let next = 0;

function tellNews(): void {
  const players = everybody();
  if (!players.length) return;
  const [notificationId, ...params] = news[next++ % news.length]!;
  for (const player of players) player.push(HP_proto.code.PUSH_NOTIFICATION, { notificationId, params });
}
setInterval(tellNews, interval).unref();
