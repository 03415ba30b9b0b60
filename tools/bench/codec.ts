import { filled, reflected } from "#tests/comparison.ts";
import { decode, encode } from "#schema/encoding.ts";
import type { Message } from "#schema/message.ts";
import { Card_proto, Item_proto, Player_proto } from "#schema/schema.ts";

/** The most common messages at a login. The last number is how often each is measured. */
const messages: [name: string, message: Message, elements: number, times: number][] = [
  ["PLAYER_INFO_SYNC_S", Player_proto.HPPlayerInfoSync, 2, 2000],
  ["GET_BAG_C with 500 items", Item_proto.HPItemInfoSync, 500, 60],
  ["CARD_INFO_SYNC_S with 200 heroes", Card_proto.HPCardInfoSync, 200, 20],
];

/**
 * Compares the codec with the runtime's generated code on the same messages. The values are given as features give
 * them: with numbers for texts and without defaults. The runtime accepts such values only through `fromObject`.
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

/**
 * Microseconds for one call. Both are measured alternately, so that other load on the machine affects them equally.
 */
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
