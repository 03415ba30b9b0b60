/*
 * Draws one red packet in the guild's list and passes taps on, either to GuildService to open the
 * packet or to the window that lists its openers. What the cell shows is derived from the packet
 * whenever its data changes.
 */
import type { GuildRedPacketGetRender as layout } from "#assets/ui/Guild/GuildRedpacket.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { MyData } from "#shell/start/MyData.ts";
import { GuildService } from "../GuildService.ts";
import { itemsOf, kindOf, type Packet, pictureOf, showSender, showTimeLeft } from "./packets.ts";

/** A red packet that a member has given to the guild. */
export class GuildRedPacketGetRender extends cellOf<typeof layout, Packet, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
    // Reads the data at the time of the tap, so the handler stays right when the cell gets another
    // packet.
    this.btnOpen.on("touchTap", () => GuildService.instance.getGuildRedPacketReward(this.data.uuid), this);
    this.btnDetail.on("touchTap", () => openScreen("GuildRedlist", this.data), this);
  }

  protected override dataChanged(): void {
    const { getAwardMemberInfo: openers, sendPlayerName, id } = this.data;
    const most = Number(kindOf(this.data).GetTime);
    const own = openers.find(({ playerId }) => playerId === MyData.user.id);
    this.picture.url = pictureOf(id);
    showSender(this.face, this.data);
    this.nameTxt.text = sendPlayerName;
    // The player's own share comes first: a used-up packet still shows as "opened" to someone who
    // got a part of it.
    this.pages.state = own ? "opened" : openers.length >= most ? "empty" : "open";
    this.rewardList.data = itemsOf(own?.RewardInfo);
    // Shows what is left, not what is taken: 3 openers of 10 give "7/10".
    this.leftTxt.setVar("left", `${most - openers.length}/${most}`);
    // When the time runs out only the text is cleared; the cell itself stays.
    showTimeLeft(this.data, this.timeTxt, () => (this.timeTxt.text = ""));
  }
}
