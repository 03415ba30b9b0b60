/*
 * Lists three ways to get room for more heroes and lets the player follow one. The table `ways`
 * holds their texts, conditions and actions. The window gives its cells copies whose `go` also
 * closes the dialog, and a cell calls `go` when one of its buttons is tapped. The price for more
 * room is read when a cell is filled, and the money is checked again when the player buys.
 */
import type {
  HeroBagCountView as layout,
  RoomCell,
  RoomPrice,
} from "#assets/ui/NewHeroBagView/NewHeroBagView.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { View } from "#kit/layout/layout.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { roomPrice } from "./roomPrice.ts";

/** A way to get more room for heroes. */
interface Way {
  /** The texts of its title and its description. */
  texts: readonly [title: number, description: number];
  icon: string;
  /**
   * A way without this is open.
   */
  isOpen?: () => boolean;
  /** Follows the way. Returns whether the dialog closes. */
  go(): boolean;
}

const dismissals = 1;
const privileges = 2;

/**
 * Without enough money, the player gets a message and no request is sent. Otherwise the second
 * message waits for the reply.
 */
function buyRoom(): void {
  if (!MoneyService.instance.isEnough(MoneyType.DIADOM, roomPrice())) return TipsViewSystem.show(lang(857));
  net.upgradeCardMaxCount(() => TipsViewSystem.show(lang(858)));
}

/**
 * The list shows the ways in this order, and `purchase` below depends on the place of the last
 * one.
 */
const ways: readonly Way[] = [
  {
    texts: [851, 852],
    icon: "yeqian_034_png",
    isOpen: () => OpenService.instance.checkOpen(ModuleId.HERO_MANAGEMENT_FIRE),
    go() {
      // Returning false keeps the dialog open, so that the player can choose another way.
      if (!OpenService.instance.checkOpen(ModuleId.HERO_MANAGEMENT, true)) return false;
      openScreen(WindowType.HeroManagementView, { pageIndex: dismissals });
      return true;
    },
  },
  {
    texts: [853, 854],
    icon: "yeqian_033_png",
    go() {
      openScreen(WindowType.RechargeView, privileges);
      return true;
    },
  },
  {
    texts: [855, 856],
    icon: "yeqian_035_png",
    go() {
      buyRoom();
      return true;
    },
  },
];
const purchase = ways[2]!;

/** Opens when the player has no room for more heroes, and offers the ways to get more. */
export class HeroBagCountView extends windowOf<typeof layout>("NewHeroBagView/HeroBagCountView", "DIALOG", {
  zIndex: 99,
}) {
  override onLoad(): void {
    this.list.itemRenderer = HeroBagCountItem;
    // The copies are new objects but share the `texts` of their originals, by which a cell
    // recognizes the purchase.
    this.list.data = ways.map((way) => ({ ...way, go: () => way.go() && this.close() }));
  }
}
register("HeroBagCountView", HeroBagCountView);

interface ShownWay extends Omit<Way, "go"> {
  go(): void;
}

class HeroBagCountItem extends cellOf<typeof RoomCell, ShownWay | null | undefined>() {
  protected override createChildren(): void {
    // Reads `data` at the time of the tap, so a cell that got other data follows its present way.
    for (const button of [this.btn, this.costBtn]) button.on("touchTap", () => this.data?.go(), this);
  }

  protected override dataChanged(): void {
    const { data, btn } = this;
    if (!data) return;
    const [title, description] = data.texts;
    this.title.text = lang(title);
    this.dec.text = lang(description);
    this.icon.url = data.icon;
    // Undefined for ways without a price, and 0 when no more room can be bought. Both use the
    // plain page, but 0 also disables the button and changes its title.
    const price = data.texts === purchase.texts ? roomPrice() : undefined;
    this.pages.type = price ? "price" : "plain";
    if (price) this.showPrice(price);
    else btn.title = price === 0 ? "已最大" : "前往";
    const isOpen = data.isOpen?.() ?? true;
    if (!isOpen) btn.title = "未开启";
    btn.enabled = price !== 0 && isOpen;
    btn.grayed = !btn.enabled;
  }

  private showPrice(price: number): void {
    this.costBtn.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    const { cost } = this.costBtn as View<typeof RoomPrice>;
    cost.text = String(price);
    const isEnough = MoneyService.instance.isEnough(MoneyType.DIADOM, price);
    // The price turns red when the player can't pay it, but the button stays enabled.
    cost.color = isEnough ? 0xffffff : Color.dark.text_quality_red;
  }
}
register("HeroBagCountItem", HeroBagCountItem);
