/*
 * Lets the player pick a target for one potion, whose supply id is the data of the window, and
 * sends its use to the service. Every update of the run goes through fill, which renews the list,
 * the stock and the uses and keeps the target if it still stands. The choice is checked in use
 * before anything is sent, and the dialog closes only when the answer has come.
 */
import type { SpaceUseView as layout } from "#assets/ui/TrialView/spaceDialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { type BraidSoldier, BraidTargetType } from "#schema/Braid_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { fullPower, SpaceHeroRender } from "./cells.ts";
import { buyPotion } from "./buyPotion.ts";
import { potionItem } from "./SpaceCopyConfig.ts";
import { SpaceCopyServices } from "./SpaceCopyServices.ts";

const [life, rage, poison] = [1, 2, 3];

/** Uses a potion on a hero or an enemy. */
export class SpaceUseView extends windowOf<typeof layout, "item">("TrialView/SpaceUseView", "DIALOG") {
  override destoryType = 1;
  item = onChild(ShowItemBaseRender);
  private target: BraidSoldier | undefined;

  private get service(): SpaceCopyServices {
    return SpaceCopyServices.instance;
  }

  override onInit(): void {
    super.onInit();
    this.cardList.itemRenderer = SpaceHeroRender;
    this.cardList.on("itemTap", this.choose, this);
  }

  override onLoad(): void {
    this.addClickListener(this.yesBtn, this.use);
    this.addClickListener(this.cancleBtn, () => this.close());
    this.addClickListener(this.buyBtn, () => buyPotion(this.data));
    for (const event of [GameEvent.SPACE_INFO_UP, GameEvent.SPACE_COPY_DATA_UP]) this.on(event, this.fill);
    // Has to be cleared before fill, which would otherwise keep a target from an earlier opening.
    this.target = undefined;
    this.tipsTxt.text = lang(this.data === poison ? 2320 : 2321);
    this.fill();
  }

  private fill(): void {
    const { service, data: supply } = this;
    const units = supply === poison ? service.monsters : service.getSoldiersData();
    const stands = ({ hp }: BraidSoldier) => hp > 0;
    // An update may bring new objects for the same units, so the target is found again by its
    // seqId. If hero 1 was chosen and has fallen while hero 2 has 50 health, hero 2 takes over.
    // For poison nobody is preselected, and the player has to tap an enemy.
    const same = units.find((unit) => unit.seqId === this.target?.seqId && stands(unit));
    this.target = same ?? (supply === poison ? undefined : units.find(stands));
    this.cardList.data = units;
    this.showTarget();
    const row = BagService.instance.getItemConfig(potionItem(supply));
    this.item.data = { type: 30_000, itemID: potionItem(supply), count: service.stockOf(supply) };
    this.nameTxt.text = row?.name ?? "";
    this.descTxt.text = row?.text ?? "";
    // A potion without an entry hasn't been used in this run.
    const used = service.supplyUseData.get(supply) ?? 0;
    this.countTxt.text = `本轮使用限制：${used}/${service.SUPPLY_LIMIT[supply]}`;
  }

  private showTarget(): void {
    // indexOf compares objects, so the target has to come from the list's present data; fill
    // therefore sets the data first.
    this.cardList.selectedIndex = this.target ? this.cardList.data.indexOf(this.target) : -1;
  }

  private choose({ data: { data: unit } }: EngineEvent<ItemTap>): void {
    if (unit.hp > 0) this.target = unit;
    // Also needed when a fallen unit was tapped, to put the selection back on the former target.
    this.showTarget();
  }

  private use(): void {
    const { service, data: supply, target } = this;
    // The first check that applies gives its notice and ends the method, so nothing is sent and no
    // potion is spent on a hero with full health or full power.
    if (!target) return TipsViewSystem.show(lang(2322));
    if (service.stockOf(supply) <= 0) return TipsViewSystem.show("药剂不足");
    if (supply === life && target.hp === target.maxHp) return TipsViewSystem.show(lang(2323));
    if (supply === rage && target.power >= fullPower) return TipsViewSystem.show(lang(2324));
    if (supply === poison && target.hp === 0) return TipsViewSystem.show("当前目标已阵亡");
    const { ENEMY, TEAMMATE } = BraidTargetType;
    // Poison is aimed at an enemy, the other potions at a teammate. The constant supply keeps the
    // potion of this tap, to be compared with the window's data when the answer arrives.
    service.onSendUseSupply(supply, supply === poison ? ENEMY : TEAMMATE, target.seqId, () => {
      TipsViewSystem.show(lang(2306));
      // The dialog may show another potion by now.
      if (this.data === supply) this.close();
    });
  }
}
register("SpaceUseView", SpaceUseView);
