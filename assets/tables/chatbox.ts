import { table } from "#declarations/tables.ts";

/** What a player's lines stand on in the chat. The first one is everybody's. */
export interface ChatboxRow {
  id: number;
  name: string;
  /** The colours of the name and of `gain`, as "fe6600". */
  namecolor: string;
  descolor: string;
  /** For how many seconds it is given, 0 for ever. */
  usetime: number;
  /** The picture under the player's own lines; with "_1" behind its name it is the one that others see. */
  img: string;
  res_type: number;
  /** How it is obtained. */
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
