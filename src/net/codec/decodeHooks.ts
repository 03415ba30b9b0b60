import { guarded } from "#engine/errors.ts";
import type { ReplyRecord } from "./types.ts";

type Hook = (record: any) => void;

const hooks = new Map<number, Hook[]>();

/**
 * Functions that run when a record was decoded, before the callback of the request and the listeners of the message
 * id. They store the record and notify listeners of the stored state. `net/pushes` adds them: `decoded.ts` for the
 * player's state, `handedOver.ts` for the services.
 */
export const decodeHooks = {
  add<Id extends number>(id: Id, hook: (record: ReplyRecord<Id>) => void): void {
    const present = hooks.get(id);
    if (present) present.push(hook);
    else hooks.set(id, [hook]);
  },

  run(id: number, record: unknown): void {
    for (const hook of hooks.get(id) ?? []) guarded(`A decode hook of the message ${id}`, () => hook(record));
  },
};
