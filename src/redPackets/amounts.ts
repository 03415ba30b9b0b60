/** Converts thousandths of a yuan to yuan: 1500 becomes 1.5. */
export const yuan = (amount: number): string => String(Number((0.001 * amount).toFixed(4)));
