/*
 * Ties a control to the state of a module. Setting `open` drops the old listener and requests a
 * commit, which listens for the new module and checks it at once; later notices run the same
 * check.
 */
import { GObjectPlug } from "#kit/plugs.ts";
import { OpenService } from "#services/opening/OpenService.ts";

/** Hides a control until its module opens. If `onOpen` is null, the control stays visible and is only disabled. */
export class GPlug_open extends GObjectPlug {
  onOpen: ((isOpen: boolean) => void) | null = (isOpen) => (this.target!.visible = isOpen);
  private module: number | string = 0;

  get open(): number | string {
    return this.module;
  }
  set open(module: number | string) {
    if (module === this.module) return;
    // This has to come before the new module is stored, because `onStop` removes the listener
    // under the module in the field.
    this.onStop();
    this.module = module;
    this.invalidateProperties();
  }

  protected override onCommitProperties(): void {
    if (!this.module || !this.target) return;
    OpenService.instance.listenOpen(this.module, this.check, this);
    this.check();
  }

  private check(): void {
    const isOpen = OpenService.instance.checkOpen(this.module);
    if (this.onOpen) this.onOpen(isOpen);
    else if (this.target)
      Object.assign(this.target, "enabled" in this.target ? { enabled: isOpen } : { touchable: isOpen });
  }

  override onStop(): void {
    if (this.module) OpenService.instance.removeListen(this.module, this.check, this);
  }
}
