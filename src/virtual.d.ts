/** The modules of the first screens, and those of the features. The build generates both lists. */
declare module "virtual:start" {}
declare module "virtual:features" {}
