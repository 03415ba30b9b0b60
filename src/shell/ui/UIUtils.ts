import { classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ItemTipsSourceType, ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ShopType } from "#declarations/shops.ts";
import type { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Loader } from "#kit/Loader.ts";
import type { Rect } from "#engine/geometry.ts";
import { Picture } from "#engine/Picture.ts";
import type { Stage } from "#engine/Stage.ts";
import { partOf } from "#engine/textures.ts";
import { Commander } from "#shell/start/Commander.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { log } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { addListArrow } from "./listArrows.ts";

/** What to do if the player has too little of something. */
export enum Shortage {
  /** Offers to buy a ticket if it is for sale. Otherwise shows a toast and where to get the item. */
  offer = 1,
  /** Shows a dialog that leads to the purchase, unless the player has turned that dialog off. */
  warn = 2,
  tell = 3,
  /** Like `offer`, but without the toast. */
  offerQuietly = 4,
}

/** What the dialog `ConfirmWarnView` asks, and what it does when the player agrees. */
interface Warning {
  /** The currency or item that is missing. */
  type?: number | string;
  /** Whether the player may choose not to be asked again. */
  isWarn?: boolean;
  onConfirm?(): void;
  thisObj?: unknown;
  [option: string]: unknown;
}

const isOpen = (module: number | string) =>
  !Number(module) || serviceNamed("OpenService").checkOpen(module, true);

const toast = (text: string) => classNamed("TipsViewSystem").show(text);

const held = (item: number) => serviceNamed("BagService").getItemCount(item);

export class UIUtils {
  static gameStage: Stage | null = null;
  private static _singletonIdx = 1;

  // Ways to other places

  /** Opens what a row of the table `Jump` leads to. If its module is closed, says when it opens. */
  static openView(jump: number | string): void {
    const row = JsonTableMgr.getByKey(ConfigType.Jump, jump);
    if (row && isOpen(row.open_id)) Commander.execute(row.jump);
  }

  /** Opens the activity behind an icon of the home screen. */
  static openActiveView(icon: number | string): void {
    const row = JsonTableMgr.getByKey(ConfigType.iconInfo, icon);
    if (!row) return;
    const icons = serviceNamed("IconService");
    if (!icons.checkIconShow(icon)) toast("活动不存在");
    else if (isOpen(row.openid))
      Commander.execute(hasText(row.parentId) ? `${row.click},${row.order}` : row.click);
  }

  // Costs

  /** Whether the player has enough of an item or currency. If not and `show` is set, does what `shortage` says. */
  static checkItemOrMoneyCount(id: number, shortage: Shortage, count?: number, show = true): boolean {
    const row = JsonTableMgr.getByKey(ConfigType.item, id);
    if (!row) {
      log(`道具报错：${id}`);
      return false;
    }
    const isMoney = Number(row.itemtype) === ShowItemType.ItemType_1;
    if (count !== undefined && (isMoney ? canAfford(id, count) : held(id) >= count)) return true;
    if (show) this.reactToShortage(id, shortage);
    return false;
  }

  private static reactToShortage(id: number, shortage: Shortage): void {
    if (shortage === Shortage.tell) return this.itemIsEnoughTisp(id);
    if (shortage === Shortage.warn) {
      if (MyData.warnKey[id]) return this.itemIsEnoughTisp(id);
      const isPremium = id === MoneyType.DIADOM || id === MoneyType.BIND_DIAMON;
      return FairyGUI.open(["ConfirmWarnView", { type: id, isWarn: !isPremium }]);
    }
    if (id === MoneyType.soldierAssault) return offerPurchase(id);
    if (shortage === Shortage.offer) this.itemIsEnoughTisp(id);
    FairyGUI.open(["ItemTipsView", id, held(id), ItemTipsSourceType.warn]);
  }

  /** "…不足" */
  static itemIsEnoughTisp(id: number): void {
    toast(lang(347, JsonTableMgr.getByKey(ConfigType.item, id)?.name ?? ""));
  }

  /** Asks before something is spent or bought. If the player has turned this question off, goes on at once. */
  static openConfirmWarnView(warning: Warning): void {
    const { isWarn, type, onConfirm, thisObj } = warning;
    if (isWarn && type !== undefined && MyData.warnKey[type]) onConfirm?.call(thisObj);
    else FairyGUI.open(["ConfirmWarnView", warning]);
  }

  // Display objects

  /**
   * Shows a picture in a loader, by its name or address. An empty name, or one made from a missing id, changes
   * nothing. If two pictures are set in a row, only the second is shown, no matter which arrives last.
   */
  static setTexture(
    loader: { url: string } | null | undefined,
    name: string | null | undefined,
    _owner?: unknown,
  ): void {
    if (loader && name && name !== "_png" && name !== "undefined_png") loader.url = name;
  }

  /** Shows a picture in a loader, and calls back when it is visible. */
  static source(
    loader: Loader | null | undefined,
    name: string | null | undefined,
    _unused?: unknown,
    _type?: unknown,
    _mode?: unknown,
    callback?: (() => void) | null,
    owner?: unknown,
  ): void {
    if (!loader || !name) return;
    loader.once("loaded", () => loader.url === name && callback?.call(owner), loader);
    loader.url = name;
  }

  /** The same for a picture with a fixed border. `grid` is the part in the middle that is stretched. */
  static setLoaderTextureSacleGrid(
    loader: Loader | null | undefined,
    name: string | null | undefined,
    _unused: unknown,
    _type: unknown,
    grid: Rect,
  ): void {
    this.source(loader, name, null, null, null, () => {
      const { content } = loader!;
      if (!(content instanceof Picture) || !content.texture) return;
      const { x, y, width, height } = grid;
      const { texture } = content;
      const edges = [x, y, texture.width - x - width, texture.height - y - height] as const;
      content.texture = partOf(texture, [0, 0, texture.width, texture.height], edges);
    });
  }

  static readonly addListArrow = addListArrow;

  /** Empties a container and removes it from its parent. With `deep`, clips among the children are stopped. */
  static removeAllChild(container: Container | null | undefined, deep = false): void {
    if (!container?.children.length) return;
    if (deep) for (const child of container.children) (child as { stop?(): void }).stop?.();
    container.removeChildren();
    container.removeFromParent();
  }

  static removeFromParent(object: DisplayObject): void {
    object.removeFromParent();
  }

  /** A new unique name, for objects that have none. */
  static getSingletonHashCode(): string {
    return `SingletonCode${++this._singletonIdx}`;
  }
}

const hasText = (value: unknown) => value !== undefined && value !== null && value !== "";

function canAfford(money: number, amount: number): boolean {
  return serviceNamed("MoneyService").isEnough(money, amount) === true;
}

/** Offers an item that can be bought only a few times a day. */
function offerPurchase(id: number): void {
  const bought: number = MyData.user.json.quickBuyItemData?.[id] ?? 0;
  const limit = Number(JsonTableMgr.getByKey(ConfigType.shopVirtual, id)?.limit ?? 0);
  if (limit > 0 && bought >= limit) toast(lang(761));
  else FairyGUI.open(["ShopBuyTipView", id, ShopType.VIRTUAL_SHOP, bought]);
}
