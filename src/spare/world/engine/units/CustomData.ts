import { EntityComponent } from "#world/engine/Entity.ts";

/** Any data that a scene wants to store about an entity. */
export class CustomData extends EntityComponent {
  data: Record<string, any> = {};
}
