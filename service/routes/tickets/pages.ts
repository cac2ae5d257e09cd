import type { FastifyRequest } from 'fastify'
import { TEXT } from '../../bodies'

export const NUMBER = { type: 'integer' } as const
export const textList = { type: 'array', items: TEXT } as const
export const numberList = { type: 'array', items: NUMBER } as const

export type PageAsked = { readonly CurrentPage?: number; readonly ItemsPerPage?: number }
export const PAGE = { CurrentPage: NUMBER, ItemsPerPage: NUMBER }

export function pageOf<T>(rows: readonly T[], { CurrentPage = 1, ItemsPerPage = 20 }: PageAsked) {
  const start = (CurrentPage - 1) * ItemsPerPage
  return {
    items: rows.slice(start, start + ItemsPerPage),
    pages: Math.ceil(rows.length / ItemsPerPage),
    total: rows.length,
  }
}

/** The customer that the request names in its headers, or else all that the user works for. */
export function customersAsked({ headers, user }: FastifyRequest): readonly number[] {
  const customerId = Number(headers.generic_field)
  return customerId ? [customerId] : user.customers
}

type Period = { readonly StartTime: string; readonly EndTime: string }

/** Days are "YYYY-MM-DD". */
export const touches = ({ StartTime, EndTime }: Period, from: string, to: string) =>
  StartTime.slice(0, 10) <= to && EndTime.slice(0, 10) >= from
