import type { BattleReport } from "#declarations/BattleReport.ts";
import { guarded } from "#engine/errors.ts";
import type { BattleInfoNew } from "#schema/Battle_proto.ts";
import type { RewardInfo } from "#schema/Reward_proto.ts";
import type { Repeat } from "#shell/start/client.ts";
import type { ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { error } from "#shell/util/log.ts";
import type { MessageId, Reply, Values } from "../messages.ts";
import { MyClient } from "../MyClient.ts";
import { notSent, tellRefusal } from "../refusals.ts";
import { type Drop, dropOf, outcomeOf } from "./rewards.ts";

export type Refused = (retCode: number) => void;
export type Callback<Results extends unknown[] = []> = ((...results: Results) => void) | null;

/**
 * Sends a request. The callback is called on its owner, but only if the server accepts the request. After a refusal
 * the player gets a notice and `refused` is called. Its return code is `notSent` if the request never reached the server.
 */
type RequestFunction<Given extends unknown[], Results extends unknown[]> = Definition<
  [...Given, callback?: Callback<Results>, owner?: unknown, refused?: Refused]
>;

interface Definition<Args extends unknown[]> {
  (...args: Args): void;
  /** The same request, but repeated in another way. */
  as(repeat: Repeat): (...args: Args) => void;
}

/** The name of the field that an argument sets. With a "?" the field is left out if the argument is 0 or missing. */
type Field<Id extends MessageId> = FieldName<Id> | `${FieldName<Id>}?`;
type FieldName<Id extends MessageId> = Extract<keyof Values<Id>, string>;
type Fixed<Id extends MessageId> = { readonly [Name in FieldName<Id>]?: Values<Id>[Name] };

type Given<Id extends MessageId, Fields extends readonly Field<Id>[]> = {
  -readonly [Index in keyof Fields]: Fields[Index] extends `${infer Name extends FieldName<Id>}?`
    ? Values<Id>[Name]
    : NonNullable<Values<Id>[Fields[Index]]>;
};

/** The arguments of a request function that follow its values. */
type Answers = [callback?: Callback<unknown[]>, owner?: unknown, refused?: Refused];

/** The arguments of callbacks whose type depends on the message. */
interface ByMessage<Id extends MessageId> {
  event: [reply: ServerMessageEvent<Reply<Id>>];
  record: [record: Reply<Id>];
}
type ResultsOf<Form, Id extends MessageId> = Form extends keyof ByMessage<Id>
  ? ByMessage<Id>[Form]
  : Extract<Form, unknown[]>;

/**
 * Makes functions that define requests. All requests of one form call their callbacks with the same kind of arguments.
 * A request is defined by its message id, the fields that its arguments set (in this order), fixed values for other
 * fields, and a function that handles the reply before the callback.
 *
 *     export const kick = event(code.GUILD_MEMBER_OPR_C, ["playerId"], { opType: 4 });
 *     net.kick(member.id, () => this.refresh());
 */
export function form<Form extends unknown[] | keyof ByMessage<any>>(
  resultsOf: (reply: ServerMessageEvent, owner: unknown) => ResultsOf<Form, any> | undefined,
  onRefusal = tellRefusal,
) {
  return <Id extends MessageId, const Fields extends readonly Field<Id>[] = []>(
    id: Id,
    fields?: Fields,
    fixed?: Fixed<Id>,
    before?: (record: Reply<Id>, sent: Values<Id>) => void,
  ): RequestFunction<Given<Id, Fields>, ResultsOf<Form, Id>> => {
    const as =
      (repeat?: Repeat) =>
      (...args: unknown[]) => {
        const values = valuesOf(fields ?? [], args, fixed) as Values<Id>;
        const [callback, owner, refused] = args.slice(fields?.length) as Answers;
        const onReply = (reply: ServerMessageEvent) => {
          if (before) guarded(`What follows the request ${id}`, () => before(reply.params, values));
          const results = callback && resultsOf(reply, owner);
          if (results) callback.apply(owner, results);
        };
        const onError = ({ retCode }: ServerMessageEvent) => {
          onRefusal(retCode, Number(id));
          refused?.call(owner, retCode);
        };
        MyClient.inst.rpc(id, values, onReply, onError, null, repeat);
      };
    return Object.assign(as(), { as });
  };
}

const repeated =
  (repeat: Repeat) =>
  <Args extends unknown[]>(request: Definition<Args>) =>
    request.as(repeat);

/**
 * For a request that only reads data: every caller gets an answer. Without this, a request counts as a second tap
 * while the same one is under way, and a screen that was closed and opened again would wait for ever.
 *
 *     export const getMail = question(event(code.MAIL_INFO_C));
 */
export const question = repeated("question");

/** For a request that is sent even if the same one is under way: a line in the chat, a setting, a step. */
export const always = repeated("always");

/** For a request that is not sent while another one with its id is under way, whatever their values are. */
export const oneAtATime = repeated("oneAtATime");

function valuesOf(fields: readonly string[], args: readonly unknown[], fixed?: object): object {
  const values: Record<string, unknown> = { ...fixed };
  fields.forEach((field, index) => {
    const value = args[index];
    if (!field.endsWith("?")) values[field] = value;
    else if (value) values[field.slice(0, -1)] = value;
  });
  return values;
}

/** The callback gets no arguments. */
export const done = form<[]>(() => []);
export const event = form<"event">((reply) => [reply]);
export const record = form<"record">(({ params }) => [params]);
export const retCode = form<[retCode: 0]>(() => [0]);

/** A refusal is not shown to the player. */
export const quietly = form<[retCode: 0]>(
  () => [0],
  (retCode, id) =>
    retCode === notSent || error(`The server refused the request ${id} with the code ${retCode}`),
);

const gained = (reward: RewardInfo | null) => dropOf(reward?.ShowItems ?? []);
export const drop = form<[drop: Drop]>(({ params }) => [gained(params.RewardInfo)]);
export const retCodeAndDrop = form<[retCode: 0, drop: Drop]>(({ params }) => [0, gained(params.RewardInfo)]);

/** If there was no fight, the callback is not called. */
export const fight = form<[report: BattleReport, drop: Drop | null]>(({ params }) =>
  outcomeOf(params.battleInfo as BattleInfoNew | null),
);

/** The same for fights that also reward a defeat. */
export const paidFight = form<[report: BattleReport, drop: Drop]>(({ params: { battleInfo } }) => {
  const [report] = outcomeOf(battleInfo as BattleInfoNew | null) ?? [];
  return report && [report, gained(battleInfo.RewardInfo)];
});

/** The callback gets these fields of the record. */
export const members = <Results extends any[] = any[]>(...names: string[]) =>
  form<Results>(({ params }) => names.map((name) => params?.[name]) as never);

/** The report and the drop of a fight in the older message set. */
export const olderFight = members("jsonReport", "jsonDrop");
