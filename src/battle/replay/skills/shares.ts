/** The part of the damage for one of several waves. The last wave gets the rest. */
export function waveDamage(damage: number, waves: number, wave: number): number {
  const share = Math.floor(damage / waves);
  return wave < waves ? share : Math.ceil(damage - share * (waves - 1));
}

/** The part of a wave's damage for one of its hits, which are counted from 0. The first hit gets the rest. */
export function hitsOf(damage: number, hits: number, hit: number): number {
  const share = Math.floor(damage / hits);
  if (hit >= hits) return 0;
  return hit === 0 ? damage - share * (hits - 1) : share;
}
