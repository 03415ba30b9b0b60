import { type Classes, findClass } from "#declarations/classes.ts";
import { type ServiceName, serviceNames } from "#declarations/serviceNames.ts";
import { guarded } from "#engine/errors.ts";
import type { BaseService } from "./BaseService.ts";

type ServiceClass<Service> = abstract new () => Service;

const instances = new Map<unknown, BaseService>();

/** The services of all features. Each class has one object for the whole run. */
export const services = {
  /** Creates all services in a fixed order, then starts them all. Names without a registered class are skipped. */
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

  /** The service of a class; nothing before `setup`. */
  get<Service>(type: ServiceClass<Service>): Service {
    return instances.get(type) as Service;
  },
};

/** The type of a service, by its name. */
export type ServiceNamed<Name extends ServiceName> = Classes[Name]["prototype"];

/** A service by its name, for modules that cannot import its class. */
export function serviceNamed<Name extends ServiceName>(name: Name): ServiceNamed<Name> {
  const service = serviceIfLoaded(name);
  if (!service) throw new Error(`The service "${name}" has not been set up`);
  return service;
}

/** The same, but undefined before `setup` or in a game without the feature. */
export function serviceIfLoaded<Name extends ServiceName>(name: Name): ServiceNamed<Name> | undefined {
  return instances.get(findClass(name)) as ServiceNamed<Name> | undefined;
}
