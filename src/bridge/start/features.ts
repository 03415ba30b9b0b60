/**
 * Everything that the first screens can do without comes in a script of its own. It has to be there before the services
 * are made; until then no class of the features is found by its name.
 */
export const loadFeatures = (): Promise<unknown> => import("virtual:features");
