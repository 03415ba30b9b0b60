/** The part of a damage that one of several waves carries; the last one takes what is left over. */
export function waveDamage(damage: number, waves: number, wave: number): number {
  const share = Math.floor(damage / waves);
  return wave < waves ? share : Math.ceil(damage - share * (waves - 1));
}

/** The part of a wave's damage that one of its hits deals, counted from 0; the first one takes what is left over. */
export function hitsOf(damage: number, hits: number, hit: number): number {
  const share = Math.floor(damage / hits);
  if (hit >= hits) return 0;
  return hit === 0 ? damage - share * (hits - 1) : share;
}
