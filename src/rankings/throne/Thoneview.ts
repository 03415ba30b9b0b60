/*
 * Runs the hall of the thrones and the window that lists the player's effects. The hall asks the
 * server for the thrones, stores the answer in `MyData` and then invalidates itself, so that
 * `commitProperties` draws from the stored record. The windows for records and effects are opened
 * with parts of that same record. The countdown of the season runs apart from this, from the table
 * and the server's time.
 */
import type { BuffItem as buffLayout, Thoneview as layout } from "#assets/ui/Throne/Thoneview.ts";
import type {
  ThoneBuffItem as buffRowLayout,
  ThoneBuffView as buffsLayout,
} from "#assets/ui/Throne/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { day, monday } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { FailBuff, HPPushSealKingInfo } from "#schema/SealKing_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { countDown } from "#shell/util/countDown.ts";
import type { Flags } from "#shell/windows/Window.ts";
import { pageWindowOf, windowOf } from "#shell/windows/fromLayout.ts";
import { ThoneListItem } from "./KingSet.ts";
import { throneRecord } from "./thrones.ts";

const week = 7 * day;
/** The id in the table `Jump`. */
const toSouls = 213;

/** The seconds until the thrones are free again. `start` contains a day and an hour of the week. */
function seasonLeft(start: string, serverTime: number): number {
  // Days count from 1, so day 3 with hour 5 is 2 days and 5 hours after the start of Monday, or
  // 190800 seconds. A text without digits gives the start of Monday.
  const [first = 1, hour = 0] = (start.match(/\d/g) ?? []).map(Number);
  const turn = (first - 1) * day + hour * 3600;
  const elapsed = serverTime - monday(serverTime);
  // With a turn at 190800, an elapsed time of 100000 leaves 90800 seconds. At 200000 this week's
  // turn has passed by 9200 seconds, so 604800 - 9200 = 595600 are left until the next.
  return turn >= elapsed ? turn - elapsed : week - (elapsed - turn);
}

/**
 * Only the last three digits of the id select the row: 3002 reads row 2. Both the hall and the
 * list of effects look up their rows here.
 */
const buffOf = ({ failBuffId }: FailBuff) => JsonTableMgr.getByKey(ConfigType.ThroneBuffs, failBuffId % 1000);

const BuffItem = plainCell<typeof buffLayout>()((buff: FailBuff) => ({
  "img.url": `${buffOf(buff)?.icon}_png`,
}));

/** The hall of the thrones. Players take the thrones from each other. */
export class Thoneview extends pageWindowOf<typeof layout, "kingset">("Throne/Thoneview", "FULL") {
  kingset = onChild(ThoneListItem);

  override onInit(): void {
    super.onInit();
    this.bufflist.itemRenderer = BuffItem;
  }

  override onLoad(): void {
    this.addClickListener(this.btnlineup, () => {
      serviceNamed("FightService").SealKingLineUp();
    });
    this.addClickListener(this.btnrecord, this.openRecords);
    this.addClickListener(this.btnSouls, () => UIUtils.openView(toSouls));
    RedMgr.register("M_BTN_ARMY", this.soulsRed, this);
    this.addClickListener(this.buffTouch, this.openBuffs);
    // A new season may start with a new day, and another player may take the throne of this one.
    const { REFRESHSERALKINGVIEW, CLIENT_NEW_DAY_UPDATE, UPDATE_SEALKING } = GameEvent;
    // Each of these events leads to a new request, not to a redraw of the stored record, which may
    // be out of date by then.
    for (const change of [REFRESHSERALKINGVIEW, CLIENT_NEW_DAY_UPDATE, UPDATE_SEALKING])
      this.on(change, this.ask);
    this.ask();
    this.showSeason();
  }

  /** The thrones may have changed while the player was in a fight or on another screen. */
  override onActivate(): void {
    // `onLoad` makes the first request itself, so an activation before the window counts as shown
    // asks for nothing.
    if (this.showed) this.ask();
  }

  private ask(): void {
    net.GetSealKingInfo((record: HPPushSealKingInfo) => {
      // Stored even if the hall has been closed meanwhile, because other windows read the record
      // through `throneRecord`. It must be set before the invalidation, which leads to a redraw
      // from it.
      MyData.SealkingInfo = record;
      if (this.stage) this.invalidateProperties();
    });
  }

  private showSeason(): void {
    const start = JsonTableMgr.getList(ConfigType.ThroneConfig)?.[0]?.timeWeekStart ?? "";
    // Exactly at the turn `seasonLeft` returns 0, and `|| week` makes this a full week. The
    // restart in `onEnd` therefore goes on with the next season and not with an empty countdown.
    countDown(this.seasonTxt, {
      seconds: seasonLeft(start, MyData.serverTime) || week,
      text: "赛季剩余时间：${0}",
      format: "days",
      onEnd: () => this.showSeason(),
    });
  }

  override onPageSelected(): void {
    // An index outside 0 to 2 shows the top page.
    this.kingset.pages.page = (["top", "middle", "below"] as const)[this.pageIndex] ?? "top";
  }

  protected override commitProperties(flags: Flags): void {
    super.commitProperties(flags);
    const record = throneRecord();
    // Until the first answer there is no record, and the hall stays as it is.
    if (!record) return;
    this.pages.buff = record.failBuffId.length ? "shown" : "none";
    this.bufflist.data = record.failBuffId;
    this.kingset.init(record);
  }

  private openRecords(): void {
    // Without a record the empty object leaves both lists undefined, so the tap does nothing.
    const { selfAttackInfo, selfDefendInfo } = throneRecord() ?? {};
    if (selfAttackInfo) openScreen(WindowType.ThoneChallengeRecord, selfAttackInfo, selfDefendInfo);
  }

  private openBuffs(): void {
    const record = throneRecord();
    if (record) openScreen(WindowType.ThoneBuffView, record.failBuffId);
  }
}
register("Thoneview", Thoneview);

const ThoneBuffItem = plainCell<typeof buffRowLayout>()((buff: FailBuff) => {
  // An effect without a row in the table is still listed, with an empty name and description.
  const { name = "", desc = "", icon = "" } = buffOf(buff) ?? {};
  return { nameTxt: name, descTxt: desc, "img.url": `${icon}_png` };
});

/** Lists the effects that help the player in the next challenge. */
export class ThoneBuffView extends windowOf<typeof buffsLayout>("Throne/ThoneBuffView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.bufflist.itemRenderer = ThoneBuffItem;
  }

  protected override commitProperties(): void {
    this.bufflist.data = this.data;
  }
}
register("ThoneBuffView", ThoneBuffView);
