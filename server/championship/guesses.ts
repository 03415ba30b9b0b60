import { pvpChampionGambleReward } from "#assets/tables/pvpChampionGambleReward.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { give, show } from "#server/services/goods.ts";
import { sendMail } from "#server/social/mail.ts";
import { did } from "#server/tasks/deeds.ts";
import { currentCup, onStep } from "./calendar.ts";
import type { Match } from "./Cup.ts";

/** Players can guess who wins a match of the championship. They get a reward even if they are wrong. */

const { code } = HP_proto;

export enum Side {
  left = 1,
  right,
}

interface Guess {
  /** The round of the match. It is the id in the table of rewards. */
  id: number;
  match: Match;
  side: Side;
  isTaken: boolean;
}

/** The guesses about the latest championship. */
const guesses = new Map<Player, Guess[]>();
const guessesOf = (player: Player): readonly Guess[] => guesses.get(player) ?? [];

const isRight = ({ match, side }: Guess) => match.winner === match.players[side - 1];

function rewardOf(guess: Guess): string {
  const row = pvpChampionGambleReward.rows.find(({ id }) => id === guess.id)!;
  return isRight(guess) ? row.win : row.lose;
}

/** The player's guess about a match. 0 means none. */
export const guessOn = (player: Player, match: Match | undefined): Side | 0 =>
  guessesOf(player).find((guess) => guess.match === match)?.side ?? 0;

answer(code.ChampionFight_INFO_GUESS_C, (player, { LeftId, RightId, Type }) => {
  const { offered, group } = currentCup();
  const isMeant = offered?.players.every(({ info }, index) => info.PlayerId === [LeftId, RightId][index]);
  if (!offered || !isMeant || !(Type in Side)) refuse(ReturnCode.failed);
  if (guessOn(player, offered)) refuse(ReturnCode.alreadyTaken);
  guesses.set(player, [...guessesOf(player), { id: group, match: offered, side: Type, isTaken: false }]);
  did(player, "championBets");
  return { Type, Score: 0 };
});

/** Lists the guesses about decided matches, starting with the latest. */
inform(code.ChampionFight_GUESS_List_C, (player) => ({
  recordData: guessesOf(player)
    .filter(({ match }) => match.winner)
    .map((guess) => {
      const [left, right] = guess.match.players.map(({ info }) => info);
      return {
        guessId: guess.id,
        LeftId: left!.PlayerId,
        RightId: right!.PlayerId,
        LeftName: left!.name,
        RightName: right!.name,
        WinId: guess.match.winner!.info.PlayerId,
        isJCWin: isRight(guess),
        isGetReward: guess.isTaken,
      };
    })
    .reverse(),
}));

answer(code.Championfight_Get_Guess_Reward_C, (player, { guessId }) => {
  const guess = guessesOf(player).find(({ id }) => id === guessId) ?? refuse(ReturnCode.failed);
  if (guess.isTaken) refuse(ReturnCode.alreadyTaken);
  if (!guess.match.winner) refuse(ReturnCode.notYet);
  guess.isTaken = true;
  show(player, give(player, rewardOf(guess)));
  return { guessId };
});

/** Unclaimed rewards are sent when the next championship starts. */
const [forRight, forWrong] = [51, 52];

onStep((cup) => {
  if (cup.isDrawn) return;
  for (const [player, made] of guesses)
    for (const guess of made.filter(({ isTaken }) => !isTaken))
      sendMail(player, { template: isRight(guess) ? forRight : forWrong, goods: rewardOf(guess) });
  guesses.clear();
});
