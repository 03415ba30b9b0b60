import { table } from "#declarations/tables.ts";
import { currencies } from "./items/currencies.ts";

/** A currency with the columns that the cells of rewards and prices need. */
export interface ResourceRow {
  id: number;
  name: string;
  icon: string;
  color: number;
  text: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    Resource: ResourceRow;
  }
}

export const Resource = table(
  "Resource",
  ["id"],
  currencies.map(({ id, name, img, color, text }) => ({ id, name, icon: img, color, text })),
);
