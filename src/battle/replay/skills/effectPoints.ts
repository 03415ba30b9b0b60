/*
 * Turns a place number from the movie data into a point by calling the matching function in
 * `points`. Places at a unit come from its key points, the others from the areas and rows of the
 * field. Random places are drawn anew at each call, so the waves of one attack can go to different
 * points.
 */
import { BattleEffectStartType as At } from "#declarations/battle.ts";
import type { Point } from "#engine/geometry.ts";
import type { BattleField } from "../BattleField.ts";
import type { Hero } from "../units/Hero.ts";

/**
 * A whole number from `-reach` to `reach - 1`: for 150, from -150 to 149.
 */
const random = (reach: number) => Math.floor((Math.random() * 2 - 1) * reach);

function somewhere(field: BattleField, side: number): Point {
  const { x, y } = field.getTeamAreaCenter(side);
  return { x: x + random(150), y: y + random(200) };
}

/** The outer edge of a unit's own side, at the height of the unit. */
function endOfRow(field: BattleField, { teamID, pos }: Hero): Point {
  const { x, width } = field.getTeamArea(teamID);
  return { x: teamID === 1 ? x : x + width, y: field.getPointByPos(teamID, pos).y };
}

/** The edge of the screen behind a unit, or in front of it. */
const edgeOfRow = (field: BattleField, { teamID, pos }: Hero, isBehind: boolean): Point => ({
  x: (teamID === 1) === isBehind ? 0 : field.width,
  y: field.getPointByPos(teamID, pos).y,
});

/**
 * The `Record` type demands an entry for each member of the enum, so a new place does not compile
 * without one.
 */
const points: Record<At, (user: Hero, target: Hero, field: BattleField) => Point> = {
  [At.USER_ATTACK]: (user) => user.getKeyPoint(user.atkAction),
  [At.USER_FRONT]: (user) => user.getKeyPoint("front"),
  [At.USER_TOP]: (user) => user.getKeyPoint("top"),
  [At.USER_BOTTOM]: (user) => user.getKeyPoint("bottom"),
  [At.USER_TEAM_CENTER]: (user, _, field) => field.getTeamAreaCenter(user.teamID),
  [At.USER_TEAM_RANDOM]: (user, _, field) => somewhere(field, user.teamID),
  [At.USER_TEAM_ROW]: (user, _, field) => endOfRow(field, user),
  [At.TARGET_BODY]: (_, target) => target.getKeyPoint("body"),
  [At.TARGET_FRONT]: (_, target) => target.getKeyPoint("front"),
  [At.TARGET_TOP]: (_, target) => target.getKeyPoint("top"),
  [At.TARGET_BOTTOM]: (_, target) => target.getKeyPoint("bottom"),
  [At.TARGET_TEAM_CENTER]: (_, target, field) => field.getTeamAreaCenter(target.teamID),
  [At.TARGET_TEAM_RANDOM]: (_, target, field) => somewhere(field, target.teamID),
  // Behind a target of side 1 is x 0 and in front of it is `field.width`; for side 2 it is the
  // reverse.
  [At.TARGET_TEAM_ROW]: (_, target, field) => edgeOfRow(field, target, true),
  [At.TARGET_ROW_DIFSTART]: (_, target, field) => edgeOfRow(field, target, false),
};

/** The start or end of an effect, in the coordinates of the scene. */
export function effectPoint(place: unknown, user: Hero, target: Hero, field: BattleField): Point {
  // An unknown place gives the origin, so the effect can still run and deal its damage.
  return points[place as At]?.(user, target, field) ?? { x: 0, y: 0 };
}
