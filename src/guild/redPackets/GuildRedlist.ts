/*
 * Shows a single red packet, passed in as the window's data, with its sender and everyone who has
 * opened it. Loading first checks that the player may see it and that it has not expired, then
 * fills the list and starts the countdown that finally closes the window.
 */
import type {
  GuildRedPacketItemXQ as cellLayout,
  GuildRedlist as layout,
} from "#assets/ui/Guild/GuildRedpacket.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { HPGetGuildRedBagRet_RedBagInfo_RedBagMemberInfo as Opener } from "#schema/Guild_proto.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { itemsOf, kindOf, type Packet, pictureOf, secondsLeft, showSender, showTimeLeft } from "./packets.ts";
import { isForMember } from "../membersOnly.ts";

/**
 * An opener's record does not say whether the share was the best, so the window adds isBest before
 * handing the record over.
 */
class GuildRedPacketItemXQ extends cellOf<typeof cellLayout, Opener & { isBest: boolean }, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { playerId, name, head, picfram, RewardInfo, isBest } = this.data;
    this.face.setHead(head, true, playerId, name);
    this.face.setFaceKuang(picfram);
    this.nameTxt.text = name;
    this.rewardList.data = itemsOf(RewardInfo);
    this.pages.best = isBest ? "yes" : "no";
  }
}

/** Lists who has opened a red packet and what they got. */
export class GuildRedlist extends windowOf<typeof layout, "face">("Guild/GuildRedlist", "DIALOG") {
  face = onChild(FacePanel);

  override onInit(): void {
    super.onInit();
    this.listOpeners.itemRenderer = GuildRedPacketItemXQ;
  }

  override onLoad(): void {
    // On false the window has already been closed and the choice of a guild opened, so nothing
    // more may be drawn.
    if (!isForMember(this)) return;
    const packet: Packet = this.data;
    const { getAwardMemberInfo: openers, highPlayerId, id, sendPlayerName } = packet;
    // A packet can expire between being listed and being tapped.
    if (secondsLeft(packet) <= 0) return this.close();
    // Copies each record, so the mark does not end up in the packet shared with the list.
    this.listOpeners.data = openers.map((one) => ({ ...one, isBest: one.playerId === highPlayerId }));
    this.picture.url = pictureOf(id);
    showSender(this.face, packet);
    this.nameTxt.text = sendPlayerName;
    // Counts the shares taken, whereas the cell in the guild's list counts those left.
    this.countTxt.text = `红包数量：${openers.length}/${kindOf(packet).GetTime}`;
    showTimeLeft(packet, this.timeTxt, () => this.close());
  }
}
register("GuildRedlist", GuildRedlist);
