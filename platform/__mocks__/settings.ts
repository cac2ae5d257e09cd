import example from '@/settings.example.json'
import type { Settings } from '../settings'

export const settings: Settings = example
