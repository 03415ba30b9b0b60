/*
 * Shows the gifts for the first eight login days and claims them in order. `ask` stores the
 * server's answer in `MyData.Activity101info`, the one state that the window and its cells read,
 * and then dispatches `refresh`, which makes the window draw again. A claim goes the same way,
 * except that the last one changes the stored state itself. Days 1 to 7 fill two lists, while day
 * 8 has its own place with the hero.
 */
import { redNewType } from "#declarations/activities.ts";
import type {
  SevenDayLoginGiftItem as itemLayout,
  SevenDayLoginGiftView as layout,
} from "#assets/ui/SevenDayLoginGift/SevenDayLoginGiftView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { stateOf, TaskState } from "#declarations/tasks.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { HeroListItemRender2 } from "#heroes/bag/HeroListItemRender.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { HPFreshEightLoginInfo } from "#schema/Activity_proto.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { lightFlagged } from "#services/redDots/flags.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const lastDay = 8;
const inFirstRow = 4;
/** The id of a hero's pieces is the hero's id plus this number. */
const pieces = 100_000;
const refresh = "REFRESH_EIGHTDAYREWARD";
/**
 * Indexed by the number of a `TaskState`, so the order here must follow that enum.
 */
const states = ["ahead", "due", "taken"] as const;

const infoNow = (): HPFreshEightLoginInfo | null => MyData.Activity101info;
const rowOf = (day: number) => JsonTableMgr.getByKey(ConfigType.activity101, day)!;

/** The gifts have to be taken in order. */
function stateOfDay(day: number): TaskState {
  // Since gifts are taken in order, `gotAwardDays` is also the last day taken. With 2 taken and 4
  // login days, days 1 and 2 are claimed, 3 and 4 are finished, and day 5 is still ahead. Before
  // the first answer both numbers count as 0.
  const { gotAwardDays = 0, ingDays = 0 } = infoNow() ?? {};
  return stateOf(day <= gotAwardDays, ingDays, day);
}
/**
 * At most one day can be claimed at a time. In the example of 2 taken and 4 login days that is day
 * 3, and day 4 has to wait although it is finished.
 */
const isNext = (day: number) =>
  stateOfDay(day) === TaskState.finished && day === (infoNow()?.gotAwardDays ?? 0) + 1;

function ask(): void {
  net.GetEightDayInfo((info) => {
    // The state must be stored before the event goes out, because the listeners take no data from
    // it and read the stored state.
    MyData.Activity101info = info;
    lightFlagged(redNewType.activity101, "V_ACTIVE_101", info.canGetReward);
    EventMgr.dispatch(refresh);
  });
}

/** The answer to the last claim contains the complete state. */
function claim(day: number): void {
  net.GetEightDayReward(day, ({ gotAwardCfgId }) => {
    const info = infoNow();
    // After any other day the server is asked for the new state. After day 8 nothing is left to
    // claim, so the two fields are set without another request.
    if (!info || gotAwardCfgId !== lastDay) return ask();
    // `info` is the stored object itself, so changing it here is enough for the drawing that
    // follows.
    Object.assign(info, { gotAwardDays: lastDay, canGetReward: false });
    EventMgr.dispatch(refresh);
  });
}

