/*
 * Shows how many tokens the player has collected today, the reward for them, and the places that
 * give more. onLoad sets what stays the same: the texts, the reward, both lists and the maximum.
 * showCommission draws the rest and runs again after each update and after the reply to a claim.
 * Its only source is the record contractEntrust, which holds the counts and, under a key of its
 * own, the mark that the reward was claimed.
 */
import type {
  ContractCommissionSmallItemRender as placeLayout,
  ContractCommissionView as layout,
} from "#assets/ui/contractCommission/ContractCommissionView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

type Place = TableRow<"entrust">;

/**
 * The kind of the request that claims the reward.
 */
const claimKind = 2;
/** The key among the tokens that means that the reward was claimed. */
const claimed = 10_000;

/**
 * Read anew at each call, because a new day can replace the whole record. Without a record the
 * progress is 0 and nothing is claimed.
 */
const commission = (): Record<number, number> => MyData.user.json.contractEntrust ?? {};
/**
 * The conversion makes counts that arrive as text add up instead of being joined, and an empty
 * list gives 0.
 */
const sum = (values: readonly number[]) => values.reduce((total, value) => total + Number(value), 0);

/** The daily commission, with its reward, the progress, and links to the places where the player can continue. */
export class ContractCommissionView extends windowOf<typeof layout, "itemFrame">(
  "contractCommission/ContractCommissionView",
  "DIALOG",
) {
  itemFrame = onChild(ShowItemBaseRender);

  override onLoad(): void {
    this.jumpList1.itemRenderer = this.jumpList2.itemRenderer = ContractCommissionSmallItemRender;
    this.addClickListener(this.itemFrame.ui, this.claim);
    this.on(GameEvent.UPDATE_INFO_COMMISSION, this.showCommission);
    this.tipTxt.text = lang(1211);
    this.titleTxt1.text = lang(1209);
    this.titleTxt2.text = lang(1210);
    // The frame has room for one item, so only the first one of the drop is shown.
    this.itemFrame.data = ItemMgr.getItemDataListByDrop(CommonConfig.getData(Enumcommon.ID_601003))[0];
    const places = JsonTableMgr.getList(ConfigType.entrust) ?? [];
    // Places without a type, or with type 0, go to the first list, and only their material makes
    // up the maximum. The second list shows the others, whose amount does not count towards it.
    const certain = places.filter(({ type }) => !type);
    this.jumpList1.data = certain;
    this.jumpList2.data = places.filter(({ type }) => type);
    this.pro.max = sum(certain.map(({ material }) => material));
    this.showCommission();
  }

  override addRed(): void {
    RedMgr.register("V_RIGHT_COMMISSION", this.imgRed, this);
  }

  private showCommission(): void {
    const isClaimed = Boolean(commission()[claimed]);
    this.pages.isReceive = isClaimed ? "yes" : "no";
    // A claimed reward takes no taps, so claim does not run again. A new record without the mark
    // makes it tappable again.
    this.itemFrame.ui.touchable = !isClaimed;
    this.itemFrame.ui.pages.state = isClaimed ? "got" : "plain";
    this.pro.value = sum(Object.values(commission()));
  }

  private claim(): void {
    // The window may be closed before the reply comes, and then it is not drawn.
    net.extraClientSend(claimKind, 0, () => this.stage && this.showCommission());
  }
}
register(WindowType.ContractCommissionView, ContractCommissionView);

/**
 * The view above can use this class although it is declared later, because onLoad runs only after
 * the module has been loaded.
 */
class ContractCommissionSmallItemRender extends cellOf<typeof placeLayout, Place | null, "itemFrame">() {
  itemFrame = onChild(ShowItemRender);

  /**
   * The token is the same for all places, so it is set here once and dataChanged leaves it alone.
   */
  protected override createChildren(): void {
    const [itemID] = CommonConfig.getData(Enumcommon.ID_601002);
    this.itemFrame.data = { type: ShowItemType.ItemType_2, itemID, count: 0 };
    this.btnGo.title = lang(14011);
    // Reads the data at the time of the tap, since the cell may show another place by then.
    this.btnGo.on("touchTap", () => UIUtils.openView(this.data!.openID), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { open, iconlmg, material } = this.data;
    this.nameTxt.text = open;
    this.iconLoader.url = iconlmg;
    // An amount of 0 or none is shown as "x ?", and an amount of 3 as "x 3".
    this.numTxt.text = `x ${material || "?"}`;
  }
}
