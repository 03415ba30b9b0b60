/*
 * Stateless helpers that turn guild red packet data into what a screen can show. A packet's `id`
 * leads to the table row of its kind, while rewards and drop ids become `ShowItem` lists. Sender
 * and remaining time are written straight into widgets that the caller hands in.
 */
import type { GuildRedpacketRow } from "#assets/tables/GuildRedpacket.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { FacePanel } from "#home/widgets/FacePanel.ts";
import type { HPGetGuildRedBagRet_RedBagInfo as Packet } from "#schema/Guild_proto.ts";
import type { RewardInfo } from "#schema/Reward_proto.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";

/** The red packets that members give to their guild. */
export type { Packet };

export const kinds = (): readonly GuildRedpacketRow[] =>
  JsonTableMgr.getList(ConfigType.GuildRedpacket) ?? [];
/**
 * The packet's id must have a row in the table. Without one the result is undefined, although the
 * type doesn't say so.
 */
export const kindOf = ({ id }: Packet): GuildRedpacketRow => kinds().find(({ ID }) => Number(ID) === id)!;

/**
 * Ids are counted from 5000, so 5001 gives `Guild/packet1`.
 */
export const pictureOf = (id: number | string) => `Guild/packet${Number(id) - 5000}`;

export const itemsOf = (reward: RewardInfo | null | undefined): ShowItem[] =>
  (reward?.ShowItems ?? []).map(({ ItemType, ItemId, ItemCount }) => ({
    type: ItemType,
    itemID: ItemId,
    count: Number(ItemCount),
  }));

/** The items that a packet may contain, each once and without a count. */
export function possibleItems(drop: string): ShowItem[] {
  // Keyed by `itemID`, so a later duplicate replaces the earlier one.
  const items = new Map(ItemMgr.getItemDataListByDropID(drop).map((item) => [item.itemID, item]));
  return [...items.values()].sort((a, b) => a.itemID - b.itemID).map((item) => ({ ...item, count: 0 }));
}

export function showSender(face: FacePanel, packet: Packet): void {
  const { sendPlayerId, sendPlayerName, sendPlayerHead, sendPlayerPicframe } = packet;
  face.setHead(sendPlayerHead, true, sendPlayerId, sendPlayerName);
  face.setFaceKuang(sendPlayerPicframe);
}

/**
 * Zero or negative once the server's clock has reached the packet's end.
 */
export const secondsLeft = ({ endTime }: Packet): number => Number(endTime) - MyData.serverTime;

/** Shows the time left until the packet expires. */
export function showTimeLeft(packet: Packet, target: TextField, onEnd: () => void): void {
  countDown(target, { seconds: secondsLeft(packet), text: "剩余时间：${0}", onEnd });
}
