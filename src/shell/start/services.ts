import { findClass } from "#declarations/classes.ts";
import { serviceNames } from "#declarations/serviceNames.ts";
import { guarded } from "#engine/errors.ts";
import { above } from "./above.ts";
import type { BaseService } from "./BaseService.ts";

type ServiceClass<Service> = abstract new () => Service;

const instances = new Map<unknown, BaseService>();

/** The features' services, one object of each class for the whole run. */
export const services = {
  /** Makes them all in their fixed order, then starts them all. What is not registered is left out. */
  setup(): void {
    for (const name of serviceNames) {
      const type = findClass(name) as (new () => BaseService) | undefined;
      if (!type) continue;
      guarded(`The beginning of ${name}`, () => {
        const service = new type();
        instances.set(type, service);
        service.onInit();
      });
    }
    for (const [type, service] of instances) {
      guarded(`The start of ${(type as { name: string }).name}`, () => service.onStart());
    }
  },

  /** The service of a class, or nothing before the set-up. */
  get<Service>(type: ServiceClass<Service>): Service {
    return instances.get(type) as Service;
  },
};

/** A service by its registered name, for callers below it. They say what they ask of it. */
export function serviceNamed<Api>(name: string): Api {
  const service = instances.get(above(name));
  if (!service) throw new Error(`The service "${name}" has not been set up`);
  return service as unknown as Api;
}

/** The same, or nothing in a game without the feature. */
export function findService<Api>(name: string): Api | undefined {
  return instances.get(findClass(name)) as Api | undefined;
}
