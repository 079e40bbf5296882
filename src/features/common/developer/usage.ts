import type { ApiUsageReport } from './backend'

interface OperationUsage {
  methodType: string
  path: string
  summary?: string
  count?: number
}

/** What the API offers with its calls, then what was called and is not described. */
export function usageByOperation({ apiServerResponse, routeWiseHitData }: ApiUsageReport): OperationUsage[] {
  const operations = new Map<string, OperationUsage>()
  const keyOf = ({ methodType, path }: OperationUsage) => methodType + path
  for (const operation of apiServerResponse ?? []) operations.set(keyOf(operation), { ...operation })
  for (const called of routeWiseHitData ?? [])
    operations.set(keyOf(called), { ...called, ...operations.get(keyOf(called)), count: called.count })
  return [...operations.values()]
}
