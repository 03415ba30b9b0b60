import { findClass } from "#declarations/classes.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";

interface RedDots {
  register(key: string, target: DisplayObject, owner: object, module?: number): void;
}

interface Opening {
  checkOpen(id: number | string, showTip?: boolean): boolean;
  listenOpen(id: number | string, handler: () => void, owner: object): void;
  removeListen(id: number | string, handler: () => void, owner: object): void;
}

interface Notices {
  notice(text: string): void;
}

/**
 * What windows ask of the services above them, by name and at the moment of use. Where a service is missing, no module
 * is locked, no red dot is kept and a notice is only logged.
 */
export const above = {
  get redDots(): RedDots | undefined {
    return findClass("RedMgr") as unknown as RedDots | undefined;
  },

  get opening(): Opening | undefined {
    return instanceOf("OpenService");
  },

  notice(text: string): void {
    const notices = instanceOf<Notices>("NoticeService");
    if (notices) notices.notice(text);
    else console.warn(text);
  },
};

function instanceOf<Service>(name: string): Service | undefined {
  const type = findClass(name) as unknown as { instance?: Service } | undefined;
  return type?.instance;
}
