import { DisplayNode } from "./nodes/DisplayNode.ts";
import { UpdateComponent } from "./nodes/UpdateComponent.ts";
import type { World } from "./World.ts";

/** Anything that stands in a world. What it is and does, its components say. */
export class Entity extends DisplayNode {
  /** Moves it back in the drawing order, as if it stood so many pixels higher. */
  srcZindex = 0;
  /** Records that others hang on it, one of each class. */
  private readonly dataMap = new Map<unknown, object>();

  constructor(readonly world: World) {
    super();
  }

  /** The number by which queries and events name it. */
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

/** What an entity is made of. */
export class EntityComponent extends UpdateComponent {
  declare node: Entity;

  protected get world(): World {
    return this.node.world;
  }
}
