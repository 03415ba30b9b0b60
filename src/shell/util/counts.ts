type Counts = Record<string | number, number>;

/** Adds to a count in a record. By default, a count that becomes 0 is removed. */
export function idMapAddCount(map: Counts, key: string | number, delta: number, dropAtZero = true): void {
  const count = (map[key] || 0) + delta;
  if (count || (map[key] && !dropAtZero)) map[key] = count;
  else if (map[key]) delete map[key];
}

export function idMapGetCount(map: Counts, key: string | number): number {
  return map[key] || 0;
}
