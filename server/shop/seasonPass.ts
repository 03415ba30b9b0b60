import { warBreakLv2 } from "#assets/tables/warBreakLv2.ts";
import { day, midnight } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { Const_proto, HP_proto, WarBreakLv2_proto } from "#schema/schema.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show, take } from "#server/services/goods.ts";
import { addPurse, tell } from "#server/services/money.ts";
import { sell } from "./payments.ts";

/** The season pass. Tasks raise its level. Each level has a gift on each track that the player has unlocked. */

const { BUY_WAR_BREAK, GET_PASS_AWARD, GET_PASS_DATA, PASS_LV_UP } = HP_proto.code;

const levels = warBreakLv2.rows;
const last = levels.length - 1;
const terms = levels[1]!;

/** The days of a season. The first one starts when the role is created. */
const length = 30;
const age = ({ info }: Player) => (midnight(now()) - midnight(info.genTime)) / day;
const daysLeft = (player: Player) => length - (age(player) % length);

const reached = (lv: number) => ({ ...WarBreakLv2_proto.HasGetAwardItem(), lv });
const freshPass = () => ({ lv: 1, exp: 0, isBuyGold: 0, isBuyRmb: 0, info: [reached(1)] });
type Pass = ReturnType<typeof freshPass>;
const seasonOf = perPlayer(() => ({ number: 0, pass: freshPass() }));

function passOf(player: Player): Pass {
  const season = seasonOf(player);
  const number = Math.floor(age(player) / length);
  if (season.number !== number) Object.assign(season, { number, pass: freshPass() });
  return season.pass;
}

// Data for the client

/** The fields in the player's record that other screens need. */
const flagOf = ({ exp, isBuyGold, isBuyRmb }: Pass) => ({ exp, isAdvanced: Boolean(isBuyGold || isBuyRmb) });

function tellPass(player: Player): void {
  const pass = passOf(player);
  const flag = JSON.stringify(flagOf(pass));
  if (flag !== JSON.stringify(player.json.honorWarFlag)) {
    player.json.honorWarFlag = JSON.parse(flag);
    tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_HONOR_WAR_FLAG, flag);
  }
  player.push(GET_PASS_DATA, { ...pass, nextRefreshTime: daysLeft(player) });
}
onEnter((player) => void (player.json.honorWarFlag = flagOf(passOf(player))), Moment.server);
onEnter(tellPass);
onNewDay(tellPass);

// Levels

function raise(pass: Pass, count: number): void {
  for (let step = 0; step < count; step++) pass.info.push(reached(++pass.lv));
}

/** The experience is handled like money, so tasks can give it. At the last level, the player gets no more. */
addPurse(MoneyType.WARBREAK_EXP, {
  amount: (player) => passOf(player).exp,
  change(player, by) {
    const pass = passOf(player);
    pass.exp += by;
    while (pass.lv < last && pass.exp >= levels[pass.lv]!.warBreakExp) {
      pass.exp -= levels[pass.lv]!.warBreakExp;
      raise(pass, 1);
    }
    if (pass.lv === last) pass.exp = 0;
    tellPass(player);
  },
});

answer(PASS_LV_UP, (player, { num }) => {
  const pass = passOf(player);
  if (!(num > 0) || pass.lv + num > last) refuse(ReturnCode.failed);
  take(
    player,
    levels.slice(pass.lv, pass.lv + num).map(({ buyLv }) => readEntry(buyLv)),
  );
  raise(pass, num);
  if (pass.lv === last) pass.exp = 0;
  tellPass(player);
});

// Tracks

answer(BUY_WAR_BREAK, (player) => {
  const pass = passOf(player);
  if (pass.isBuyGold) refuse(ReturnCode.alreadyTaken);
  take(player, terms.cost);
  pass.isBuyGold = 1;
  tellPass(player);
  show(player, give(player, terms.unlockAward2));
});

sell("4001", {
  price: terms.price,
  goods: terms.unlockAward3,
  left: (player) => 1 - passOf(player).isBuyRmb,
  deliver(player) {
    passOf(player).isBuyRmb = 1;
    tellPass(player);
  },
});

const tracks = [
  { award: "basicAward", drop: "drop1", isOpen: () => true },
  { award: "goldAward", drop: "drop2", isOpen: ({ isBuyGold }: Pass) => isBuyGold > 0 },
  { award: "rmbAward", drop: "drop3", isOpen: ({ isBuyRmb }: Pass) => isBuyRmb > 0 },
] as const;

/** The gifts that a player can take. */
const dueOf = (pass: Pass) =>
  tracks
    .filter(({ isOpen }) => isOpen(pass))
    .flatMap(({ award, drop }) =>
      pass.info.map((level) => ({ level, award, goods: levels[level.lv]![drop] })),
    )
    .filter(({ level, award }) => !level[award]);
const goodsOf = (due: ReturnType<typeof dueOf>) => due.map(({ goods }) => goods).join();

answer(GET_PASS_AWARD, (player, { isGetAll, getAwardLv, index }) => {
  const track = tracks[index - 1]?.award;
  const due = dueOf(passOf(player)).filter(
    ({ level, award }) => isGetAll || (level.lv === getAwardLv && award === track),
  );
  if (!due.length) refuse(ReturnCode.failed);
  for (const { level, award } of due) level[award] = 1;
  tellPass(player);
  show(player, give(player, goodsOf(due)));
});

/** Runs at the end of each day. On the last day of a season, unclaimed gifts are sent by mail. */
export function settleSeason(player: Player): void {
  if (daysLeft(player) > 1) return;
  // The basic gift of the first level is only for players who log in. All others were earned or paid for, so they are
  // sent.
  const left = dueOf(passOf(player)).filter(({ level, award }) => level.lv > 1 || award !== "basicAward");
  sendLeft(player, "荣耀战令", goodsOf(left));
}
