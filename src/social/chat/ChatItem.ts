import type { OtherChatItem as layout } from "#assets/ui/ChatView/rows.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ChatChannelType } from "#declarations/social.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { KingRankData } from "#rankings/KingRankData.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ChatService } from "./ChatService.ts";
import { followLink } from "./links.ts";

/** The distances of the name and the bubble from the edge on the speaker's side. */
const nameStart = 106;
const bubbleStart = 94;
/**
 * The free space on the other side, and the space around the text: on the speaker's side, on the other side, and above
 * and below.
 */
const free = 44;
const [near, far, above] = [32, 22, 14];
const gap = 8;

/** A message of a player, in a bubble beside the player's head. The player's own messages are on the right. */
export class ChatItem extends cellOf<typeof layout, HPChatMsg | null, "faceCom" | "signLoader">() {
  faceCom = onChild(FacePanel);
  signLoader = onChild(UserTitleItem);

  protected override createChildren(): void {
    this.messageText.on("link", this.onLink, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    this.showSpeaker(data);
    this.showText(data);
    this.arrange(data.m_nPlayerID === MyData.user.id);
  }

  private showSpeaker(message: HPChatMsg): void {
    const { m_nChannle, m_nServerID, m_strNickname, m_nPlayerID, m_nVip, m_nArmySoul } = message;
    const isAcross = m_nChannle === ChatChannelType.cross;
    this.nameText.text =
      isAcross && m_nServerID ? `S${m_nServerID % 10_000}.${m_strNickname}` : m_strNickname;
    this.gloryLevelText.text = `荣耀${m_nVip}`;
    this.pages.glory = m_nVip ? "some" : "none";
    const soul = m_nArmySoul ? JsonTableMgr.getByKey(ConfigType.armysoul, m_nArmySoul) : undefined;
    this.soulTitle.text = soul?.name ?? "";
    this.pages.soul = soul ? "worn" : "none";
    if (message.m_nTitle) this.signLoader.id = message.m_nTitle;
    else this.signLoader.clear();
    const { faceCom } = this;
    faceCom.setLevel(message.m_nLevel);
    // Players of other servers can't be looked up, so their heads can't be tapped.
    faceCom.setHead(message.m_nHead, !isAcross, m_nPlayerID, m_strNickname);
    faceCom.setFaceKuang(message.m_nPicframe);
    faceCom.frame.touchable = !isAcross;
  }

  private showText(message: HPChatMsg): void {
    const { messageText, ui } = this;
    const { m_nChatColour } = message;
    messageText.color = KingRankData.getChatColor(m_nChatColour);
    messageText.outlineWidth = m_nChatColour ? 1 : 0;
    messageText.width = ui.width - bubbleStart - free - near - far;
    messageText.text = ChatService.ins.parseShareText(message);
  }

  /** Fits the bubble to its text and puts the marks behind the name. */
  private arrange(isOwn: boolean): void {
    const { ui, bubble, messageText, data } = this;
    const place = (object: DisplayObject, start: number, width: number) =>
      (object.x = isOwn ? ui.width - start - width : start);
    const chosen = JsonTableMgr.getByKey(ConfigType.chatbox, data!.chatbox);
    const { img } = chosen ?? JsonTableMgr.getList(ConfigType.chatbox)![0]!;
    bubble.url = isOwn ? `${img}_png` : `${img}_1_png`;
    const { textWidth, textHeight } = messageText;
    bubble.setSize(textWidth + near + far, textHeight + 2 * above);
    place(bubble, bubbleStart, bubble.width);
    messageText.x = bubble.x + (isOwn ? far : near);
    messageText.y = bubble.y + above;
    ui.height = bubble.y + bubble.height + gap;

    let start = nameStart + this.nameText.textWidth + gap;
    const { gloryPlate, gloryLevelText, soulTitle } = this;
    if (gloryPlate.visible) {
      place(gloryPlate, start, gloryPlate.width);
      place(gloryLevelText, start, gloryPlate.width);
      start += gloryPlate.width + gap;
    }
    place(soulTitle, start, soulTitle.textWidth);
  }

  private onLink({ data: link }: EngineEvent<string>): void {
    if (this.data) followLink(this.data, link);
  }
}
