/*
 * Runs a window with three pages: packets to open, packets to buy and a ranking of givers. The
 * kinds for sale come from a table and are drawn once during setup, while the other two pages ask
 * GuildService for data each time they are selected. Answers are stored in MyData, and the drawing
 * methods read them from there. Buying works on the chosen kind, which choose keeps in step with
 * the marks and the details.
 */
import type {
  GuildRedpacket as layout,
  GuildRedPacketItem as kindLayout,
  GuildRedPacketRankItem as rankLayout,
} from "#assets/ui/Guild/GuildRedpacket.ts";
import type { GuildRedpacketRow } from "#assets/tables/GuildRedpacket.ts";
import { rankPages } from "#assets/ui/common/ranks.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { system } from "#engine/device.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import type { Component } from "#kit/Component.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { HPGetGuildRedBagRankDataRet_GuildRedBagRankInfo as Giver } from "#schema/Guild_proto.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { GuildService } from "../GuildService.ts";
import { GuildRedPacketGetRender } from "./GuildRedPacketGetRender.ts";
import { kinds, pictureOf, possibleItems } from "./packets.ts";
import { isForMember } from "../membersOnly.ts";

/**
 * The values are compared with pageIndex and used to select and hide tabs, so their order must
 * stay that of the tabs.
 */
enum Page {
  open,
  buy,
  rank,
}

class GuildRedPacketItemRender extends cellOf<typeof kindLayout, GuildRedpacketRow>() {
  protected override dataChanged(): void {
    const { ID, cost } = this.data;
    this.picture.url = pictureOf(ID);
    this.price.text = `¥ ${cost}`;
  }
}

class GuildRedPacketRankItemRender extends cellOf<typeof rankLayout, Giver, "face">() {
  face = onChild(FacePanel);

  protected override dataChanged(): void {
    const { playerId, name, head, picfram, totalRmb, value } = this.data;
    // Ranks past the last page share it: with four pages, index 3 and everything after it use the
    // fourth.
    this.pages.rank = rankPages[Math.min(this.index, rankPages.length - 1)]!;
    this.rankText.text = String(this.index + 1);
    this.face.setHead(head, true, playerId, name);
    this.face.setFaceKuang(picfram);
    this.nameTxt.text = name;
    this.rmbTxt.text = `¥ ${totalRmb}`;
    this.valueTxt.setVar("count", String(value));
  }
}

/** The guild's red packets: the player can open them, buy some for others, and see who has given most. */
export class GuildRedpacket extends pageWindowOf<typeof layout>("Guild/GuildRedpacket", "FULL") {
  /**
   * In the order of kinds(), so one index serves the table row, the render and the layout's child.
   */
  private readonly kindRenders: GuildRedPacketItemRender[] = [];
  /**
   * A position in kinds(), not the ID of a kind.
   */
  private chosen = 0;

  override onInit(): void {
    super.onInit();
    this.openList.itemRenderer = GuildRedPacketGetRender;
    this.rankList.itemRenderer = GuildRedPacketRankItemRender;
    this.dropList.itemRenderer = this.getList.itemRenderer = ShowItemRender;
    for (const [index, kind] of kinds().entries()) {
      const render = new GuildRedPacketItemRender();
      // The skin comes before the data, because drawing the data writes to the skin's picture and
      // price. The layout needs a child "kind0", "kind1" and so on for each row of the table.
      render.skinName = this.ui.child(`kind${index}`) as Component;
      render.data = kind;
      render.ui.on("touchTap", () => this.choose(index), this);
      this.kindRenders.push(render);
    }
  }

  override onLoad(): void {
    if (!isForMember(this)) return;
    this.on(GameEvent.UPDATEREDPACKET, this.drawPackets);
    // A new day requests the current page's data again, as if the page had just been selected.
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.onPageSelected);
    this.addClickListener(this.btnBuy, this.buy);
    // On Apple's devices the game must not offer purchases.
    const sells = system() !== "iOS";
    this.frame.setTableVisible(Page.buy, sells);
    // Without the purchase page the window starts with the packets to open.
    this.selectTab(sells ? Page.buy : Page.open);
    // Fills in the details and resets a choice left from an earlier opening.
    this.choose(0);
  }

  /**
   * The purchase page needs no request, since its contents come from tables.
   */
  override onPageSelected(): void {
    const { instance: guild } = GuildService;
    if (this.pageIndex === Page.open) guild.getGuildRedPacketInfo(this.drawPackets, this);
    if (this.pageIndex === Page.rank) guild.getGuildRedPacketRank(this.drawRanking, this);
  }

  private drawPackets(): void {
    this.openList.data = MyData.redBagInfo;
    // The page may have changed before the answer arrived. The list is filled anyway, but the
    // "empty" state is shared with the ranking, so only the visible page may set it.
    if (this.pageIndex === Page.open) this.pages.empty = MyData.redBagInfo.length ? "no" : "yes";
  }

  private drawRanking(): void {
    const givers: readonly Giver[] = MyData.redBagRank;
    // Sorts a copy, since sorting works in place and would reorder the stored ranking. The highest
    // total comes first, and equal totals are ordered by the lower value: totals 30, 30 and 50
    // with values 5, 2 and 9 become 50/9, 30/2, 30/5.
    this.rankList.data = [...givers].sort((a, b) => b.totalRmb - a.totalRmb || a.value - b.value);
    if (this.pageIndex === Page.rank) this.pages.empty = givers.length ? "no" : "yes";
  }

  // Buying

  private choose(index: number): void {
    this.chosen = index;
    // Goes through all renders, so the mark of the previous choice is removed as well.
    for (const [kind, render] of this.kindRenders.entries())
      render.pages.chosen = kind === index ? "yes" : "no";
    const { name, cost, GetTime, Drop, GetDrop } = kinds()[index]!;
    this.nameTxt.text = name;
    this.countTxt.setVar("count", GetTime);
    this.dropList.data = ItemMgr.getItemDataListByDropID(Drop);
    this.getList.data = possibleItems(GetDrop);
    this.btnBuy.title = `¥ ${cost}`;
  }

  private buy(): void {
    // Looks the row up at the time of the tap, so the order always matches the kind whose details
    // are shown.
    const { GoodsID, cost, name } = kinds()[this.chosen]!;
    net.genPayOrder(Number(GoodsID), Number(cost), name);
  }
}
register("GuildRedpacket", GuildRedpacket);
