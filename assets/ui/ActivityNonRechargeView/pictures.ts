/*
 * Provides stage pictures, each made from an emblem and a colour, and the sign for an empty
 * ranking.
 */
import { emptySign } from "#assets/art/emblems.ts";
import { eventStage } from "#assets/art/eventStage.ts";
import type { Pictures } from "#assets/art/picture.ts";

/**
 * contest.ts asks for `nobody` by this key.
 */
export const pictures: Pictures = {
  stage105: eventStage("heroes", "#7a5be0"),
  stage204: eventStage("compass", "#c98a3c"),
  stage205: eventStage("gem", "#2f9fd8"),
  stage206: eventStage("planet", "#4560d8"),
  stage207: eventStage("gate", "#2f9f86"),
  stage208: eventStage("speed", "#d8603c"),
  stage209: eventStage("star", "#c9479a"),
  nobody: emptySign("ranking"),
};
