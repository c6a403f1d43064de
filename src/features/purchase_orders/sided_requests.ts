import { CommerceBackendApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { type Id, page, type Shape } from '#store/answer.ts';
import { type Endpoint, type EndpointOptions, endpoint } from '#store/endpoint.ts';

export interface Coded {
  code: string;
}

/** Whose orders a request is about: the retailer's or a distributor's. */
export interface OrderSide {
  scene?: string;
  orgCode?: string;
  partner?: Coded;
}

export interface OrderQuery extends OrderSide, Partial<Paging> {
  state?: string;
  /** The employee who submitted the order. */
  handler?: { id?: Id; name: string };
}

export interface OneOrder extends OrderSide {
  id: Id;
}

export interface Operation extends OneOrder {
  /** "confirm_receipt", "approve"… */
  operate: string;
  payload?: object;
  /** The amount that the user has read before he approves the order. */
  agreedAmount?: number;
}

/** A request that the retailer and the distributors send to addresses of their own. */
export function sidedEndpoint<Params extends OrderSide>(
  method: 'GET' | 'PUT',
  path: string,
  options?: EndpointOptions<Params>,
): Endpoint<Params> {
  const side = (prefix: string) =>
    endpoint<Params>(CommerceBackendApiPath, `${method} ${prefix}/${path}`, options);
  const retailer = side('retailers/{orgCode}');
  const partner = side('partners/{partner.code}');
  const isRetailers = ({ scene }: Params) => scene === 'retailer';
  return Object.assign((params: Params) => (isRetailers(params) ? retailer : partner)(params), {
    answers<Described extends Shape>(answer: Described) {
      const [ofRetailer, ofPartner] = [retailer.answers(answer), partner.answers(answer)];
      return (params: Params) => (isRetailers(params) ? ofRetailer : ofPartner)(params);
    },
  });
}

type OfOrder<Field extends string, Order> = { partner: Coded } & { [F in Field]: Order };

/**
 * The requests that orders and returns have in common. `field` names the parameter that holds the order to send. `listed`
 * describes the orders of a list, `single` the answer to a request for one order.
 */
export function requestsOf<Order, const Field extends string>(
  name: 'purchase_order' | 'refund_order',
  field: Field,
  listed: Shape<Order>,
  single = listed,
) {
  const body = (params: OfOrder<Field, unknown>) => ({ [name]: params[field] });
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
    save: endpoint<OfOrder<Field, object>>(
      CommerceBackendApiPath,
      `POST partners/{partner.code}/${name}s.json`,
      { body },
    ),
    update: endpoint<OfOrder<Field, { id: Id }>>(
      CommerceBackendApiPath,
      `PUT partners/{partner.code}/${name}s/{${field}.id}.json`,
      { body },
    ),
    memberOperate: sidedEndpoint<Operation>('PUT', `${name}s/{id}/{operate}.json`, {
      body: ({ payload }) => payload ?? {},
    }),
  };
}