/** Gifts for eight login days. The last one contains all pieces of a hero. */
export class SevenDayLoginGiftView extends windowOf<typeof layout, "heroCell" | "heroGraph">(
  "SevenDayLoginGift/SevenDayLoginGiftView",
  "DIALOG",
) {
  heroCell = onChild(HeroListItemRender2);
  heroGraph = onChild(HeroGraphRender);

  override onInit(): void {
    super.onInit();
    for (const list of [this.list1, this.list2]) list.itemRenderer = SevenDayLoginGiftItem;
  }

  override onLoad(): void {
    // Locked until `commitProperties` has the login data. Before that, a tap could not tell a gift
    // that is ready from one that is not, and would open the hero's details.
    this.heroBtn.touchable = false;
    // All three lead to the same handler, which decides between claiming the gift and showing the
    // hero.
    for (const control of [this.heroBtn, this.claimBtn, this.heroCell.ui])
      this.addClickListener(control, this.onHero);
    this.heroGraph.loadByData2({ defId: this.hero });
    this.heroGraph.setScale(0.62);
    this.heroGraph.setDirection(1);
    this.whenOver(() => this.heroGraph.unload());
    // The listeners are set before the first request, so its answer already finds them. A new day
    // asks again, because it can make another gift due.
    this.on(refresh, this.invalidateProperties);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, ask);
    ask();
  }

  private get hero(): number {
    // The reward of day 8 names the pieces and not the hero: item 101_234 would belong to hero
    // 1234.
    return readEntry(rowOf(lastDay).reward).itemID - pieces;
  }

  private onHero(): void {
    if (isNext(lastDay)) return claim(lastDay);
    const hero = { defId: this.hero, id: null, cards: null };
    openScreen(WindowType.NewHeroDetailView, { ...hero, isBag: false, isNoStep: true });
  }

  protected override commitProperties(): void {
    const info = infoNow();
    // The window can be drawn before the answer is there. It then stays as it is until `refresh`
    // comes.
    if (!info) return;
    const { gotAwardDays, ingDays } = info;
    // Sets the dot again from the two day counts, so it also goes out after the last claim, which
    // sends no new request: 8 < 8 is false.
    lightFlagged(redNewType.activity101, "V_ACTIVE_101", gotAwardDays < ingDays);
    // Cuts off day 8, which is drawn below as the hero. The seven others are split into four and
    // three.
    const rows = (JsonTableMgr.getList(ConfigType.activity101) ?? []).slice(0, lastDay - 1);
    this.list1.data = rows.slice(0, inFirstRow);
    this.list2.data = rows.slice(inFirstRow);

    const { itemID, count } = readEntry(rowOf(lastDay).reward);
    const star = getConfigByDefId(this.hero)!.initStar;
    this.heroCell.data = { defId: this.hero, star, Canget: ingDays >= lastDay };
    this.heroTxt.text = `${getItemConfig(itemID)?.name ?? ""} ×${count}`;
    this.countTxt.text = `已登录 ${ingDays}/${lastDay} 天`;
    // "ahead" also covers a player with 8 login days who has taken only 5 gifts. Days 6 and 7 come
    // first, and until then a tap shows the hero's details.
    this.pages.hero = isNext(lastDay) ? "ready" : gotAwardDays < lastDay ? "ahead" : "taken";
    this.heroBtn.touchable = true;
  }
}
register("SevenDayLoginGiftView", SevenDayLoginGiftView);

class SevenDayLoginGiftItem extends cellOf<typeof itemLayout, TableRow<"activity101"> | null, "item">() {
  item = onChild(ShowItemRender);

  protected override createChildren(): void {
    // The cell handles the tap itself in `onTap`. With the item's own tips enabled, claiming a
    // gift could open them as well.
    this.item.enableTips = false;
    this.ui.on("touchTap", this.onTap, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, name, reward } = this.data;
    const entry = readEntry(reward);
    const isMedal = entry.type === ShowItemType.ItemType_4;
    // Medals have their names in the `rune` table, and all other rewards in the item tables.
    const row = isMedal ? JsonTableMgr.getByKey(ConfigType.rune, entry.itemID) : getItemConfig(entry.itemID);
    const state = stateOfDay(id);
    // "ready" replaces "due" for the one day whose turn it is. Later days that are finished stay
    // "due" until the gifts before them are taken.
    this.pages.state = isNext(id) ? "ready" : states[state]!;
    if (!isNext(id)) this.dayTxt.text = name;
    this.item.data = entry;
    this.item.ui.getController("state")!.selectedIndex = state === TaskState.claimed ? 1 : 0;
    this.nameTxt.text = row?.name ?? "";
    this.imgRed.visible = isNext(id);
  }

  /**
   * Only the day whose turn it is can be claimed. On every other day, taken ones included, a tap
   * explains the item.
   */
  private onTap(event: EngineEvent): void {
    if (isNext(this.data!.id)) claim(this.data!.id);
    else this.item.showTips(event);
  }
}
