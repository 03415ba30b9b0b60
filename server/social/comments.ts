import { barrage } from "#assets/tables/barrage.ts";
import { fightInfo } from "#assets/tables/fightInfo.ts";
import { BarrageType } from "#declarations/battle.ts";
import { longestComment } from "#declarations/social.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import { perPlayer } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { often } from "#server/inhabitants/inhabitants.ts";
import { isBlank } from "#shell/util/texts.ts";
import { hasBlocked } from "./friends.ts";

/** How many comments the server keeps for each kind of fight. The client shows them before the new ones. */
const most = 5;

/** Comments of the town's people. */
const calls = [
  "这首领今天吃错药了？",
  "集火！别管小怪！",
  "我刚才打了一亿，值了",
  "治疗站后面，别送",
  "差一点点就破纪录",
  "这一刀下去，整座城都在抖",
  "前面的兄弟顶住",
  "求带，我只会喊加油",
  "它怎么还有血？",
  "大招留到第三回合",
  "打完这场去吃火锅",
  "漂亮！",
];
const anyCall = () => calls[Math.floor(Math.random() * calls.length)]!;

/** By the kind of fight, starting with the oldest. */
const comments = new Map(barrage.rows.map((row) => [row.function, calls.slice(0, most)]));

/** The kind of fight that a player is watching. */
const watchedBy = perPlayer(() => ({ type: 0 }));

const commentsOn = (type: number) => comments.get(type) ?? refuse(ReturnCode.failed);

inform(HP_proto.code.GET_BARRAGE_DATA, (player, { type }) => {
  const barrages = commentsOn(type);
  watchedBy(player).type = type;
  return { barrages };
});

const closed = 1;

answer(HP_proto.code.WINDOW_OPR, (player, { oprType }) => {
  if (oprType === closed) watchedBy(player).type = 0;
});

/** For these kinds of fights, the client shows the player's own comment by itself. */
const seenByWriter: readonly number[] = [BarrageType.barrage_11, BarrageType.barrage_21];

answer(HP_proto.code.SEND_BARRAGE, (player, { type, barrage: typed }) => {
  const text = typed.replace(/\s+/g, " ").trim();
  if (isBlank(text) || [...text].length > longestComment) refuse(ReturnCode.failed);
  const stream = fightInfo.rows.find(({ id }) => id === type)?.barrage ?? 0;
  const known = commentsOn(type);
  known.push(text);
  if (known.length > most) known.shift();
  for (const reader of everybody()) {
    const isSeen = reader === player && seenByWriter.includes(stream);
    if (isSeen || watchedBy(reader).type !== type || hasBlocked(reader, player)) continue;
    reader.push(HP_proto.code.PUSH_BARRAGE, { type, barrage: text });
  }
});

often(5, (inhabitant) => {
  for (const type of new Set(everybody().map((player) => watchedBy(player).type)))
    if (type) act(inhabitant, HP_proto.code.SEND_BARRAGE, { type, barrage: anyCall() });
});
