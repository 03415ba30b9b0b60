import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { FightSettlementButtonData, FightSettlementParams } from "../results/records.ts";
import { itemsOf } from "../results/rewardItems.ts";
import { driver } from "./challenge.ts";
import { friendBoss } from "./modes/bosses.ts";
import { towerBattle } from "./modes/stages.ts";
import type { FightStartInfo } from "./records.ts";

const Type = FightTypeEnum;

/** How the result of a type of fight is shown. */
interface Settlement {
  /** The window for a victory. The common beginning of the names is left out. */
  window: string;
  /** The window for a defeat. By default it shows the reward if there is one, and otherwise how to get stronger. */
  lost?: string;
  /** For bosses that cannot be killed: each fight counts as won. */
  alwaysWon?: boolean;
  title?: (report: BattleReport) => string;
  /** Whether the window stays until the player closes it. */
  stays?: boolean;
  /** Called after a tap on the return button. */
  onReturn?: (isWin: boolean) => void;
  /** Additional buttons next to the return button. */
  more?: (isWin: boolean) => FightSettlementButtonData[];
}

const copy = "ExpCopyView";
const advice = "RecommendCopyView";
const both = (window: string): Settlement => ({ window, lost: window });
const boss: Settlement = { ...both(copy), alwaysWon: true };
const soldierAssault: Settlement = { ...boss, title: () => lang(20_240) };
const tell = (event: EventName) => () => EventMgr.dispatch(event);

const settlements: { readonly [type: number]: Settlement | undefined } = {
  [Type.HOOK_BATTLE]: { window: "ExpCopyView_Hook" },
  [Type.GUIDE_BATTLE]: { window: copy, title: ({ team2 }) => team2?.nickname ?? "" },
  [Type.TOWER_BATTLE]: {
    window: "ExpCopyView_Tower",
    more: (isWin) => (isWin && hasNextFloor() ? [nextFloor] : []),
  },
  [Type.FRIEND_PK]: { window: "VSCopyView" },
  [Type.SPACE_BATTLE]: {
    window: "SpaceCopyView",
    stays: true,
    onReturn: tell(GameEvent.SPACE_COPY_FIGHT_BACK),
  },
  [Type.ARMY_SOUL_PK]: both("ArmySoulView"),
  [Type.GONG_HUI_XUN_FANG]: { ...both("PatrolView"), more: (isWin) => (isWin ? [] : [fightAgain]) },
  [Type.JINGJI]: both("ScoreView"),
  [Type.GONG_HUI_ZHAN]: both("VSCopyView"),
  [Type.CHAMPIONFIGHT]: both("ChampionFightView"),
  [Type.YING_LING_ZHAN_CHANG]: boss,
  [Type.GONG_HUI_BOSS]: boss,
  [Type.SOLIER_ASSAULT]: soldierAssault,
  [Type.WORLD_BOSS]: soldierAssault,
  [Type.SUPER_BOSS]: { window: "SuperBossItemView" },
  [Type.SKY_WAR]: both("ScoreView"),
  [Type.THEME_BOSS]: { ...boss, title: () => "主题首领" },
  [Type.CROSS_BOSS]: boss,
  [Type.STAR_BATTLE]: {
    window: copy,
    onReturn: (isWin) => isWin && EventMgr.dispatch("STARTAUTOCHOSETIMER"),
  },
  [Type.YUANZHENG]: { window: copy, title: () => "古道远征" },
  [Type.VACANT_RECORD]: { window: copy, title: () => "虚空战舰" },
  [Type.SEALKING_BATTLE]: {
    window: "ExpCopyViewSealKing",
    lost: "RecommendSealKingView",
    onReturn: tell("REFRESHSERALKINGVIEW"),
  },
};
const usual: Settlement = { window: copy };

/** Fights in waves. The result of a wave starts the next one. */
const inWaves: readonly FightTypeEnum[] = [Type.SUPER_BOSS, Type.THEME_BOSS];
const secondsOpen = 9;

/** Shows the result of a fight. */
export function showSettlement(
  won: boolean,
  report: BattleReport,
  dropMap: FightStartInfo["drop"],
  type: FightTypeEnum,
  info?: FightStartInfo["info"],
  params?: unknown,
): void {
  if (!won && type !== Type.WORLD_BOSS) serviceIfLoaded("ActivityService")?.openFirstRechargeView();
  const next = inWaves.includes(type) ? driver().multipleReportsMap[type]?.shift() : undefined;
  if (next) return driver().startFight(next);

  const {
    window,
    lost = itemsOf(dropMap).length ? copy : advice,
    alwaysWon,
    title,
    stays,
    onReturn,
    more,
  } = settlements[type] ?? usual;
  const goBack = { title: lang(20_121), type: 3, onClick: onReturn && (() => onReturn(won)) };
  const buttons = more?.(won) ?? [];
  const record = {
    window: `FightSettlement${won ? window : lost}`,
    title: title?.(report) ?? "",
    isWin: won || !!alwaysWon,
    report,
    dropMap,
    type,
    info,
    params,
    // A button that presses itself closes the window, too, so no other countdown is needed.
    autoCloseTime: stays || buttons.some(({ time }) => time) ? 0 : secondsOpen,
    buttons: [goBack, ...buttons],
  } as FightSettlementParams;
  FairyGUI.open([record.window!, record]);
  if (type === Type.TOWER_BATTLE) EventMgr.dispatch(GameEvent.towerDataResult);
}

const hasNextFloor = () =>
  JsonTableMgr.getByKey(ConfigType.trialTower, MyData.trailTowerInfo?.ingId ?? 1) !== undefined;

/** If the player has left the tower, he learns about the next floor when that fight is over. */
const nextFloor: FightSettlementButtonData = {
  get title() {
    return lang(20_231);
  },
  type: 1,
  time: 5,
  timeLang: 20_232,
  onClick() {
    const isWatching =
      FairyGUI.isOpenUI(WindowType.NewTowerView) ||
      (FairyGUI.isOpenUI(WindowType.FightView) && MyData.curFightType === Type.TOWER_BATTLE);
    towerBattle(null, true, !isWatching);
  },
};

const fightAgain: FightSettlementButtonData = {
  get title() {
    return lang(20_119);
  },
  type: 3,
  onClick() {
    const friends = classNamed("FriendData").inst;
    const challenged = friends.curChallengeBoss;
    if (!challenged) return;
    if (friends.GetBossMP() <= 0) TipsViewSystem.show(lang(223));
    else friendBoss(challenged.playerid, 1, challenged.monsterGroupID);
  },
};
