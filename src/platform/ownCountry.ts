import { type Country, getCountryObj } from '../rules/texts/countries'
import { deviceCountry } from './locale'

/** The country that the player has chosen, or that of the device: a new player hasn't been asked. */
export const ownCountry = (chosen: Partial<Country>): Country => (chosen.name ? (chosen as Country) : getCountryObj(deviceCountry()))
