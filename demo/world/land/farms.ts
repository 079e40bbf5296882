/*
 * Defines what is stored of a farm and the table for it.
 */
import { Table } from '../table'

export interface FarmRow {
  _id: string
  name: string
  city: string
  /** Acres. */
  size: number
  customer: string
}

export const farms = new Table<FarmRow>('farms')
