/*
 * Answers requests for the bracket and the battle reports, keeps watching players up to date, and
 * lets players worship the first three. The calendar owns the championship and moves it on; here
 * it is only read and turned into records. The same view serves both the answer to a request and
 * the push after each step, so the two always have the same form.
 */
import { redNewType } from "#declarations/activities.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { ladder } from "#server/arena/ladder.ts";
import { arrangeFirstLineups } from "#server/arena/lineups.ts";
import { battleInfo } from "#server/battle/battles.ts";
import { inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { isOpen } from "#server/services/modules.ts";
import { allowWorship, hasWorshipped, Worship } from "#server/social/worship.ts";
import { chosenFrom, currentCup, knownCup, nextStep, onStep } from "./calendar.ts";
import type { Cup, Match } from "./Cup.ts";
import { guessOn } from "./guesses.ts";

/** The players' requests about the championship, and the worship of its winners. */

const { code } = HP_proto;

// The bracket

const reportOf = (cup: Cup, { index, report }: Match) => (report ? `${cup.id}_${index}` : "");

/** A match in the form that the bracket needs. */
function unitOf(cup: Cup, match: Match | undefined) {
  // An empty record holds the place of a match whose players are not known yet, so that positions
  // in the list stay equal to bracket indexes, with the final at 31.
  if (!match) return {};
  const [left, right] = match.players.map(({ info }) => info);
  return {
    LeftId: left!.PlayerId,
    LeftName: left!.name,
    RightId: right!.PlayerId,
    RightName: right!.name,
    WinId: match.winner?.info.PlayerId ?? 0,
    reportID: reportOf(cup, match),
  };
}

/** A match with both lineups. */
function lineupsOf(cup: Cup, match: Match, player: Player) {
  // Lineups and power are those of the fight once it has taken place, and the present ones before.
  // Level, head and frame are read from the player's present record in both cases.
  const [left, right] = match.fighters;
  const [leftInfo, rightInfo] = [left!.player.info, right!.player.info];
  return {
    ...unitOf(cup, match),
    LeftLevel: leftInfo.level,
    Lefthead: leftInfo.head,
    Leftpicfram: leftInfo.picframeID,
    RightLevel: rightInfo.level,
    Righthead: rightInfo.head,
    Rightpicfram: rightInfo.picframeID,
    LeftFightValue: Uint64.Create(left!.power),
    LeftcardInfo: left!.cards,
    RightFightValue: Uint64.Create(right!.power),
    RightcardInfo: right!.cards,
    Type: guessOn(player, match),
  };
}

function viewOf(player: Player) {
  const cup = currentCup();
  const own = cup.matchOf(player);
  // Before the draw nobody has a match, so the answer is a forecast from the ladder, which can
  // change until the draw.
  const takesPart = cup.isDrawn ? Boolean(own) : chosenFrom(ladder()).includes(player);
  return {
    isFight: Number(takesPart),
    myFightUnit: own ? lineupsOf(cup, own, player) : {},
    myJingCaiUnit: cup.offered ? lineupsOf(cup, cup.offered, player) : {},
    Group: cup.group,
    Round32: cup.isDrawn ? Array.from({ length: 32 }, (_, index) => unitOf(cup, cup.matches[index])) : [],
    rankList: cup.places.map(({ player: { info }, place }) => ({
      PlayerId: info.PlayerId,
      Level: info.level,
      Name: info.name,
      Rank: place,
      FightValue: info.combat,
      head: info.head,
      picfram: info.picframeID,
    })),
  };
}

inform(code.ChampionFight_INFO_C, (player) => {
  if (!isOpen(player, ModuleId.CHAMPIONFIGHT)) refuse(ReturnCode.failed);
  // Must precede the view, which before the draw counts only players with a lineup.
  arrangeFirstLineups(player, FightTypeEnum.CHAMPIONFIGHT);
  return viewOf(player);
});

inform(code.ChampionFight_Report_C, (_, { reportID }) => {
  const cup = currentCup();
  // Tests for a report first, because matches without one have the id "", which an empty request
  // would otherwise match. Ids contain the championship's id, so reports of earlier ones are
  // refused.
  const match = cup.matches.find((one) => one?.report && reportOf(cup, one) === reportID);
  return { battleInfo: battleInfo(match?.report ?? refuse(ReturnCode.failed)) };
});

// Players who watch the championship

const watchers = new Set<Player>();

/** Sends the end of the time for guesses, which is the beginning of the next round. */
function tellTime(player: Player): void {
  const guessEndTime = Uint64.Create(1000 * nextStep());
  // Nothing is offered before the draw or after the final, so no time is sent then.
  if (currentCup().offered) player.push(code.Championfight_Notify_Guess_S, { guessEndTime });
}

inform(code.ChampionFight_CanGetData_C, (player, { type }) => {
  if (!type) return void watchers.delete(player);
  watchers.add(player);
  // Tells the time at once, because the next push comes only with the next step.
  tellTime(player);
});

onStep(() => {
  for (const player of everybody()) {
    if (!watchers.has(player)) continue;
    tellTime(player);
    player.push(code.ChampionFight_INFO_S, viewOf(player));
  }
});

// Worship

const podium = 3;

/** The first three players, as far as they are known. */
function winners(): Player[] {
  // Does not use `currentCup`, which would compute a whole championship if none existed. While one
  // runs, the list stays empty until the fifth round gives the third place; the final adds the
  // first two.
  const places = knownCup()?.places ?? [];
  return places.filter(({ place }) => place <= podium).map(({ player }) => player);
}

allowWorship(Worship.championship, {
  ranking: winners,
  // Players on the podium cannot count themselves, so for them two others remain.
  isOpen: (player) =>
    isOpen(player, ModuleId.CHAMPIONFIGHT) &&
    winners().some((winner) => winner !== player && !hasWorshipped(player, Worship.championship, winner)),
  redDot: redNewType.championFightDianZan,
});
