import type { Invoice, InvoiceFilter, NewInvoice } from '#/domain/money/invoices';
import { SADAD_CREATE_INVOICE, SADAD_INVOICE_LISTING } from '#/services/endpoints/payouts';
import { type AppState, plainAction } from '#/state/actions';
import { pagedCases, withAllShown } from '#/state/pages';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

export const INVOICE_PAGE_SIZE = 12;

type ListQuery = { page: number; pageSize: number; status: InvoiceFilter };
type ListRequest = { data: { requestParam: ListQuery } };
type ListBody = { data?: { invoices?: Invoice[]; totalCount?: number } };
type ListSuccess = { invoiceListData: ListBody; invoiceType: ListQuery };
type CreatedInvoice = { data?: Invoice };
type Problem = { error: unknown } | undefined;

export type InvoicesState = {
  /** The first page is loading, or has failed. */
  isFetching: boolean;
  hasFailed: boolean;
  isPaginating: boolean;
  hasPageFailed: boolean;
  isPageFinished: boolean;
  page: number;
  /** Null until the first request. */
  sadadInvoiceListData: Invoice[] | null;
  /** The number of pending invoices. */
  sadadInvoiceItemCount: number;
  isFetchingInvoice: boolean;
  sadadCreateInvoiceData: Invoice | null;
  /** Counts the creations that failed; each may have issued an invoice all the same. */
  failedCreations: number;
};

declare module '#/state/actions' {
  interface AppActions {
    SADAD_INVOICE_LIST_REQUEST: ListRequest;
    SADAD_INVOICE_LIST_SUCCESS: ListSuccess;
    SADAD_INVOICE_LIST_FAILURE: Problem;
    SADAD_CREATE_INVOICE_REQUEST: { data: { requestParam: NewInvoice } };
    SADAD_CREATE_INVOICE_SUCCESS: { createListData: CreatedInvoice };
    SADAD_CREATE_INVOICE_FAILURE: Problem;
    RESET_SADAD_REDUCER: undefined;
  }
  interface AppAnswers {
    SADAD_INVOICE_LIST_REQUEST: ListBody;
    SADAD_CREATE_INVOICE_REQUEST: CreatedInvoice;
  }
  interface AppState {
    sadadInvoiceListReducer: InvoicesState;
  }
}

const initial: InvoicesState = {
  isFetching: false,
  hasFailed: false,
  isPaginating: false,
  hasPageFailed: false,
  isPageFinished: false,
  page: 0,
  sadadInvoiceListData: null,
  sadadInvoiceItemCount: 0,
  isFetchingInvoice: false,
  sadadCreateInvoiceData: null,
  failedCreations: 0,
};

const list = pagedCases(
  {
    request: 'SADAD_INVOICE_LIST_REQUEST',
    success: 'SADAD_INVOICE_LIST_SUCCESS',
    error: 'SADAD_INVOICE_LIST_FAILURE',
  },
  {
    rows: 'sadadInvoiceListData',
    busy: 'isFetching',
    fail: 'hasFailed',
    more: 'isPaginating',
    moreFail: 'hasPageFailed',
    ended: 'isPageFinished',
    page: 'page',
  },
  ({ invoiceListData, invoiceType }: ListSuccess) => ({
    rows: invoiceListData.data?.invoices,
    page: invoiceType.page,
  }),
  { asked: ({ data }: ListRequest) => data.requestParam.page, unique: ({ invoiceNo }: Invoice) => invoiceNo },
);

export const sadadInvoiceListReducer = slice(
  initial,
  {
    ...list,
    SADAD_INVOICE_LIST_SUCCESS: (payload, state) => ({
      ...list.SADAD_INVOICE_LIST_SUCCESS(payload, state),
      ...(payload.invoiceType.status === 'pending' && {
        sadadInvoiceItemCount: payload.invoiceListData.data?.totalCount ?? 0,
      }),
    }),
    SADAD_CREATE_INVOICE_REQUEST: () => ({ isFetchingInvoice: true }),
    SADAD_CREATE_INVOICE_SUCCESS: ({ createListData }) => ({
      isFetchingInvoice: false,
      sadadCreateInvoiceData: createListData.data ?? {},
    }),
    SADAD_CREATE_INVOICE_FAILURE: (_, { failedCreations }) => ({
      isFetchingInvoice: false,
      failedCreations: failedCreations + 1,
    }),
    // The loaders and their page stay: they end with their requests, which a reset doesn't cancel.
    RESET_SADAD_REDUCER: () => ({ isPageFinished: false, sadadCreateInvoiceData: null }),
  },
  {
    personal: Object.keys(initial) as (keyof InvoicesState)[],
    perSubject: ['isFetchingInvoice', 'sadadCreateInvoiceData'],
  },
);

export const selectInvoices = (state: AppState) => state.sadadInvoiceListReducer;

export const fetchInvoiceList = (status: InvoiceFilter, page = 0) =>
  ({
    type: 'SADAD_INVOICE_LIST_REQUEST',
    payload: { data: { requestParam: { page, pageSize: INVOICE_PAGE_SIZE, status } } },
  }) as const;
export const resetSadadReducer = plainAction('RESET_SADAD_REDUCER');

export const raduzSaga = watch({
  every: {
    SADAD_INVOICE_LIST_REQUEST: request({
      on: 'SADAD_INVOICE_LIST_REQUEST',
      send(api, { payload: { data } }, { sadadInvoiceListReducer: { sadadInvoiceListData: shown } }) {
        return api.ask<ListBody>(SADAD_INVOICE_LISTING, withAllShown(data.requestParam, shown ?? []));
      },
      list: 'invoices',
      about: ({ payload }) => payload.data.requestParam.status,
      success: (invoiceListData, { payload }) => ({
        type: 'SADAD_INVOICE_LIST_SUCCESS',
        payload: { invoiceListData, invoiceType: payload.data.requestParam },
      }),
      error: 'SADAD_INVOICE_LIST_FAILURE',
      personal: true,
    }),
    SADAD_CREATE_INVOICE_REQUEST: request({
      on: 'SADAD_CREATE_INVOICE_REQUEST',
      perSubject: true,
      send: (api, { payload }) => api.post<CreatedInvoice>(SADAD_CREATE_INVOICE, payload.data.requestParam),
      accept: 'both',
      success: createListData => ({ type: 'SADAD_CREATE_INVOICE_SUCCESS', payload: { createListData } }),
      error: 'SADAD_CREATE_INVOICE_FAILURE',
      personal: true,
    }),
  },
});
