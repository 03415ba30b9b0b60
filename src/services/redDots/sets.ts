/** Maps of sets. They contain no empty sets. */
interface Sets<Key, Value> {
  /**
   * Just what `Map` and `WeakMap` have in common, so that `RedMgr` can use both.
   */
  get(key: Key): Set<Value> | undefined;
  set(key: Key, values: Set<Value>): unknown;
  delete(key: Key): boolean;
}

export function addTo<Key, Value>(sets: Sets<Key, Value>, key: Key, value: Value): void {
  const values = sets.get(key);
  if (values) values.add(value);
  else sets.set(key, new Set([value]));
}

export function takeFrom<Key, Value>(sets: Sets<Key, Value>, key: Key, value: Value): void {
  const values = sets.get(key);
  // The last value takes its key with it; an unknown key or value changes nothing.
  if (values?.delete(value) && !values.size) sets.delete(key);
}
