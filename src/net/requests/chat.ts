/*
 * Sends public chat messages, all through one request that differs by channel, type and shares.
 * Without shares of its own, a message takes a copy of those the ChatService holds. Only after the
 * server's answer is the caller told and the text passed to SdkUtils.
 */
import { classIfLoaded } from "#declarations/classes.ts";
import { ChatChannelType, ChatShareType } from "#declarations/social.ts";
import type { ChatShareData } from "#schema/Chat_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { Values } from "#schema/message.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { always, done } from "./forms.ts";

/**
 * SEND_CHAT_C is among the sayings in repeatable.ts, so the same text may go out twice in a row.
 */
const say = always(
  done(code.SEND_CHAT_C, ["m_strMsg", "m_nType", "m_nChannle", "m_sShareData"], {
    m_nChatObjId: 0,
  }),
);

/** Sends a public message, together with what the player has chosen to share. */
function send(
  text: string,
  type: number,
  channel: ChatChannelType,
  shares: readonly Values<ChatShareData>[] = serviceIfLoaded("ChatService")?.shareDataList.slice() ?? [],
  told?: () => void,
): void {
  say(text, type, channel, shares, () => {
    told?.();
    classIfLoaded("SdkUtils")?.submitChat(channel, text);
  });
}

export const sendWorldChat = (text: string, type: number) => send(text, type, ChatChannelType.world);
export const sendUnionChat = (text: string, type: number) => send(text, type, ChatChannelType.union);
export const sendCrossChat = (text: string) => send(text, 0, ChatChannelType.cross);
/**
 * The type field carries the province here, not a kind of message.
 */
export const sendProvinceChat = (text: string) => send(text, MyData.provinceID, ChatChannelType.province);

/** Invites everybody to the player's guild. The shared link lets them join. */
export function sendRecruitChat(text: string, type: number): void {
  // The id is sent as text: guild 15 gives {"id":"15"}.
  const extraJson = JSON.stringify({ id: String(MyData.user.unionID) });
  const invitation = { m_nType: ChatShareType.guildRecuit, m_nId: 1, extraJson };
  // Passing a list replaces the default, so shares the player has chosen are not sent along.
  send(text, type, ChatChannelType.world, [invitation], () =>
    classIfLoaded("TipsViewSystem")?.show(lang(542)),
  );
}
