import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import type { HPInfiniteDraw } from "#schema/Activity_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { services } from "#shell/start/services.ts";
import { getCreateUserDays } from "#shell/util/dayCounts.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/**
 * The server's data about the unlimited draw. After the player has taken the heroes, it no longer contains the waiting
 * time.
 */
type Info = Pick<HPInfiniteDraw, "rewardId" | "num" | "state"> & { drawCD?: { valueOf(): number } };

/** The counts of items (1) and heroes (2), by their ids. */
type OlderResult = Partial<Record<1 | 2, Record<string, number>>>;

const running = 1;
/** The day after the role's creation from which the player can use the draw. */
const firstDay = 3;

/** The service of the unlimited draw. The player can draw ten heroes again and again, until one set is taken. */
export class UnlimitDrawService extends BaseService {
  static get instance(): UnlimitDrawService {
    return services.get(this);
  }

  /** The ten heroes that were drawn last, as ids of rows in the table `draw`. */
  drawIds: number[] = [];
  drawNum?: number;
  isOpen = false;
  /** After many draws, the player has to wait until this time, in seconds. */
  waitTime?: number;
  /**
   * The hero that the player hopes for. If it is among the ten heroes, a question prevents the player from losing it.
   */
  targetHero?: number;

  get canDraw(): boolean {
    return this.isOpen && getCreateUserDays() >= firstDay;
  }

  override onInit(): void {
    EventMgr.addEventListener(code.INFINITE_DRAW, this.onDrawComplete, this);
  }

  getInfo({ rewardId, num, state, drawCD }: Info): void {
    this.drawIds = rewardId;
    this.drawNum = num ?? undefined;
    this.isOpen = state === running;
    this.waitTime = drawCD && Number(drawCD) / 1000;
  }

  getDrawConfigs(type: number) {
    return (JsonTableMgr.getList(ConfigType.Draw) ?? []).filter((row) => row.type === type);
  }

  /** Converts results in the older form: first the items, then the heroes. */
  parseHeroList(cards: Record<string, OlderResult>) {
    return Object.values(cards).flatMap(({ 1: items = {}, 2: heroes = {} }) => [
      ...Object.entries(items).map(([id, count]) => ({ itemID: Number(id), count })),
      ...Object.keys(heroes).flatMap((hero) => {
        const row = JsonTableMgr.getByKey(ConfigType.hero, hero);
        return row ? { id: row.id, heroID: row.id, race: row.race, star: row.star, level: 1 } : [];
      }),
    ]);
  }

  /** Draws the next ten heroes, which replace the present ones. */
  onDraw(): void {
    if (this.drawIds.length && !this.isOpen) return TipsViewSystem.show("活动已关闭");
    const isWished = heroesOf(this.drawIds).some(({ itemID }) => itemID === this.targetHero);
    if (!isWished) return this.ask();
    openScreen(WindowType.ConfirmView, {
      title: "提示",
      content: "已抽中心愿英雄，是否继续抽卡？",
      onConfirm: () => this.ask(),
    });
  }

  /** Ignores a second tap, which would replace ten heroes that the player has not seen. */
  private ask(): void {
    if (MyClient.inst.underWay(code.INFINITE_DRAW).length) return TipsViewSystem.show(lang(3003));
    this.rpc(code.INFINITE_DRAW, {});
  }

  private onDrawComplete({ params }: ServerMessageEvent<HPInfiniteDraw>): void {
    const items = heroesOf(params.rewardId).map(({ type, itemID, count }) => ({
      ItemType: type,
      ItemId: itemID,
      ItemCount: count,
    }));
    if (items.length) openScreen(WindowType.SummonIngView, items, SUMMON_TYPE.UNLIMIT);
  }

  /** Takes the present ten heroes. */
  onConfirm(): void {
    if (!this.drawIds.length) return TipsViewSystem.show("数据异常");
    if (!this.isOpen) return TipsViewSystem.show("活动已关闭");
    this.rpc(code.INFINITE_DRAW_CONFRIM, {}, null, this.onKept, this);
  }

  private onKept(): void {
    const { FreeThreeHundredRecruitView, SummonIngView, SummonThreeHundredView } = WindowType;
    for (const window of [FreeThreeHundredRecruitView, SummonIngView, SummonThreeHundredView])
      FairyGUI.close(window);
    EventMgr.dispatch(GameEvent.LOADINGICON);
  }
}
register("UnlimitDrawService", UnlimitDrawService);
declare module "#declarations/classes.ts" {
  interface Classes {
    UnlimitDrawService: typeof UnlimitDrawService;
  }
}

/** The contents of some rows in the table `draw`. Missing rows are ignored. */
export const heroesOf = (rows: readonly number[]): ShowItem[] =>
  rows.flatMap((id) => readDropText(JsonTableMgr.getByKey(ConfigType.Draw, id)?.awards));
