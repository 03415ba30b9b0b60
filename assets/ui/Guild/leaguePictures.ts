/*
 * Collects the league's pictures under the names that the league's layouts use, such as
 * "Guild/leagueStar". The own side is blue and the rival red, in the banners as well as in the
 * bars, so a change of colour has to be made in both places.
 */
import { buttonColors, roundPlate } from "#assets/art/plates.ts";
import { chestPictures } from "#assets/art/chests.ts";
import { emptySign, guildFlag } from "#assets/art/emblems.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";
import { star } from "#assets/art/stars.ts";

/** The mark at the edge of a record that shows which side attacked. */
const side = (color: string): Picture => ({
  svg: `<rect width="8" height="60" rx="4" fill="${color}"/>`,
  width: 8,
  height: 60,
  slice: [0, 8, 0, 8],
});

/**
 * The cast only tells the compiler that both pictures exist. If `chestPictures` stopped returning
 * one of these names, undefined would go into the table without a type error.
 */
const { boxReady, boxGlow } = chestPictures("#ffb02e") as Required<Pictures>;

/**
 * The closed name differs from its source here: `boxReady` is offered as `box`.
 */
export const leaguePictures: Pictures = {
  ownBanner: guildFlag("shield", "#2d6dbd", "#173f73"),
  rivalBanner: guildFlag("fight", "#d63a2c", "#7c170f"),
  leagueRanking: sign("ranking"),
  leagueBox: sign("chest"),
  leagueStar: star("gold"),
  leagueNoStar: star("empty"),
  attackPlate: roundPlate(buttonColors.red),
  attackSign: sign("sword", "#ffffff", 5),
  box: boxReady,
  boxGlow,
  ownBar: side("#2d6dbd"),
  rivalBar: side("#d63a2c"),
  noMatch: emptySign("flag"),
  noBox: emptySign("chest"),
  noRanking: emptySign("ranking"),
};
