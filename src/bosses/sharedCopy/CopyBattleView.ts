import { GameEvent } from "#declarations/GameEvent.ts";
import { COPY_EVENT, type COPY_FSM, type COPY_TYPE } from "#declarations/sharedWorlds.ts";
import type { ChildOf, ClassOf, Layout } from "#kit/layout/layout.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { type Changes, type Preset, windowArguments } from "#shell/windows/fromLayout.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import type { WindowOption } from "#shell/windows/WindowOptionType.ts";
import { StateController } from "./StateController.ts";

/** A report from the server about a shared world. */
export interface CopyNews {
  event: COPY_EVENT;
  info: any;
}

/** A player in the world. Each world adds more fields. */
export interface CopyPlayer {
  m_nPlayerID: number;
  [more: string]: any;
}

/**
 * The base class of screens for worlds with many players. The player enters when the screen is shown and leaves when
 * it is hidden.
 */
export class CopyBattleView extends GameWindow {
  playerInfos: CopyPlayer[] = [];
  /** The world's data about the player of this client. */
  playerInfo: Record<string, any> = {};
  copyInfo: any;
  /** Changes with the state of the world. */
  readonly stateController = new StateController<COPY_FSM>();

  constructor(
    readonly copyID: COPY_TYPE,
    ...window: ConstructorParameters<typeof GameWindow>
  ) {
    super(...window);
  }

  // These are for subclasses
  onPlayerInfo(): void {}
  onCopyEvent(_event: COPY_EVENT, _info: any): void {}
  onCopyInfo(_info: any): void {}

  getPlayerInfo(id: number): CopyPlayer | undefined {
    return this.playerInfos.findLast(({ m_nPlayerID }) => m_nPlayerID === id);
  }

  protected override $onShow(): void {
    super.$onShow();
    // After a reconnection, the player has to enter again.
    this.on(GameEvent.ENTER_GAME, this.tryEnter);
    this.tryEnter();
  }

  tryEnter(): void {
    const listen = () => void (this.stage && this.on(NetConst.CL_AOI, this.onNews));
    MyClient.inst.rpc(
      NetConst.GW_CLIENT_ENTER_COPY,
      { nCopyID: this.copyID },
      listen,
      () => this.close(),
      this,
    );
  }

  private onNews({ params }: { params: { event: CopyNews } }): void {
    const { event, info } = params.event;
    this.take(event, info);
    EventMgr.dispatch(GameEvent.COPY_EVENT, params.event);
    this.onCopyEvent(event, info);
  }

  private take(event: COPY_EVENT, info: any): void {
    const { EVENT_AOI_ADD, EVENT_AOI_REMOVE, EVENT_COPY_INFO, EVENT_AOI_PLAYERINFO } = COPY_EVENT;
    if (event === EVENT_AOI_ADD) this.playerInfos.push(...info);
    if (event === EVENT_AOI_REMOVE) {
      const index = this.playerInfos.findLastIndex(({ m_nPlayerID }) => m_nPlayerID === info);
      if (index >= 0) this.playerInfos.splice(index, 1);
    }
    if (event === EVENT_COPY_INFO) {
      this.copyInfo = info;
      this.stateController.changeStatus(info.fsm);
      this.onCopyInfo(info);
    }
    if (event === EVENT_AOI_PLAYERINFO) {
      Object.assign(this.playerInfo, info);
      this.onPlayerInfo();
      EventMgr.dispatch(GameEvent.COPY_PLAYER_INFO_UPDATE);
    }
  }

  protected override $onHide(): void {
    super.$onHide();
    if (this.setuped) MyClient.inst.sendMsg(NetConst.GW_CLIENT_EXIT_COPY, {});
  }
}

/** Makes the base class of such a screen from its layout, like `windowOf` for other windows. */
export function copyBattleViewOf<L extends Layout, Own extends ChildOf<L> = never>(
  copy: COPY_TYPE,
  address: string,
  option: Preset | WindowOption,
  changes?: Changes,
): ClassOf<L, CopyBattleView, Own> {
  return fromLayout<L, CopyBattleView, Own>(CopyBattleView, () => [
    copy,
    ...windowArguments(address, option, changes),
  ]);
}
