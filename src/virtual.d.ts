/** All modules of the first screens, and of the features; the build writes both lists. */
declare module "virtual:start" {}
declare module "virtual:features" {}
