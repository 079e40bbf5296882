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

const farm = (_id: string, customer: string, name: string, city: string, size: number) =>
  farms.insert({ _id, name, city, size, customer })

farm('farm-sahyadri', 'customer-patil', 'Sahyadri Vineyards', 'Pimpalgaon Baswant', 18)
farm('farm-orchard', 'customer-patil', 'Hill <Orchard> & Garden', 'Kotgarh', 9)
farm('farm-jadhav', 'customer-jadhav', 'Jadhav Vineyard', 'Pimpalgaon Baswant', 12)
farm('farm-kulkarni', 'customer-kulkarni', 'Kulkarni Farm', 'Baramati', 5)
farm('farm-north', 'customer-godavari', 'Godavari North', 'Pimpalgaon Baswant', 60)
farm('farm-south', 'customer-godavari', 'Godavari South', 'Tasgaon', 45)
farm('farm-new-land', 'customer-godavari', 'New land at Baramati', 'Baramati', 30)
farm('farm-laterite', 'customer-dsouza', 'Laterite Hill', 'Ratnagiri', 22)
farm('farm-chavan', 'customer-chavan', 'Chavan Farm', 'Baramati', 7)
farm('farm-more', 'customer-more', 'More Farm', 'Tasgaon', 6)
farm('farm-yadav', 'customer-yadav', 'Yadav Farm', 'Pimpalgaon Baswant', 4)
farm('farm-gaikwad', 'customer-gaikwad', 'Gaikwad Farm', 'Baramati', 3)
farm('farm-gowda', 'customer-gowda', 'Gowda Model Farm', 'Tasgaon', 10)
farm('farm-greenleaf', 'customer-greenleaf', 'Green Leaf Trial Farm', 'Baramati', 8)

export const associationFarms = [
  'Nandgaon',
  'Wadgaon',
  'Kavathe Mahankal',
  'Miraj East',
  'Palus',
  'Vita',
  'Jath',
  'Atpadi',
  'Shirala',
  'Islampur',
  'Khanapur',
  'Walwa',
].map((village, index) =>
  farm(`farm-krishna-${index + 1}`, 'customer-krishna', `${village} group`, village, 12 + index),
)
