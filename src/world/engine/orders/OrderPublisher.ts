import { frames } from "#engine/frames.ts";
import { Action, type ActionLike } from "../Action.ts";
import { EntityComponent } from "../Entity.ts";
import type { Order } from "./orders.ts";

/** Carries out a unit's orders one after the other. The unit sends "Order.complete" after each. */
export class OrderPublisher extends EntityComponent {
  private oriders: Order[] = [];
  private curOrder?: Order;
  private readonly job = new Action();

  /** Forgets all other orders. The handle ends with this one. */
  runOrder(order: Order): ActionLike {
    this.stopOrder();
    this.oriders = [order];
    frames.beforeDraw(this.nextOrder, this);
    return this.job.start();
  }

  pushOrder(order: Order): void {
    this.oriders.push(order);
    this.nextOrder();
  }

  stopOrder(): void {
    const { curOrder } = this;
    this.curOrder = undefined;
    curOrder?.stop(this.node);
  }

  private nextOrder(): void {
    if (this.curOrder || this.node.disposed) return;
    const order = this.oriders.shift();
    if (!order) return this.onOrdersFinish();
    this.curOrder = order;
    order.start(this.node, () => this.onOrderResult(order));
  }

  /** When nothing is left to do. */
  protected onOrdersFinish(): void {}

  private onOrderResult(order: Order): void {
    // One that was stopped has nothing to tell.
    if (order !== this.curOrder) return;
    this.curOrder = undefined;
    this.node.emit("Order.complete");
    this.job.result();
    this.nextOrder();
  }
}

declare module "#engine/displayEvents.ts" {
  interface DisplayEvents {
    "Order.complete": undefined;
  }
}
