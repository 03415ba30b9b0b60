// Chat.
import { optional, repeated, required } from "./message.ts";

export const HPSendChat = () => ({
  /**
   * The text. Each hero or equipment share stands in it as a numbered placeholder "${0}", "${1}", … in the
   * order of those shares in `m_sShareData`.
   */
  m_strMsg: required.string(1),
  /**
   * 0 for an ordinary message; 2 for the guild recruitment message; the player's province id on the province
   * channel.
   */
  m_nType: required.int32(2),
  /** The chat channel (`ChatChannelType`). */
  m_nChannle: required.int32(3),
  /** For a private message the receiving player's id; 0 otherwise. */
  m_nChatObjId: required.int32(4),
  /** The shares attached; the chat window attaches at most three. */
  m_sShareData: repeated.message(5, ChatShareData),
});
export interface HPSendChat extends ReturnType<typeof HPSendChat> {}

export const HPSendChatRet = () => ({
  /** The message as the server records it. */
  ChatMsg: required.message(1, HPChatMsg),
});
export interface HPSendChatRet extends ReturnType<typeof HPSendChatRet> {}

export const ChatShareData = () => ({
  /** The share kind (`ChatShareType`). */
  m_nType: required.int32(1),
  /**
   * The shared thing: for a hero the owned hero's own id, for equipment its id in the table `item`, for a
   * guild-war call its stronghold in the table `legionWarStronghold`; the guild recruitment share carries 1.
   * The hero, guild-war and recruitment shares give this value as a number.
   */
  m_nId: required.string(2),
  /**
   * JSON text: for a hero {"heroID": the hero's id in the table `card`}; for the guild recruitment {"id": the
   * guild's id as text}; empty for equipment.
   */
  extraJson: optional.string(3),
  /**
   * For a hero, JSON text of the record that the hero detail view opens with: the keys "id" and "defId" (the
   * hero's id in the table `card`), "index" (the owned hero's own id), "race" (its camp), "isBag" false,
   * "showType" 2, "isHeroYoke" false, "cards" (a list holding the owned hero's full record) and "isBlood"
   * false; empty for equipment.
   */
  extraJson2: optional.string(4),
});
export interface ChatShareData extends ReturnType<typeof ChatShareData> {}

export const HPChatMsg = () => ({
  /** The chat channel (`ChatChannelType`). */
  m_nChannle: required.int32(1),
  /** As in `HPSendChat`; on the `system` channel the list that the message joins (`ChatSystemType`). */
  m_nType: required.int32(2),
  /** The sender; 0 for the system, whose player info cannot be opened. */
  m_nPlayerID: required.int32(3),
  /** The sender's name. */
  m_strNickname: required.string(4),
  /** The sender's head. */
  m_nHead: required.int32(5),
  /** The sender's level. */
  m_nLevel: required.int32(6),
  /** The sender's VIP level. */
  m_nVip: required.int32(7),
  /** The sender's title; 0 for none. */
  m_nTitle: required.int32(8),
  /** For a private message the receiving player's id. */
  m_nChatObjID: required.int32(9),
  /** The sender's head frame. */
  m_nPicframe: required.int32(10),
  /** When it was sent: server time in seconds. The chat lists are ordered by it. */
  m_dtTime: required.int32(11),
  /**
   * The sender's server. On the `cross` channel the sender's name is shown as "S", the server id modulo
   * 10000, "." and the name.
   */
  m_nServerID: required.int32(12),
  /** The sender's army soul, an id of the table `armysoul`; 0 for none. */
  m_nArmySoul: required.int32(13),
  /**
   * The sender's chat colour: an id of the table `kingTitle`, whose `colour` column colours the text; 0 for
   * the default colour.
   */
  m_nChatColour: required.int32(14),
  /**
   * The text, with placeholders as in `HPSendChat`. On the `system` and `sytem_Lamp` channels the text may
   * hold link markup whose links carry JSON with a share kind `type` and an `id`.
   */
  m_strMsg: required.string(15),
  /** The shares attached, as sent. */
  m_sShareData: repeated.message(16, ChatShareData),
  /** The sender's chat bubble, an id of the table `chatbox`. */
  chatbox: required.int32(17),
});
export interface HPChatMsg extends ReturnType<typeof HPChatMsg> {}

export const HPPushChat = () => ({
  /** One new message. */
  ChatMsg: required.message(1, HPChatMsg),
});
export interface HPPushChat extends ReturnType<typeof HPPushChat> {}

export const HPChatRecord = () => ({
  /** The history of the `world` channel. */
  m_vecWorld: repeated.message(1, HPChatMsg),
  /** The player's private messages, sent and received. */
  m_vecPrivate: repeated.message(2, HPChatMsg),
  /** The history of the `recruit` channel. */
  m_vecRecruit: repeated.message(3, HPChatMsg),
  /** The history of the player's guild channel. */
  m_vecUnion: repeated.message(4, HPChatMsg),
  /** The history of the `cross` channel. */
  m_vecCross: repeated.message(5, HPChatMsg),
  /** The history of the `province` channel. */
  m_vecSite: repeated.message(6, HPChatMsg),
  type: required.int32(7),
});
export interface HPChatRecord extends ReturnType<typeof HPChatRecord> {}

export const HPSendChatColor = () => ({
  /** The chat colour chosen (a `kingTitle` row id that the player holds), or 0 to drop it. */
  m_nColourID: required.int32(1),
});
export interface HPSendChatColor extends ReturnType<typeof HPSendChatColor> {}

export const HPSendChatColorRet = () => ({
  m_nColourID: required.int32(1),
});
export interface HPSendChatColorRet extends ReturnType<typeof HPSendChatColorRet> {}

export const HPRemoveChat = () => ({
  /** The other player of the private chat to remove. */
  objId: required.int32(1),
});
export interface HPRemoveChat extends ReturnType<typeof HPRemoveChat> {}

export const HPRemoveChatRet = () => ({
  objId: required.int32(1),
});
export interface HPRemoveChatRet extends ReturnType<typeof HPRemoveChatRet> {}
