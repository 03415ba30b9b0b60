/*
 * Switches a page between the lobby and the battle by the service's `isOpen` and `isSignUp`, and
 * keeps the boss field in step with it. A new round starts a countdown that ends with the request
 * to enter the copy. The server's reports then arrive through `onNews`, which hands them to the
 * battle panel, the field and the presentation of the great reward. The field, the EventMgr
 * listeners, the timers and the tweens belong to one showing: `onShow` sets up the field and
 * listeners, and `onHide` clears all of them.
 */
import type { CrossBossMainView as layout } from "#assets/ui/CrossBoss/CrossBossMainView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { COPY_EVENT } from "#declarations/sharedWorlds.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { cellsOf } from "#home/rewards/rewardCells.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { CopyNews } from "../sharedCopy/CopyBattleView.ts";
import { BossBattle, type RankLine } from "./BossBattle.ts";
import { BossField } from "./BossField.ts";
import { BossLobby } from "./BossLobby.ts";
import { CrossBossBigRewardItem } from "./CrossBossBigRewardItem.ts";
import { CrossBossService, Deed } from "./CrossBossService.ts";

const { EVENT_AOI_ADD, EVENT_AOI_UPDATE, EVENT_COPY_INFO, EVENT_AOI_PLAYERINFO } = COPY_EVENT;
const { EVENT_AOI_HURT, EVENT_PLAYER_REBORN } = COPY_EVENT;

const service = () => CrossBossService.instance;
/** In seconds: how long the players gather before a round. */
const gathering = 3;
/** The type of damage that comes from an attack. All other types come from commands. */
const attack = 1;
const announcement = { x: 191, y: 312 };
/** The height of the window's tabs, which are only visible before the battle. */
const tabs = 84;
const corner = { x: 560, y: 180 };

/**
 * The `info` of an EVENT_AOI_HURT report, which carries the ranking along with a single hit.
 */
interface Hurt {
  m_nPlayerID: number;
  hurt: number;
  hurtType: number;
  rank: readonly RankLine[];
}

/** The page of the boss that all servers fight. */
export class CrossBossMainView extends renderOf<typeof layout, "lobby" | "battle" | "bigReward">() {
  lobby = onChild(BossLobby);
  battle = onChild(BossBattle);
  bigReward = onChild(CrossBossBigRewardItem);
  private field: BossField | undefined;
  /**
   * The rounds whose great reward has been presented. It is emptied on hiding, so a reopened page
   * can present the same round again.
   */
  private readonly announced = new Set<number>();
  private left = gathering;
  /**
   * The exact value behind `sumHurt`, fractions included, because the label shows a shortened text
   * that can't be read back.
   */
  private counted = 0;

  protected override createChildren(): void {
    // The screen can also change its height while the page is open, as when a phone's browser shows its address bar.
    this.ui.on("sizeChanged", this.fitField, this);
  }

  override onShow(): void {
    // Has to exist before `refresh` runs below, since calls on a missing field are silently
    // skipped and the boss wouldn't appear.
    this.field = this.scene.addChild(new BossField());
    const { CROSSBOSS_SIGNUP, CROSSBOSS_ENTER, CROSSBOSS_BEGIN, CROSSBOSS_END, CROSSBOSS_SKILL } = GameEvent;
    for (const event of [CROSSBOSS_SIGNUP, CROSSBOSS_ENTER, GameEvent.CLIENT_NEW_DAY_UPDATE])
      EventMgr.addEventListener(event, this.refresh, this);
    EventMgr.addEventListener(CROSSBOSS_BEGIN, this.gather, this);
    EventMgr.addEventListener(CROSSBOSS_END, this.onEnd, this);
    EventMgr.addEventListener(CROSSBOSS_SKILL, this.onDeed, this);
    EventMgr.addEventListener(NetConst.CL_AOI, ({ params }) => this.onNews(params.event), this);
    EventMgr.addEventListener(GameEvent.SOCKET_CLOSE, this.onLoss, this);
    this.refresh();
  }

  override onHide(): void {
    EventMgr.removeEvents(this);
    TimerManager.ins().removeAll(this);
    // The two tweens have different targets, the page for `sumHurt` and the reward's `ui` for its
    // flight, so each is stopped separately.
    stopTweens(this);
    stopTweens(this.bigReward.ui);
    this.lobby.hide();
    this.battle.hide();
    this.field?.dispose();
    this.field = undefined;
    this.announced.clear();
  }

  private refresh(): void {
    // A player who hasn't signed up stays in the lobby even while the battle is running.
    const isBattle = service().isOpen && service().isSignUp;
    this.pages.open = isBattle ? "battle" : "lobby";
    // A `bossId` of 0 means no boss today. The next one is shown instead, and the second argument
    // tells the field so.
    this.field?.showBoss(service().bossId || service().nextBossId, !service().bossId);
    // Comes after the page is chosen, because `fitField` reads `pages.open`.
    this.fitField();
    if (isBattle) {
      this.lobby.hide();
      this.battle.show(() => this.field?.isReviving ?? false);
    } else {
      this.battle.hide();
      this.lobby.show();
    }
  }

