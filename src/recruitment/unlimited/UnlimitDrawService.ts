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

/** What the server says of the unlimited draw. After the choice it names no rest any more. */
type Info = Pick<HPInfiniteDraw, "rewardId" | "num" | "state"> & { drawCD?: { valueOf(): number } };

/** Counts of items (1) and of heroes (2). */
type OlderResult = Partial<Record<1 | 2, Record<string, number>>>;

const running = 1;
/** The day of the role from which it may draw. */
const firstDay = 3;

/** Ten heroes as often as the player likes, until he keeps one ten. */
export class UnlimitDrawService extends BaseService {
  static get instance(): UnlimitDrawService {
    return services.get(this);
  }

  /** The ten that wait for the player's choice, as rows of the table `draw`. */
  drawIds: number[] = [];
  drawNum?: number;
  isOpen = false;
  /** Until when the player has to rest, in seconds. */
  waitTime?: number;
  /** The hero whom the player hopes for. Before a ten with him is given away, the player is asked. */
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

  /** What results in the older form show: items, then heroes. */
  parseHeroList(cards: Record<string, OlderResult>) {
    return Object.values(cards).flatMap(({ 1: items = {}, 2: heroes = {} }) => [
      ...Object.entries(items).map(([id, count]) => ({ itemID: Number(id), count })),
      ...Object.keys(heroes).flatMap((hero) => {
        const row = JsonTableMgr.getByKey(ConfigType.hero, hero);
        return row ? { id: row.id, heroID: row.id, race: row.race, star: row.star, level: 1 } : [];
      }),
    ]);
  }

  /** The next ten, which take the place of those that wait. */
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

  /** A second tap must not give away ten heroes that nobody has seen. */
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

  /** Keeps the ten that wait. */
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

/** What rows of the table `draw` give; rows that are missing give nothing. */
export const heroesOf = (rows: readonly number[]): ShowItem[] =>
  rows.flatMap((id) => readDropText(JsonTableMgr.getByKey(ConfigType.Draw, id)?.awards));
