import { Container } from "#engine/Container.ts";
import type { Component } from "./Component.ts";
import { type ComponentClass, type KeyClass, Node } from "./Node.ts";

/** A display object with components. The components run as soon as they are added. */
export class DisplayNode extends Container {
  private readonly $node = new Node(this);

  constructor() {
    super();
    this.$node.$onLoad();
  }

  addComponent<Kind extends Component>(type: ComponentClass<Kind>, key?: KeyClass<Component>): Kind {
    return this.$node.addComponent(type, key);
  }

  getComponent<Kind extends Component>(key: KeyClass<Kind>): Kind | undefined {
    return this.$node.getComponent(key);
  }

  delComponent(key: KeyClass<Component>): void {
    this.$node.delComponent(key);
  }

  delComponentAt(index: number): void {
    this.$node.delComponentAt(index);
  }

  get components(): readonly Component[] {
    return this.$node.components;
  }

  get activated(): boolean {
    return this.$node.activated;
  }
  set activated(value: boolean) {
    this.$node.activated = value;
  }

  $onUpdate(): void {
    this.$node.$onUpdate();
  }

  /** Ends the components of this node and those of its child nodes. */
  $onUnload(): void {
    this.$node.$onUnload();
    for (const child of Array.from(this.children)) if (child instanceof DisplayNode) child.$onUnload();
  }
}