  private fitField(): void {
    const isBattle = this.pages.open === "battle";
    // With a window height of 1280, the battle gets all 1280 and the lobby gets 1280 - 84 = 1196.
    this.field?.look(isBattle, this.ui.height - (isBattle ? 0 : tabs));
  }

  private onLoss(): void {
    TipsViewSystem.show("出现网络波动，请重新进入副本");
    FairyGUI.close(WindowType.WorldBossView);
  }

  private onEnd(): void {
    TipsViewSystem.show("副本活动已经结束啦");
    this.refresh();
  }

  // The start of a round

  private gather(): void {
    if (!service().isSignUp) return this.refresh();
    this.field?.clearPlayers();
    this.battle.beginRound();
    // The text starts at 3, and the timer's three calls bring it to 2, 1 and 0. The last one opens
    // the door.
    this.left = gathering;
    this.pages.match = "yes";
    this.matchTimeText.text = String(this.left);
    TimerManager.ins().doTimer(1000, gathering, this.countDown, this);
  }

  private countDown(): void {
    this.matchTimeText.text = String(--this.left);
    if (this.left > 0) return;
    this.pages.match = "no";
    // The battle may have ended during the countdown, so `isOpen` is read again. The request to
    // enter goes along as a callback, and its reply dispatches CROSSBOSS_ENTER, which leads back
    // to `refresh`.
    if (service().isOpen) FairyGUI.open([WindowType.DoorView, () => service().sendEnterCopy()]);
  }

  // Reports from the server about the battle

  private onNews({ event, info }: CopyNews): void {
    // Drops missing info and empty lists. An object has no `length` and passes.
    if (!info || info.length === 0) return;
    if (event === EVENT_AOI_ADD) for (const player of info) this.field?.addPlayer(player);
    if (event === EVENT_AOI_PLAYERINFO) this.battle.takeOwn(info);
    if (event === EVENT_AOI_HURT) this.onHurt(info);
    if (event === EVENT_PLAYER_REBORN) this.field?.revive(info.m_nPlayerID);
    if (event === EVENT_AOI_UPDATE || event === EVENT_COPY_INFO) this.battle.showCopy(info);
    if (event === EVENT_COPY_INFO) this.announce(info.bigReward);
  }

  private onHurt({ m_nPlayerID, hurt, hurtType, rank }: Hurt): void {
    this.battle.showRanking(rank);
    // Attacks are shown on the field for whichever player made them, but damage from commands
    // counts up just for the player of this client.
    if (hurtType === attack) this.field?.attack(m_nPlayerID, hurt);
    else if (m_nPlayerID === MyData.user.id) this.countUp(hurt);
  }

  /** The damage of a command while it is counting up. */
  get sumHurt(): number {
    return this.counted;
  }
  set sumHurt(value: number) {
    this.counted = value;
    // The tween passes fractions, so 1234.6 is cut to 1234 before it is shortened.
    this.labelSumHurt.text = overLength(Math.trunc(value));
  }

  private countUp(hurt: number): void {
    const show = (isShown: boolean) => () => {
      this.labelSumHurt.visible = isShown;
      this.sumHurt = 0;
    };
    // A newer hit replaces a count that is still running. The label appears after 1000 ms, reaches
    // the full number at 1200 and disappears at 1700.
    stopTweens(this);
    tween<CrossBossMainView>(this)
      .wait(1000)
      .call(show(true))
      .to({ sumHurt: hurt }, 200)
      .wait(500)
      .call(show(false));
  }

  private onDeed({ params: { opt, skillId } }: { params: { opt: Deed; skillId: number } }): void {
    if (opt === Deed.skill) this.field?.command(skillId);
  }

  /** Presents the great reward of a round once, then moves it to its corner. */
  private announce(bigReward: Drop | undefined): void {
    const { round } = service();
    const items = cellsOf(bigReward);
    this.battle.showReward(items);
    // A round without items isn't marked as announced, so a later report of the same round can
    // still present its reward.
    if (this.announced.has(round) || !items[0]) return;
    this.announced.add(round);
    this.bigReward.setData(items[0], round);
    const { ui } = this.bigReward;
    // Undoes the end of the previous flight, which leaves the reward hidden in the corner at scale
    // 0.
    Object.assign(ui, { ...announcement, scaleX: 1, scaleY: 1, visible: true });
    stopTweens(ui);
    tween(ui)
      .wait(1000)
      .to({ ...corner, scaleX: 0, scaleY: 0 }, 1000)
      .call(() => (ui.visible = false));
  }
}
register("CrossBossMainView", CrossBossMainView);
