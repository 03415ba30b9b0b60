import { guarded } from "#engine/errors.ts";
import type { ReplyRecord } from "./types.ts";

type Hook = (record: any) => void;

const hooks = new Map<number, Hook[]>();

/**
 * What happens to a record while it is decoded: the state that it feeds takes it, and tells its listeners, before the
 * callback of the request and the listeners of the message id see it. What feeds what stands in `net/pushes`: the player's
 * state in `decoded.ts`, the services in `handedOver.ts`.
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
