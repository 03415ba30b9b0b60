import { table } from "#declarations/tables.ts";

/** A window that the operator's event log treats as a purchase page. */
export interface PaymentRow {
  /** The window's class. */
  className: string;
  mainType: number;
  /** The tabs that count as purchase pages, beginning with 0. */
  subTypes: readonly number[];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    payment: PaymentRow;
  }
}

export const payment = table(
  "payment",
  ["className"],
  [
    { className: "RechargeView", mainType: 1, subTypes: [0, 1, 2] },
    { className: "ShopMainView", mainType: 2, subTypes: [0, 1, 2, 3, 4] },
    { className: "FirstRechargeView", mainType: 3, subTypes: [0, 1, 2] },
    { className: "DailyFirstRechargeView", mainType: 4, subTypes: [] },
    { className: "LimitGiftActivityView", mainType: 5, subTypes: [] },
    { className: "LimitGift2ActivityView", mainType: 6, subTypes: [] },
    { className: "SuperVipView", mainType: 7, subTypes: [] },
  ],
);
