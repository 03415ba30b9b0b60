/** Thousandths of a yuan as they are shown: 1500 as 1.5. */
export const yuan = (amount: number): string => String(Number((0.001 * amount).toFixed(4)));
