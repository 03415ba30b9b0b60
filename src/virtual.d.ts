/** All modules of the features; the build writes the list. */
declare module "virtual:features" {}
