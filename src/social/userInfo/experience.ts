/** A row of the table `playerLv`, as far as experience goes. */
interface Level {
  readonly level: number;
  readonly exp: number;
  readonly expTotal: number;
}

/** The experience that fills a level. Beyond the highest one that of the highest counts. */
export function experienceOf(level: number, levels: readonly Level[]): number {
  return (levels.find((row) => row.level === level) ?? levels.at(-1))?.exp ?? 0;
}

/**
 * The experience inside the player's level after a gain, or inside the level that it leads to. One that is exactly full
 * is not left yet, and what goes beyond the highest level changes nothing.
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
