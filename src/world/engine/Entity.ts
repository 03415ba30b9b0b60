import { DisplayNode } from "./nodes/DisplayNode.ts";
import { UpdateComponent } from "./nodes/UpdateComponent.ts";
import type { World } from "./World.ts";

/** An object in a world. Its components decide what it is and does. */
export class Entity extends DisplayNode {
  /** Moves the entity back in the drawing order by this number of pixels. */
  srcZindex = 0;
  /** Data that others attach to the entity, one object of each class. */
  private readonly dataMap = new Map<unknown, object>();

  constructor(readonly world: World) {
    super();
  }

  /** The number that identifies the entity in queries and events. */
  get hashCode(): number {
    return this.id;
  }

  setData<Data extends object>(data: Data): Data {
    this.dataMap.set(data.constructor, data);
    return data;
  }

  getData<Data extends object>(type: abstract new (...values: never[]) => Data): Data | undefined {
    return this.dataMap.get(type) as Data | undefined;
  }
}

/** The base class of components for entities. */
export class EntityComponent extends UpdateComponent {
  declare node: Entity;

  protected get world(): World {
    return this.node.world;
  }
}
