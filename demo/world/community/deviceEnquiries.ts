import { Table } from '../table'

/** Customers who want to buy a device, by their id. */
export const deviceEnquiries = new Table<{ _id: string; askedOn: Date }>('deviceEnquiries')
