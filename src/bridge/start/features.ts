/**
 * Loads the script with everything that the first screens do not need. It must be loaded before the services are
 * created. Until then, classes of features cannot be found by name.
 */
export const loadFeatures = (): Promise<unknown> => import("virtual:features");
