import { deviceCountry } from '../platform/locale'
import { type Country, getCountryObj } from './countryTable'

/** The country that the player has chosen, or that of the device: a new player hasn't been asked. */
export const ownCountry = (chosen: Partial<Country>): Country => (chosen.name ? (chosen as Country) : getCountryObj(deviceCountry()))
