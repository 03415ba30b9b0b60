import { table } from "#declarations/tables.ts";

/** The bubble around a player's messages in the chat. Every player has the first one. */
export interface ChatboxRow {
  id: number;
  name: string;
  /** The colours of the name and of `gain`, as "fe6600". */
  namecolor: string;
  descolor: string;
  /** In seconds: how long the player keeps it. 0 means forever. */
  usetime: number;
  /** The picture behind the player's own messages. The other players see the picture with "_1" after the name. */
  img: string;
  res_type: number;
  /** The way to obtain it. */
  gain: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    chatbox: ChatboxRow;
  }
}

const alike = { namecolor: "fe6600", descolor: "fe6600", usetime: 0, res_type: 1 };

export const chatbox = table(
  "chatbox",
  ["id"],
  [
    { id: 100, name: "基础聊天框", img: "chatbox_1", gain: "默认聊天框", ...alike },
    { id: 101, name: "荣耀大神", img: "chatbox_2", gain: "荣耀6级获得", ...alike },
  ],
);
