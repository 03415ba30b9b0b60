import type { BattleInfoNew } from "#schema/Battle_proto.ts";
import type { RewardInfo } from "#schema/Reward_proto.ts";
import type { ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { above } from "../above.ts";
import type { MessageId, Reply, Values } from "../messages.ts";
import { MyClient } from "../MyClient.ts";
import { type BattleReport, type Drop, dropOf, outcomeOf } from "./rewards.ts";

export type Callback<Results extends unknown[] = []> = ((...results: Results) => void) | null;

/**
 * Asks the server for one thing. The callback is called on its owner, and only when the server grants the request. The
 * player is told of a refusal; `refused` hears of it as well.
 */
export type RequestFunction<Given extends unknown[], Results extends unknown[]> = (
  ...args: [...Given, callback?: Callback<Results>, owner?: unknown, refused?: () => void]
) => void;

export type ReplyEvent<Id extends MessageId> = ServerMessageEvent<Reply<Id>>;
type Field<Id extends MessageId> = Extract<keyof Values<Id>, string>;
type Fixed<Id extends MessageId> = { readonly [Name in Field<Id>]?: Values<Id>[Name] };
type Given<Id extends MessageId, Fields extends readonly Field<Id>[]> = {
  -readonly [Index in keyof Fields]: NonNullable<Values<Id>[Fields[Index]]>;
};

/** What the callbacks of each form get. */
interface Results<Id extends MessageId> {
  done: [];
  event: [reply: ReplyEvent<Id>];
  record: [record: Reply<Id>];
  retCode: [retCode: 0];
  drop: [drop: Drop];
  retCodeAndDrop: [retCode: 0, drop: Drop];
  fight: [report: BattleReport, drop: Drop | null];
}

/**
 * Makes the request functions of a form. Each is made from the message id, the fields that its arguments fill, in their
 * order, the fields whose value is always the same, and what happens to the reply's record before the callback.
 *
 *     export const kick = event(code.GUILD_MEMBER_OPR_C, ["playerId"], { opType: 4 });
 *     kick(player.id, () => this.refresh());
 */
function form<Form extends keyof Results<any>>(
  resultsOf: (reply: ReplyEvent<any>) => Results<any>[Form] | undefined,
) {
  return <Id extends MessageId, const Fields extends readonly Field<Id>[] = []>(
      id: Id,
      fields?: Fields,
      fixed?: Fixed<Id>,
      before?: (record: Reply<Id>) => void,
    ): RequestFunction<Given<Id, Fields>, Results<Id>[Form]> =>
    (...args: unknown[]) => {
      const values: Record<string, unknown> = { ...fixed };
      for (const field of fields ?? []) values[field] = args.shift();
      const [callback, owner, refused] = args as [Callback<unknown[]>?, unknown?, (() => void)?];
      const onReply = (reply: ReplyEvent<Id>) => {
        before?.(reply.params);
        const results = resultsOf(reply);
        if (results) callback?.apply(owner, results);
      };
      const onError = (reply: ReplyEvent<Id>) => {
        above.refusal(reply.retCode, Number(id));
        refused!();
      };
      MyClient.inst.rpc(id, values as Values<Id>, onReply, refused && onError);
    };
}

export const done = form<"done">(() => []);
export const event = form<"event">((reply) => [reply]);
export const record = form<"record">(({ params }) => [params]);
export const retCode = form<"retCode">(() => [0]);

const gained = ({ params }: ReplyEvent<any>) =>
  dropOf((params.RewardInfo as RewardInfo | null)?.ShowItems ?? []);
export const drop = form<"drop">((reply) => [gained(reply)]);
export const retCodeAndDrop = form<"retCodeAndDrop">((reply) => [0, gained(reply)]);

/** Without a report the callback is not called. */
export const fight = form<"fight">(({ params }) => outcomeOf(params.battleInfo as BattleInfoNew | null));
