import { Component } from "./Component.ts";

/** A component that collects changes and applies them together before its next update. */
export class UpdateComponent extends Component {
  private changes: boolean[] = [];
  private propertiesChanged = false;

  /** Marks a group of properties as changed. */
  invalidateProperties(group: number): void {
    this.changes[group] = true;
    this.propertiesChanged = true;
  }

  protected onCommitProperties(_changed: readonly boolean[]): void {}

  override $onUpdate(): void {
    if (this.propertiesChanged) {
      const { changes } = this;
      this.propertiesChanged = false;
      this.changes = [];
      this.onCommitProperties(changes);
    }
    super.$onUpdate();
  }
}
