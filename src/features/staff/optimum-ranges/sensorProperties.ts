import { titleCase } from '@/ui/choices/options'

/** What sensors measure and crops have wishes for, in the order of the list. */
export const sensorProperties: Readonly<Record<string, string>> = {
  temperature: 'Temperature',
  humidity: 'Humidity',
  soil_temperature: 'Soil Temperature',
  primary_soil_moisture: 'Primary Soil Moisture',
  secondary_soil_moisture: 'Secondary Soil Moisture',
  lux: 'LUX',
  solar_intensity: 'Solar Intensity',
  wind_speed: 'Wind Speed',
  vpd: 'VPD',
  leaf_wetness: 'Leaf Wetness',
}

/** Ranges of soil moisture hang on soil and device, and nobody uploads them here. */
export const isSoilMoisture = (property: string) => /^(primary|secondary)_soil_moisture$/.test(property)

/** "primary_soil_moisture" → "Primary Soil Moisture" */
export const inWords = (property: string) => titleCase(property.replaceAll('_', ' '))
