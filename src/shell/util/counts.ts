type Counts = Record<string | number, number>;

/** Adds to a count that a record keeps. A count that comes to 0 is dropped, unless it is to stay. */
export function idMapAddCount(map: Counts, key: string | number, delta: number, dropAtZero = true): void {
  const count = (map[key] || 0) + delta;
  if (count || (map[key] && !dropAtZero)) map[key] = count;
  else if (map[key]) delete map[key];
}

export function idMapGetCount(map: Counts, key: string | number): number {
  return map[key] || 0;
}
