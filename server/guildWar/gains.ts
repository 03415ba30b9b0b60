import { MoneyType } from "#declarations/MoneyType.ts";
import { ShowItemType } from "#declarations/items.ts";
import { Const_proto } from "#schema/schema.ts";
import { Moment, onEnter, refuse } from "#server/core/answers.ts";
import { onDynamicGift } from "#server/activities/dynamicGifts.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { atEndOf } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show, together } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { constant } from "#server/services/constants.ts";
import { endOfWar } from "./calendar.ts";
import { WarCode } from "./WarCode.ts";

/** The events of a player's teams in the war, and the rewards that the player can take for them. */

const activity = 601;
const mostKept = constant(5607);

export enum Event {
  captured = 1,
  lost,
  /** A hold that the player has helped was lost. */
  helpedLost,
  left,
  helpedLeft,
}

type Goods = Record<number, number>;

interface Records {
  /** The rewards that can be taken, in the order of `data`. */
  gift: { dropMap: Goods[] }[];
  data: { time: number; hold: number; event: Event; eventInfo: string; dropMap: Goods[] }[];
}

const recordsOf = ({ json }: Player): Records =>
  ((json.dynamicActivity ??= {})[activity] ??= { gift: [], data: [] });
onEnter((player) => void recordsOf(player), Moment.server);

const change = Const_proto.UpdatePlayerAttrType.UPDATE_DYNAMIC_ACTIVITY_INFO;
const send = (player: Player) => tell(player, change, JSON.stringify(player.json.dynamicActivity));

interface Told {
  /** How long the team was at the hold. */
  seconds?: number;
  /** The player who has taken the hold, and the guild. */
  conqueror?: readonly [guild: string, name: string];
}

export function note(
  player: Player,
  event: Event,
  hold: number,
  merits: number,
  { seconds = 0, conqueror = ["", ""] }: Told = {},
): void {
  const { gift, data } = recordsOf(player);
  const dropMap = merits ? [{ [MoneyType.warMerit]: merits }] : [];
  data.push({ time: now(), hold, event, eventInfo: [seconds, ...conqueror].join("|"), dropMap });
  gift.push({ dropMap: [...dropMap] });
  if (data.length > mostKept) {
    data.shift();
    // If there are too many events, the reward of the oldest one is given directly.
    give(player, goodsIn([gift.shift()!]));
  }
  send(player);
}

const goodsIn = (gifts: Records["gift"]) =>
  together(
    gifts.flatMap(({ dropMap }) =>
      dropMap.flatMap((goods) =>
        Object.entries(goods).map(([id, count]) => ({
          type: ShowItemType.ItemType_2,
          itemID: Number(id),
          count,
        })),
      ),
    ),
  );

/** Takes all rewards of a player. */
function takeAll(player: Player) {
  const { gift } = recordsOf(player);
  const goods = goodsIn(gift);
  if (!goods.length) return [];
  for (const entry of gift) entry.dropMap = [];
  send(player);
  return goods;
}

onDynamicGift(activity, (player) => {
  const goods = takeAll(player);
  if (!goods.length) refuse(WarCode.notTakingPart);
  show(player, give(player, goods));
});

atEndOf(endOfWar, (player) => sendLeft(player, "军团战", takeAll(player)));
