import { table } from "#declarations/tables.ts";

/** A kind of red packet that members buy for their guild. */
export interface GuildRedpacketRow {
  ID: string;
  name: string;
  /** In yuan. */
  cost: string;
  GoodsID: string;
  /** The reward for the buyer. */
  Drop: string;
  /** How many members can open it, and for how many seconds. */
  GetTime: string;
  SusTime: string;
  /** The reward for a member who opens the packet. */
  GetDrop: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    GuildRedpacket: GuildRedpacketRow;
  }
}

const kinds = [
  ["小清新红包", 12, 10],
  ["财大气粗红包", 68, 15],
  ["至尊土豪红包", 648, 20],
] as const;

export const GuildRedpacket = table(
  "GuildRedpacket",
  ["ID"],
  kinds.map(([name, cost, members], index) => ({
    ID: String(5001 + index),
    name,
    cost: String(cost),
    GoodsID: String(5001 + index),
    GetTime: String(members),
    SusTime: "21600",
    Drop: String(10_060_001 + index),
    GetDrop: String(10_061_001 + index),
  })),
);
