/*
 * Shows a row for each star level of the current stage, with a free reward and a pack for money,
 * below a changing display of heroes. `draw` pairs the rows of the table with the server's
 * records, and the cells derive their states from the pair. Claims from the cells go through
 * `claim`, which dispatches an event that the page lists in `news`. The hero display runs on a
 * timer of its own, from `onShow` to `onHide`.
 */
import type {
  ActivityLstarimglistItem as heroLayout,
  ActivityLstarItem as rewardLayout,
  ActivityLstarlightlistItem as lightLayout,
  ActivLstar as layout,
  Activity401ItemRender as rowLayout,
} from "#assets/ui/ActivityGroup/starUp.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { system } from "#engine/device.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { HasGetAwardItem, HPGetActivity401Info } from "#schema/Activity_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { readDropText, readEntry, type ShowItem } from "#services/lookups/dropTexts.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";

const heroes = [10511, 20509, 30509, 40509, 50504, 60504];
/** How many milliseconds each hero is shown. */
const pace = 2000;
const size = 1.05;
const changed = GameEvent.REFRESHACTIVITYSTAR;
/**
 * The second argument of `claim`: it tells the server which of the row's two rewards is meant.
 */
const [ofPack, ofStar] = [0, 1];

function claim(row: number, index: number): void {
  // The event is sent in the callback of the request, so listeners hear of the claim after the
  // answer and not at the tap.
  net.GetActivity401Reward(row, index, () => EventMgr.dispatch(changed));
}

/**
 * The values are also page numbers of the controller "c1" in the reward cell, so their order must
 * match its pages.
 */
enum State {
  plain,
  ready,
  taken,
}

interface Reward {
  item: ShowItem;
  state: State;
  row: number;
}

/**
 * Serves both as the free reward of a row and as an item in its pack.
 */
class ActivityLstarItem extends cellOf<typeof rewardLayout, Reward | null, "frame">() {
  frame = onChild(ShowItemRender);

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { item, state } = this.data;
    this.frame.data = item;
    // While the reward is ready, the frame takes no touches, so the tap reaches the cell and
    // claims it. In the other states the frame can be touched itself.
    this.frame.ui.touchable = state !== State.ready;
    this.ui.getController("c1").selectedIndex = state;
  }

  private onTap(): void {
    // The index can be fixed because items of a pack are given only the states plain and taken. A
    // pack is claimed with `btnGetgift`.
    if (this.data?.state === State.ready) claim(this.data.row, ofStar);
  }
}

interface Target {
  data: TableRow<"activity401">;
  /** Undefined until the player has raised a hero to this star. */
  info?: HasGetAwardItem;
}

class Activity401ItemRender extends cellOf<typeof rowLayout, Target | null, "frame" | "reward">() {
  frame = onChild(ShowItemRender);
  reward = onChild(ActivityLstarItem);

  protected override createChildren(): void {
    this.giftlist.itemRenderer = ActivityLstarItem;
    this.btnbuygift.on("touchTap", this.buy, this);
    // The row is read at the tap, since the same cell can be given another row later.
    this.btnGetgift.on("touchTap", () => claim(this.data!.data.id, ofPack), this);
    // On Apple's phones, rewards that are paid for are not shown.
    const { line, giftTxt, giftlist, btnbuygift } = this;
    for (const part of [line, giftTxt, giftlist, btnbuygift]) part.visible = system() !== "iOS";
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { data: row, info } = this.data;
    const { pages } = this.ui;
    this.aim.text = `升级到${row.starLv}星`;
    // The target card must have an entry in the item table, or this line throws.
    this.frame.data = { type: getItemConfig(row.targetCard)!.itemtype, itemID: row.targetCard, count: 0 };
    this.frame.ui.grayed = !info;
    // Without a payment the page is "sold". With `isBuyRmb` set it is "bought" until `rmbAward` is
    // set too, and then "opened".
    pages.state1 = !info?.isBuyRmb ? "sold" : info.rmbAward ? "opened" : "bought";
    pages.state2 = !info ? "ahead" : info.basicAward ? "taken" : "free";
    pages.state3 = info ? "reached" : "ahead";
    // A record from the server means that the star was reached. So no record gives plain, a record
    // without `basicAward` gives ready, and one with it gives taken.
    const free = !info ? State.plain : info.basicAward ? State.taken : State.ready;
    this.reward.data = { item: readEntry(row.drop), state: free, row: row.id };
    const state = info?.rmbAward ? State.taken : State.plain;
    this.giftlist.data = readDropText(row.gift).map((item) => ({ item, state, row: row.id }));
    this.btnbuygift.title = `${row.price}元`;
    // The pack can be bought only after the star was reached.
    this.btnbuygift.enabled = Boolean(info);
  }

