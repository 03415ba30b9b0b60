import type { logView, moneyView, ownPacketsView } from "#assets/ui/RedPackage/dialogs.ts";
import type { PacketMoneyRow } from "#assets/tables/redPackets.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import type { Packet, PacketStore } from "./PacketStore.ts";
import { ConditionRow, LogRow, PacketRow, TierCell } from "./rows.ts";

/** The dialogs that both kinds of packets have. */

/** Lists the player's packets: the ones that are ripening, and those that have not started. */
export abstract class OwnPacketsView extends fromLayout<ReturnType<typeof ownPacketsView>, GameWindow>(
  GameWindow,
) {
  protected abstract readonly store: PacketStore;

  override onInit(): void {
    super.onInit();
    this.openList.itemRenderer = this.waitList.itemRenderer = PacketRow;
  }

  override onLoad(): void {
    const { store } = this;
    const shown = (packet: Packet) => ({ store, packet });
    this.openList.data = store.getMyRedList(1).map(shown);
    this.waitList.data = store.getMyRedList(0).map(shown);
  }
}

/** Lists what has happened to the player's packets, starting with the latest. */
export abstract class RecordsView extends fromLayout<ReturnType<typeof logView>, GameWindow>(GameWindow) {
  protected abstract readonly store: PacketStore;

  override onLoad(): void {
    const { records } = this.store;
    this.logList.itemRenderer = LogRow;
    this.logList.data = records.toReversed();
    this.pages.empty = records.length ? "no" : "yes";
  }
}

/** Lists what the player can get for the gathered amount, with the conditions. */
export abstract class PayoutView extends fromLayout<ReturnType<typeof moneyView>, GameWindow>(GameWindow) {
  protected abstract readonly store: PacketStore;
  protected abstract readonly help: number;
  private chosen = -1;

  override onInit(): void {
    super.onInit();
    this.itemList.itemRenderer = TierCell;
    this.conditionList.itemRenderer = ConditionRow;
    this.descTxt.text = JsonTableMgr.getByKey(ConfigType.help, this.help)?.text ?? "";
    this.itemList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => this.choose(data.index), this);
  }

  override onLoad(): void {
    this.addClickListener(this.moneyBtn, () => this.payOut(this.store.tiers[this.chosen]!));
    this.on(GameEvent.RED_PACKAGE_MONEY_GO, () => this.close());
    this.chosen = -1;
    this.draw();
  }

  protected abstract payOut(tier: PacketMoneyRow): void;

  /** Selects the first tier that the player can still get, or the last one. */
  protected draw(): void {
    const { store } = this;
    const { tiers } = store;
    this.itemList.data = tiers.map((tier) => ({ store, tier }));
    if (!this.isOnOffer(this.chosen)) {
      const first = tiers.findIndex((_, index) => this.isOnOffer(index));
      this.chosen = first < 0 ? tiers.length - 1 : first;
    }
    this.showChosen();
  }

  private isOnOffer(index: number): boolean {
    const tier = this.store.tiers[index];
    return tier !== undefined && this.store.isOnOffer(tier.number);
  }

  /** Tiers that can't be paid out any more can't be selected. */
  private choose(index: number): void {
    if (this.isOnOffer(index)) this.chosen = index;
    this.showChosen();
  }

  private showChosen(): void {
    const { store, chosen } = this;
    this.itemList.selectedIndex = chosen;
    this.conditionList.data = store.tiers[chosen]!.conditions.map((condition) => ({ store, condition }));
  }
}
