/** Sorts a list in place by a numeric field. */
export function sortList<Item>(list: Item[], field: keyof Item, ascending = true): Item[] {
  return sortList2(list, field, field, ascending);
}

/** Sorts a list in place by one field, and equal items by a second one, both in the same direction. */
export function sortList2<Item>(
  list: Item[],
  field: keyof Item,
  second: keyof Item,
  ascending = true,
): Item[] {
  const sign = ascending ? 1 : -1;
  const difference = (a: Item, b: Item, name: keyof Item) => Number(a[name]) - Number(b[name]);
  list?.sort((a, b) => sign * (difference(a, b, field) || difference(a, b, second)));
  return list;
}

export function exchange(list: unknown[], i: number, j: number): void {
  [list[i], list[j]] = [list[j], list[i]];
}
