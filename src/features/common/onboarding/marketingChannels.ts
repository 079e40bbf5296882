/** How people hear of the service, in the words that are shown and sent. */
export const marketingChannels: Record<string, string[]> = {
  'Social media': ['Facebook', 'LinkedIn', 'Twitter', 'Instagram', 'YouTube Videos'],
  'Kirvo Events': ['Velmora', 'Kastrel', 'Kirvo Experience Farms', 'RoadShows'],
  Exhibition: [],
  Media: ['Radio', 'Television', 'Hoardings', 'Newspaper/Print Ad'],
  'Marketing Collaterals': ['Leaflet', 'Brochure'],
  Webinar: [],
  Distributor: ['Retailer Shop'],
  Referral: ['Farmer'],
  Others: [],
}
