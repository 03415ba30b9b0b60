import { EntityComponent } from "../Entity.ts";

/** Whatever a scene wants to remember about an entity. */
export class CustomData extends EntityComponent {
  data: Record<string, any> = {};
}
