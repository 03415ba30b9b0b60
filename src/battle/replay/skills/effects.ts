/*
 * Maps the effect numbers of the movie data to the classes that carry them out, with
 * `StandMissile` for the rest.
 */
import { BattleEffectType } from "#declarations/battle.ts";
import type { BattleEffect } from "./BattleEffect.ts";
import { DropMissile } from "./DropMissile.ts";
import { FlyMissile } from "./FlyMissile.ts";
import { LinkMissile } from "./LinkMissile.ts";
import { NoneMissile } from "./NoneMissile.ts";
import { StandMissile } from "./StandMissile.ts";

/**
 * Functions rather than finished objects, because an effect counts its own hits and is disposed at
 * its end, so each call needs a new one.
 */
const makers: Record<number, () => BattleEffect> = {
  [BattleEffectType.NONE]: () => new NoneMissile(),
  [BattleEffectType.FLY]: () => new FlyMissile(),
  [BattleEffectType.FLY_ANGLE]: () => new FlyMissile(true),
  [BattleEffectType.THROW]: () => new DropMissile(),
  [BattleEffectType.THROW_ANGLE]: () => new DropMissile(true),
  [BattleEffectType.LINK]: () => new LinkMissile(),
};

/** Creates an effect by its number. For an unknown number it stays where it begins. */
export const makeEffect = (type: number): BattleEffect => (makers[type] ?? (() => new StandMissile()))();
