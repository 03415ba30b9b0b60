/** The columns of the table `playerLv` about experience. */
interface Level {
  readonly level: number;
  readonly exp: number;
  readonly expTotal: number;
}

/** The experience needed for a level. Levels above the highest one need the same as the highest. */
export function experienceOf(level: number, levels: readonly Level[]): number {
  return (levels.find((row) => row.level === level) ?? levels.at(-1))?.exp ?? 0;
}

/**
 * The player's experience after a gain. If the gain leads to the next level, it is the experience within that level.
 * At exactly the needed value the player stays in the level. Above the highest level nothing is added.
 */
export function experienceAfter(
  gain: number,
  { level, exp }: { level: number; exp: number },
  levels: readonly Level[],
): number {
  const before = (of: number) => levels.find((row) => row.level === of - 1)?.expTotal ?? 0;
  const total = before(level) + exp + gain;
  const reached = levels.find(({ expTotal }) => total <= expTotal);
  if (!reached) return exp;
  return reached.level > level ? total - before(reached.level) : exp + gain;
}
