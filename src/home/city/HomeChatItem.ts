import { ChatChannelType, longestLine } from "#declarations/social.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import type { Label } from "#kit/Label.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { GameUtils } from "../widgets/GameUtils.ts";

const { world, recruit, union, system, sytem_Lamp, cross } = ChatChannelType;
const names: Readonly<Record<number, string>> = {
  [world]: "shijie",
  [recruit]: "zhaomu",
  [union]: "juntuan",
  [ChatChannelType.private]: "siliao",
  [system]: "xitong",
  [sytem_Lamp]: "xitong",
  [cross]: "kuafu",
};

/** The picture for the sign of a channel. */
export function channelSign(channel: ChatChannelType): string {
  return names[channel] ? `ui://Home/ui_text_liaotian_${names[channel]}` : "";
}

/** A line in the chat strip: the channel, the speaker and the text. */
export class HomeChatItem extends GListItemRender<HPChatMsg | null> {
  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const label = this.ui as Label;
    label.title = lineOf(data);
    label.icon = channelSign(data.m_nChannle);
  }
}

/** Only texts of the system may be marked up and have any length. */
function lineOf(message: HPChatMsg): string {
  const { m_nChannle, m_strNickname, m_sShareData } = message;
  if (m_nChannle === system || m_nChannle === sytem_Lamp) return message.m_strMsg;
  const m_strMsg = message.m_strMsg.slice(0, longestLine);
  const words = m_sShareData.length
    ? serviceNamed("ChatService").parseShareText({ ...message, m_strMsg })
    : escapeMarkup(GameUtils.filterString(m_strMsg));
  return `[color=#ffd36a]${escapeMarkup(m_strNickname)}[/color]:${words}`;
}
