import { plainCell } from "./plainCell.ts";

/** Lines that name an attribute and its value. */

export const FreeVipDevelopAttrItemRender = plainCell()(
  ({ name, value }: { name: string; value: number }) => ({
    attrNameTxt: `${name}:`,
    attrTxt: `+${value}`,
  }),
);
