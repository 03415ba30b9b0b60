import { COPY_EVENT, COPY_OPT, type COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { answer, onLeave, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";

const { EVENT_AOI_ADD, EVENT_AOI_PLAYERINFO, EVENT_AOI_REMOVE, EVENT_COPY_INFO } = COPY_EVENT;

/**
 * A player's request to a world, by the number of the operation. The returned value becomes `jsonData` in the answer.
 */
type Operations = Readonly<Record<number, (player: Player, data: number) => unknown>>;

/** What differs between the worlds. */
interface CopyRules {
  /** Refuses players who may not enter. */
  admit?(player: Player): void;
  /** The state of the world. Its phase is in `fsm`. */
  copyInfo(): object;
  /** The data about a player that only this player gets. */
  ownInfo(player: Player): object;
  /** The data about a player that everyone gets. The player's id is added. */
  lookOf(player: Player): object;
  /** Called after a player has entered. */
  entered?(player: Player): void;
  /** Called after a player has left. */
  left?(player: Player): void;
  operations: Operations;
}

const copies = new Map<number, SharedCopy>();

/**
 * A world with many players. Who enters gets the state of the world and all players in it, and the others get the new
 * player. Later events are sent with `tell`.
 */
export class SharedCopy {
  /** In the order in which they entered. People of the town are included. */
  readonly players = new Set<Player>();

  constructor(
    type: COPY_TYPE,
    private readonly rules: CopyRules,
  ) {
    copies.set(type, this);
  }

  enter(player: Player): void {
    this.rules.admit?.(player);
    const isNew = !this.players.has(player);
    this.players.add(player);
    if (isNew) this.tell(EVENT_AOI_ADD, [this.look(player)], this.except(player));
    this.rules.entered?.(player);
    // The client only listens after it has received the answer.
    player.session?.afterReply(() => {
      this.tell(EVENT_COPY_INFO, this.rules.copyInfo(), [player]);
      this.tellOwn(player);
      // The player is the first entry, because the client may only have room for a few figures.
      this.tell(EVENT_AOI_ADD, [player, ...this.except(player)].map(this.look), [player]);
    });
  }

  leave(player: Player): void {
    if (!this.players.delete(player)) return;
    this.rules.left?.(player);
    this.tell(EVENT_AOI_REMOVE, player.info.PlayerId);
  }

  operate(player: Player, operation: number, data: number): unknown {
    // Players outside can also request the state, to see whether they can enter.
    if (operation === COPY_OPT.COMMON.QUERY_COPY_INFO) return this.rules.copyInfo();
    if (!this.players.has(player)) refuse(ReturnCode.failed);
    return (this.rules.operations[operation] ?? refuse(ReturnCode.failed))(player, data);
  }

  /** Whether a real player is in the world. */
  get isWatched(): boolean {
    return [...this.players].some(({ session }) => session);
  }

  /** Sends an event to all players in the world, or to some of them. */
  tell(event: COPY_EVENT, info: unknown, players: Iterable<Player> = this.players): void {
    for (const player of players) player.push(NetConst.CL_AOI, { event: { event, info } });
  }

  tellCopy(): void {
    this.tell(EVENT_COPY_INFO, this.rules.copyInfo());
  }

  tellOwn(player: Player): void {
    this.tell(EVENT_AOI_PLAYERINFO, this.rules.ownInfo(player), [player]);
  }

  look = (player: Player): object => ({ m_nPlayerID: player.info.PlayerId, ...this.rules.lookOf(player) });

  private except = (player: Player) => [...this.players].filter((one) => one !== player);
}

/** The player's figure in the world. */
export const appearanceOf = ({ json }: Player): number => json.appearance.wear;

answer(NetConst.GW_CLIENT_ENTER_COPY, (player, { nCopyID }) => {
  const copy = copies.get(nCopyID) ?? refuse(ReturnCode.failed);
  for (const other of copies.values()) if (other !== copy) other.leave(player);
  copy.enter(player);
});

const leaveAll = (player: Player) => {
  for (const copy of copies.values()) copy.leave(player);
};
answer(NetConst.GW_CLIENT_EXIT_COPY, leaveAll);
onLeave(leaveAll);

answer(NetConst.GW_CLIENT_OPT_COPY, (player, { nCopyID, nOpt, nData }) => {
  const copy = copies.get(nCopyID) ?? refuse(ReturnCode.failed);
  return { nData, jsonData: copy.operate(player, nOpt, nData) ?? null };
});
