import { heroNotice } from "#assets/tables/paomadeng.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { HP_proto } from "#schema/schema.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { often } from "#server/inhabitants/inhabitants.ts";

type Notice = [notificationId: number, ...params: string[]];

/** Announcements that all players see from time to time, with their texts and values. */
const news: ((about: Player["info"]) => Notice)[] = [
  () => [1, "欢迎来到英雄之城！每天的补给、任务奖励和挂机收益都别忘了领取。"],
  ({ name, head }) => [heroNotice, name, getConfigByDefId(head)?.name ?? "传奇英雄"],
  ({ name }) => [3, name, "金条×500"],
  ({ name }) => [5, name],
  () => [1, "军团战隔周周六早上9点打响，请各位指挥官提前布好阵容。"],
];
let next = 0;

// Each announcement covers a part of the screen for a quarter of a minute.
often(180, ({ info }) => {
  const [notificationId, ...params] = news[next++ % news.length]!(info);
  for (const player of everybody()) player.push(HP_proto.code.PUSH_NOTIFICATION, { notificationId, params });
});
