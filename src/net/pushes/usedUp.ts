import { code } from "#schema/HP_proto.ts";
import { EventMgr, ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { decodeHooks } from "../codec/decodeHooks.ts";

interface Store {
  id: number;
  held(): ReadonlyMap<string, object> | undefined;
  /** The push that removes some of the records. */
  removal(records: object[]): object;
}

/** What each login brings in full, although in the messages that otherwise bring changes. */
const stores: readonly Store[] = [
  {
    id: code.CARD_INFO_SYNC_S,
    held: () => serviceIfLoaded("NewCardService")?.cardServerDatas,
    removal: (CardInfos) => ({ CardInfos, isDel: 1 }),
  },
  {
    id: code.RUNE_SYNC_S,
    held: () => serviceIfLoaded("NewMedalService")?.medals,
    removal: (RuneInfo) => ({ RuneInfo, isDel: 1 }),
  },
  {
    id: code.SYNC_SPECIAL_ITEM_INFO,
    held: () => serviceIfLoaded("BagService")?.specialItems,
    removal: (itemInfo) => ({ itemInfo, type: 1 }),
  },
];

const recordsOf = ({ held }: Store) => [...(held()?.values() ?? [])];

/** The records from before the present login. It replaces each of them that still exists. */
let earlier = new Set<object>();

export function beginLogin(): void {
  earlier = new Set(stores.flatMap(recordsOf));
}

/**
 * If something was used up just before the connection was lost, no message has said so: it is only missing in the
 * login. Removes it as a push would, so that open screens follow.
 */
export function removeUsedUp(): void {
  for (const store of stores) {
    const gone = recordsOf(store).filter((record) => earlier.has(record));
    if (!gone.length) continue;
    const push = new ServerMessageEvent(store.id, 0, store.removal(gone));
    decodeHooks.run(store.id, push.params);
    EventMgr.dispatchEvent(push);
  }
  earlier.clear();
}
