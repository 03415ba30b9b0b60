import { afterAll, beforeAll } from "vitest";
import { type AnyClass, findClass, register } from "#declarations/classes.ts";
import type { ServiceName } from "#declarations/serviceNames.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { services } from "#shell/start/services.ts";

/** For tests: replaces a registered class while the test file runs. */
export function standIn(name: string, type: AnyClass): void {
  let before: AnyClass | undefined;
  beforeAll(() => {
    before = findClass(name);
    register(name, type);
  });
  afterAll(() => {
    if (before) register(name, before);
  });
}

/** The same for a service, which gets these members and exists from the beginning of the file. */
export function standInService(name: ServiceName, members: object): void {
  standIn(
    name,
    class extends BaseService {
      constructor() {
        super();
        Object.assign(this, members);
      }
    },
  );
  beforeAll(() => services.setup());
}
