import { filled, reflected } from "#tests/comparison.ts";
import { decode, encode } from "#schema/encoding.ts";
import type { Message } from "#schema/message.ts";
import { Card_proto, Item_proto, Player_proto } from "#schema/schema.ts";

/** What the server sends most of at the login, each a thousand times or so. */
const messages: [name: string, message: Message, elements: number, times: number][] = [
  ["PLAYER_INFO_SYNC_S", Player_proto.HPPlayerInfoSync, 2, 2000],
  ["GET_BAG_C with 500 items", Item_proto.HPItemInfoSync, 500, 60],
  ["CARD_INFO_SYNC_S with 200 heroes", Card_proto.HPCardInfoSync, 200, 20],
];

/**
 * The codec beside the runtime's generated code on the same messages. Values are encoded as features give them, with
 * numbers for texts and without what has a default; the runtime takes such values through `fromObject` only.
 */
export async function ratios() {
  return messages.flatMap(([name, message, elements, times]) => {
    const record = filled(message, elements);
    const runtime = reflected(message);
    const body = new Uint8Array(encode(message, record));
    return [
      {
        name: `encode ${name}`,
        ...compare(
          () => encode(message, record),
          () => runtime.encode(runtime.fromObject(record)).finish(),
          times,
        ),
      },
      {
        name: `decode ${name}`,
        ...compare(
          () => decode(message, body),
          () => runtime.decode(body),
          times,
        ),
      },
    ];
  });
}

/** Microseconds for one call. The two take turns, so that both meet the same moods of the machine. */
function compare(ours: () => void, theirs: () => void, times: number) {
  const rounds = Array.from(
    { length: 60 },
    () => [microseconds(ours, times), microseconds(theirs, times)] as const,
  );
  const warm = rounds.slice(20);
  const middle = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]!;
  return {
    ours: middle(warm.map(([value]) => value)),
    theirs: middle(warm.map(([, value]) => value)),
    unit: "µs",
    aim: 1.1,
  };
}

function microseconds(call: () => void, times: number): number {
  const start = performance.now();
  for (let i = 0; i < times; i++) call();
  return ((performance.now() - start) * 1000) / times;
}
