import type { AssaultGiftRow } from "#assets/tables/assaultGift.ts";
import type { ArmySoulDailyGiftView as layout, SupplyCell } from "#assets/ui/ArmySoul/supplies.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { SupplyItemStatus } from "#schema/WorldBoss_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ArmyServices } from "./ArmyServices.ts";
import { hoursOf, statusOf, supplies } from "./supplies.ts";

const { DRAW, DRAWING, CAN_NOT_DRAW, EXPIRE } = SupplyItemStatus;
const looks = { [DRAWING]: "now", [DRAW]: "drawn", [CAN_NOT_DRAW]: "later", [EXPIRE]: "passed" } as const;
/** In milliseconds: how often a cell checks the time. */
const glance = 30_000;

/** A daily supply. A tap takes it, or says why that is not possible. */
class ArmySoulDailyGiftListRender extends cellOf<
  typeof SupplyCell,
  AssaultGiftRow | null,
  "reward" | "cost"
>() {
  reward = onChild(ShowItemBaseRender);
  cost = onChild(MoneyCostLabel);

  protected override createChildren(): void {
    this.ui.on("touchTap", this.draw, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    TimerManager.ins().removeAll(this);
    if (!data) return;
    const [from, to] = hoursOf(data);
    this.timeTxt.setVar("time1", from).setVar("time2", to);
    this.reward.data = readDropText(data.item)[0];
    const [price] = readDropText(data.num);
    if (price) this.cost.setItemData([price.type, price.itemID, price.count]);
    this.showState();
    TimerManager.ins().doTimer(glance, 0, this.showState, this);
  }

  private showState(): void {
    if (this.data) this.pages.state = looks[statusOf(this.data)];
  }

  private draw(): void {
    const { data } = this;
    if (!data) return;
    this.showState();
    const state = statusOf(data);
    if (state === DRAWING) ArmyServices.ins.getArmyDailyReward(data.id);
    else if (state === CAN_NOT_DRAW) TipsViewSystem.show(lang(20245));
    else if (state === EXPIRE)
      UIUtils.openConfirmWarnView({
        type: "Shop",
        isWarn: true,
        content: lang(6000),
        confirm: lang(997),
        onConfirm: () => drawLate(data),
      });
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    TimerManager.ins().removeAll(this);
  }
}

function drawLate({ id, num }: AssaultGiftRow): void {
  const [price] = readDropText(num);
  if (price && UIUtils.checkItemOrMoneyCount(price.itemID, Shortage.tell, price.count))
    ArmyServices.ins.getArmyDailyReward2(id);
}

/** Lists the daily supplies. */
export class ArmySoulDailyGiftView extends windowOf<typeof layout>(
  "ArmySoul/ArmySoulDailyGiftView",
  "DIALOG",
  {
    packages: ["BuyMoneyView"],
  },
) {
  override onInit(): void {
    super.onInit();
    this.giftList.itemRenderer = ArmySoulDailyGiftListRender;
  }

  override onLoad(): void {
    this.talkTxt.text = lang(809);
    this.on(GameEvent.ARMY_SOUL_DAILY_GIFT_UPDATE, () => this.invalidateProperties());
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    this.giftList.data = supplies();
  }
}
register("ArmySoulDailyGiftView", ArmySoulDailyGiftView);
