import { frames } from "#engine/frames.ts";
import { Action, type ActionLike } from "../Action.ts";
import { EntityComponent } from "../Entity.ts";
import type { Order } from "./orders.ts";

/** Carries out a unit's orders one after the other. The unit emits "Order.complete" after each. */
export class OrderPublisher extends EntityComponent {
  private oriders: Order[] = [];
  private curOrder?: Order;
  private readonly job = new Action();

  /** Replaces all other orders by this one. The returned action ends with the order. */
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

  /** Called when no orders are left. */
  protected onOrdersFinish(): void {}

  private onOrderResult(order: Order): void {
    // Orders that were stopped are ignored.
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
