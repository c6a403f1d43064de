import { CommerceBackendApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { type Id, page, type Shape } from '#store/answer.ts';
import { type Endpoint, type EndpointOptions, endpoint } from '#store/endpoint.ts';

/** A retailer or a distributor. */
export interface Company {
  code: string;
}

/** The side from which a request comes: the retailer `orgCode`, or the distributor `partner`. */
export interface OrderSide {
  /** "retailer" for the retailer. Any other scene belongs to the distributor. */
  scene?: string;
  orgCode?: string;
  partner?: Company;
}

export interface OrderQuery extends OrderSide, Partial<Paging> {
  state?: string;
  /** The employee who submitted the orders. Without an `id` the orders of all employees are listed. */
  handler?: { id?: Id; name: string };
}

export interface OneOrder extends OrderSide {
  id: Id;
}

export interface Operation extends OneOrder {
  /** "confirm_receipt", "approve"… */
  operate: string;
  payload?: object;
}

/** Declares a request that has one path for the retailer and another for distributors. */
export function sidedEndpoint<Params extends OrderSide>(
  method: 'GET' | 'PUT',
  path: string,
  options?: EndpointOptions<Params>,
): Endpoint<Params> {
  const endpointBelow = (prefix: string) =>
    endpoint<Params>(CommerceBackendApiPath, `${method} ${prefix}/${path}`, options);
  const retailerEndpoint = endpointBelow('retailers/{orgCode}');
  const partnerEndpoint = endpointBelow('partners/{partner.code}');
  const bySide =
    <Result>(fromRetailer: (params: Params) => Result, fromPartner: (params: Params) => Result) =>
    (params: Params) =>
      params.scene === 'retailer' ? fromRetailer(params) : fromPartner(params);
  return Object.assign(bySide(retailerEndpoint, partnerEndpoint), {
    answers: <Described extends Shape>(answer: Described) =>
      bySide(retailerEndpoint.answers(answer), partnerEndpoint.answers(answer)),
  });
}

type SaveParams<Field extends string, Order> = { partner: Company } & { [F in Field]: Order };

/**
 * Declares the requests that purchase orders and returns have in common. `name` is the back-end's name for the records,
 * `field` is the parameter that holds the record to save. `listed` describes a record in a list, `single` a record that
 * is loaded alone.
 */
export function requestsOf<Order, const Field extends string>(
  name: 'purchase_order' | 'refund_order',
  field: Field,
  listed: Shape<Order>,
  single = listed,
) {
  const body = (params: SaveParams<Field, unknown>) => ({ [name]: params[field] });
  return {
    query: sidedEndpoint<OrderQuery>('GET', `${name}s.json`, {
      query: ({ page, limit, orgCode, state, handler }: OrderQuery) => ({
        page,
        limit,
        org_code: orgCode,
        state,
        handler: handler?.id ? handler.name : undefined,
      }),
    }).answers(page(listed)),
    get: sidedEndpoint<OneOrder>('GET', `${name}s/{id}.json`).answers(single),
    save: endpoint<SaveParams<Field, object>>(
      CommerceBackendApiPath,
      `POST partners/{partner.code}/${name}s.json`,
      { body },
    ),
    update: endpoint<SaveParams<Field, { id: Id }>>(
      CommerceBackendApiPath,
      `PUT partners/{partner.code}/${name}s/{${field}.id}.json`,
      { body },
    ),
    /** Runs an operation such as "approve" on a record. */
    memberOperate: sidedEndpoint<Operation>('PUT', `${name}s/{id}/{operate}.json`, {
      body: ({ payload }) => payload ?? {},
    }),
  };
}
