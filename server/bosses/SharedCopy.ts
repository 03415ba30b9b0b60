import { COPY_EVENT, COPY_OPT, type COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { answer, onLeave, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";

const { EVENT_AOI_ADD, EVENT_AOI_PLAYERINFO, EVENT_AOI_REMOVE, EVENT_COPY_INFO } = COPY_EVENT;

/** What a player asks of a world, by its number. The answer is `jsonData` of the reply. */
type Operations = Readonly<Record<number, (player: Player, data: number) => unknown>>;

/** What makes a world of its own. */
export interface CopyRules {
  /** Refuses whoever may not come in. */
  admit?(player: Player): void;
  /** The state of the world, its phase under `fsm`. */
  copyInfo(): object;
  /** What the player alone knows of himself. */
  ownInfo(player: Player): object;
  /** What everybody sees of a player; his number is added. */
  lookOf(player: Player): object;
  /** Called when a player has come. */
  entered?(player: Player): void;
  /** Called when a player has gone. */
  left?(player: Player): void;
  operations: Operations;
}

const copies = new Map<number, SharedCopy>();

/**
 * A world that many players are in at once. Whoever comes in is told of the world, of himself and of everybody there, and
 * the others of him; `tell` says what happens after that.
 */
export class SharedCopy {
  /** In the order in which they came, people of the town among them. */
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
    // The client listens when it has the reply.
    player.session?.afterReply(() => {
      this.tell(EVENT_COPY_INFO, this.rules.copyInfo(), [player]);
      this.tellOwn(player);
      // Where there is room for a few figures only, his own is among them.
      this.tell(EVENT_AOI_ADD, [player, ...this.except(player)].map(this.look), [player]);
    });
  }

  leave(player: Player): void {
    if (!this.players.delete(player)) return;
    this.rules.left?.(player);
    this.tell(EVENT_AOI_REMOVE, player.info.PlayerId);
  }

  operate(player: Player, operation: number, data: number): unknown {
    // Whoever is still outside looks whether he can come in.
    if (operation === COPY_OPT.COMMON.QUERY_COPY_INFO) return this.rules.copyInfo();
    if (!this.players.has(player)) refuse(ReturnCode.failed);
    return (this.rules.operations[operation] ?? refuse(ReturnCode.failed))(player, data);
  }

  /** Whether somebody is there who can see what happens. */
  get isWatched(): boolean {
    return [...this.players].some(({ session }) => session);
  }

  /** To everybody there, or to some of them. */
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

/** The appearance in which a player walks there. */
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
