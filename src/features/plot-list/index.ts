export { DripDetailsBottomSheet, TransplantationBottomSheet } from './sheets/onDemand'
