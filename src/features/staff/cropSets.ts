/** A set of crop properties: several areas have pages of it. */
export const SET_PATH =
  '/information-management/crops/:crop/:variety/season/:season/age/:ageId/zone/:zoneId/property/:propertyId'