  private buy(): void {
    const { goodsId, price, name } = this.data!.data;
    net.genPayOrder(goodsId, price, name);
  }
}

class ActivityLstarimglistItem extends cellOf<typeof heroLayout, number | null>() {
  private model?: CardUIModel;

  protected override dataChanged(): void {
    const row = getConfigByDefId(this.data ?? 0);
    // An empty cell looks up id 0; without a row for it, the cell stays as it is.
    if (!row) return;
    this.nameTxt.text = row.name;
    // The model is created once for a cell and then reused, so the former hero has to be unloaded
    // before the next is loaded.
    this.model ??= this.frame.addChild(new CardUIModel());
    this.model.unload();
    this.model.loadByData3({ heroID: row.id });
    // Centred from left to right, with the origin 48 above the lower edge of the frame.
    this.model.setPosition(this.frame.width / 2, this.frame.height - 48);
    this.model.setScale(size);
  }
}

const ActivityLstarlightlistItem = plainCell<typeof lightLayout>()((light: number) => ({ "@c1": light }));

/** Rewards for raising heroes to certain stars, and a pack for each star. */
export class ActivLstar extends activityPageOf<typeof layout, HPGetActivity401Info>(
  "ActivityGroup/ActivLstar",
) {
  protected override readonly question = net.GetActivity401Info;
  protected override readonly news = [changed, code.DATA_NOTIFY_S];
  /**
   * The place in `heroes` that the next turn shows. It is kept while the page is hidden, so the
   * display goes on from there.
   */
  private hero = 0;

  protected override createChildren(): void {
    this.imglist.itemRenderer = ActivityLstarimglistItem;
    this.lightlist.itemRenderer = ActivityLstarlightlistItem;
    this.itemList.itemRenderer = Activity401ItemRender;
    this.imglist.data = heroes;
  }

  override onShow(): void {
    super.onShow();
    // The timer first fires after one pace, so the first turn is made by hand.
    this.turn();
    TimerManager.ins().doTimer(pace, 0, this.turn, this);
  }

  override onHide(): void {
    super.onHide();
    // The timer is removed by the same method and owner with which it was started.
    TimerManager.ins().remove(this.turn, this);
  }

  /** The first hero is shown twice as long as the others. */
  private turn(): void {
    // After the sixth hero the counter is 6. This turn sets it to 0 and shows the first hero
    // without counting on, so the following turn shows that hero again and moves the counter to 1.
    const isRound = this.hero >= heroes.length;
    if (isRound) this.hero = 0;
    this.imglist.scrollToItem(this.hero, true);
    // One number for each hero: 1 for the one on show, 0 for the rest.
    this.lightlist.data = heroes.map((_, index) => Number(index === this.hero));
    if (!isRound) this.hero++;
  }

  protected override draw({ stageId, info }: HPGetActivity401Info): void {
    const rows = JsonTableMgr.getList(ConfigType.activity401) ?? [];
    // Rows of other stages are left out. A row without a record keeps `info` undefined, which the
    // cell takes as a star not reached.
    this.itemList.data = rows
      .filter((row) => row.stageId === stageId)
      .map((data): Target => ({ data, info: info.find(({ id }) => id === data.id) }));
  }
}
register("ActivLstar", ActivLstar);
