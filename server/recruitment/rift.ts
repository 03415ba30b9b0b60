import { day, endOfWeek, monday } from "#declarations/days.ts";
import { draw as drawTable } from "#assets/tables/draw.ts";
import { drawBase } from "#assets/tables/drawBase.ts";
import { Const_proto, Draw_proto, HP_proto } from "#schema/schema.ts";
import { readDropText, readEntry } from "#services/lookups/dropTexts.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { atEndOf, onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, oneOf, show, take } from "#server/services/goods.ts";
import { needRoom } from "#server/heroes/heroes.ts";
import { drawsOf, onDraw, sendDraws } from "./recruitment.ts";
import { did } from "#server/tasks/deeds.ts";
import { Boxes } from "#server/services/boxes.ts";
import { constant } from "#server/services/constants.ts";

/**
 * The time-and-space rift. It offers six heroes each week. The player chooses one, whose chance rises with each draw.
 */

const kind = Const_proto.DrawType.SPECIAL_HIGH_RAND;
const boxes = new Boxes(29);
const refreshPrice = "10000_1001_100";
/**
 * In hundredths of a percent: the total that the other heroes can lose to the chosen one, and the chance that each
 * keeps.
 */
const step = 50;
const least = 500;

const prices = drawBase.rows.find(({ id }) => id === kind)!;
const goldPrices = readDropText(prices.goldCost);
const heroes = new Map(drawTable.rows.filter(({ type }) => type === kind).map((row) => [row.id, row]));
const weeks = new Set([...heroes.values()].map(({ group }) => group)).size;
const neededVip = constant(7413);

const thisWeek = () => Math.floor(monday(now()) / (7 * day));

const offerOf = perPlayer(() => ({ week: 0, group: 0 }));

/** Chooses six heroes. At first they have equal chances and the lowest prices. */
function offer(player: Player, group: number): void {
  offerOf(player).group = group;
  const offered = [...heroes.values()].filter((row) => row.group === group);
  const drawPro = offered.map(({ id }) => ({ drawId: id, drawPro: Math.floor(10_000 / offered.length) }));
  Object.assign(drawsOf(player).specialDrawInfo, { drawPro, drawNum: [] });
}

/** The player's heroes, points and boxes in the rift. They are reset every week. */
function riftOf(player: Player): Draw_proto.SpecialDrawInfo {
  const week = thisWeek();
  const state = offerOf(player);
  const { specialDrawInfo: rift } = drawsOf(player);
  if (state.week === week) return rift;
  state.week = week;
  offer(player, (week % weeks) + 1);
  return Object.assign(rift, { drawIntegral: 0, getAwardIds: [] });
}

onEnter(riftOf, Moment.server);
onNewDay((player) => {
  riftOf(player);
  sendDraws(player);
});

const needVip = ({ info }: Player) => info.VipLevel >= neededVip || refuse(ReturnCode.failed);

/** If the client still has the heroes of last week, sends the new ones. */
function needOffered(player: Player, hero: number) {
  const found = riftOf(player).drawPro.find(({ drawId }) => drawId === hero);
  if (found) return found;
  sendDraws(player);
  return refuse(ReturnCode.failed);
}

onDraw(kind, (player, { cardId, isDiamond }) => {
  needVip(player);
  const chosen = needOffered(player, Number(cardId));
  needRoom(player, 1);
  const rift = riftOf(player);
  const count = rift.drawNum.find(({ drawId }) => drawId === chosen.drawId) ?? {
    drawId: chosen.drawId,
    drawNum: 0,
  };
  take(player, isDiamond ? [goldPrices[count.drawNum] ?? goldPrices.at(-1)!] : prices.costOrder);
  const drawn = oneOf(
    rift.drawPro.map(({ drawId, drawPro }) => ({
      ...readEntry(heroes.get(drawId)!.awards),
      rate: drawPro,
    })),
  );
  countLuck(player, chosen, drawn.itemID);
  count.drawNum++;
  rift.drawNum = [...rift.drawNum.filter((other) => other !== count), count];
  rift.drawIntegral = (rift.drawIntegral ?? 0) + 1;
  favour(rift, chosen);
  return give(player, [{ ...drawn, rate: undefined }]);
});

/**
 * In hundredths of a percent: below the first chance a success counts as good luck, and above the second one a failure
 * counts as bad luck.
 */
const [low, high] = [1000, 6500];

function countLuck(player: Player, { drawId, drawPro }: { drawId: number; drawPro: number }, drawn: number) {
  did(player, "riftDraws");
  const isHit = readEntry(heroes.get(drawId)!.awards).itemID === drawn;
  if (isHit && drawPro <= low) did(player, "riftHits");
  if (!isHit && drawPro >= high) did(player, "riftMisses");
}

/** Moves a part of the other heroes' chances to the chosen one. */
function favour({ drawPro }: Draw_proto.SpecialDrawInfo, chosen: Draw_proto.SpecialDrawInfo_DrawPro): void {
  for (const other of drawPro) {
    const part = other === chosen ? 0 : Math.min(step, Math.max(other.drawPro - least, 0));
    other.drawPro -= part;
    chosen.drawPro += part;
  }
}

answer(HP_proto.code.GET_SPECIAL_DRAW_BOX, (player, { awardId }) => {
  const rift = riftOf(player);
  const box = boxes.rows.find(({ id }) => id === awardId);
  const isReached = box && Number(rift.drawIntegral) >= Number(box.params);
  if (!isReached || rift.getAwardIds.includes(awardId)) refuse(ReturnCode.failed);
  rift.getAwardIds.push(awardId);
  sendDraws(player);
  show(player, give(player, box!.awards));
});

atEndOf(endOfWeek, (player) => {
  const { drawIntegral, getAwardIds } = riftOf(player);
  sendLeft(player, "时空裂缝", boxes.left(drawIntegral ?? 0, getAwardIds));
});

/** Replaces the heroes for a price. */
answer(HP_proto.code.DRAW_REFRESH, (player) => {
  needVip(player);
  riftOf(player);
  take(player, refreshPrice);
  offer(player, (offerOf(player).group % weeks) + 1);
  sendDraws(player);
});
