/**
 * Unpacks a compact text table into one flat list of cities, so that a new city costs a few words
 * instead of an object. Each key of the table holds a country code and a country name, and its
 * value holds the cities, split by semicolons and then by commas. The list is built once, when the
 * module loads, and everybody who imports it shares the same array and objects. Its order is that
 * of the table: Italy first, Mexico last.
 */
export interface City {
  /**
   * Not unique: Córdoba is in Spain and in Argentina, so a lookup needs the country as well.
   */
  name: string
  region: string
  country: string
  /**
   * Lower case, as in the key: 'gb', not 'GB'.
   */
  countryCode: string
  /**
   * Degrees with at most one decimal, which is a grid of about 11 km; south of the equator is
   * negative, as in Buenos Aires with -34.6.
   */
  latitude: number
  /**
   * West of Greenwich is negative: London has -0.1 and Roma 12.5.
   */
  longitude: number
}

// Name, region, latitude, longitude.
const byCountry: Record<string, string> = {
  'it Italy': `Roma,Lazio,41.9,12.5;Milano,Lombardia,45.5,9.2;Napoli,Campania,40.9,14.3;Torino,Piemonte,45.1,7.7;Palermo,Sicilia,38.1,13.4;Genova,Liguria,44.4,8.9;Bologna,Emilia-Romagna,44.5,11.3;Firenze,Toscana,43.8,11.3;Bari,Puglia,41.1,16.9;Catania,Sicilia,37.5,15.1;Venezia,Veneto,45.4,12.3;Verona,Veneto,45.4,11;Messina,Sicilia,38.2,15.6;Padova,Veneto,45.4,11.9;Trieste,Friuli-Venezia Giulia,45.6,13.8;Brescia,Lombardia,45.5,10.2;Parma,Emilia-Romagna,44.8,10.3;Prato,Toscana,43.9,11.1;Modena,Emilia-Romagna,44.6,10.9;Reggio Calabria,Calabria,38.1,15.7;Perugia,Umbria,43.1,12.4;Ravenna,Emilia-Romagna,44.4,12.2;Livorno,Toscana,43.5,10.3;Rimini,Emilia-Romagna,44.1,12.6;Cagliari,Sardegna,39.2,9.1;Ferrara,Emilia-Romagna,44.8,11.6;Salerno,Campania,40.7,14.8;Monza,Lombardia,45.6,9.3;Bergamo,Lombardia,45.7,9.7;Trento,Trentino-Alto Adige,46.1,11.1;Pisa,Toscana,43.7,10.4;Lecce,Puglia,40.4,18.2;Siena,Toscana,43.3,11.3;Aosta,Valle d'Aosta,45.7,7.3;Lucca,Toscana,43.8,10.5`,
  'es Spain': `Madrid,Comunidad de Madrid,40.4,-3.7;Barcelona,Cataluña,41.4,2.2;Valencia,Comunidad Valenciana,39.5,-0.4;Sevilla,Andalucía,37.4,-6;Zaragoza,Aragón,41.6,-0.9;Málaga,Andalucía,36.7,-4.4;Murcia,Región de Murcia,38,-1.1;Palma,Islas Baleares,39.6,2.7;Bilbao,País Vasco,43.3,-2.9;Alicante,Comunidad Valenciana,38.3,-0.5;Córdoba,Andalucía,37.9,-4.8;Valladolid,Castilla y León,41.7,-4.7;Vigo,Galicia,42.2,-8.7;Gijón,Asturias,43.5,-5.7;Granada,Andalucía,37.2,-3.6;A Coruña,Galicia,43.4,-8.4;Salamanca,Castilla y León,41,-5.7;Santander,Cantabria,43.5,-3.8`,
  'gb United Kingdom': `London,England,51.5,-0.1;Birmingham,England,52.5,-1.9;Manchester,England,53.5,-2.2;Glasgow,Scotland,55.9,-4.3;Liverpool,England,53.4,-3;Leeds,England,53.8,-1.5;Edinburgh,Scotland,55.9,-3.2;Bristol,England,51.5,-2.6;Cardiff,Wales,51.5,-3.2;Belfast,Northern Ireland,54.6,-5.9;Brighton,England,50.8,-0.1;York,England,54,-1.1`,
  'ie Ireland': `Dublin,Leinster,53.3,-6.3;Cork,Munster,51.9,-8.5;Galway,Connacht,53.3,-9.1`,
  'fr France': `Paris,Île-de-France,48.9,2.4;Marseille,Provence-Alpes-Côte d'Azur,43.3,5.4;Lyon,Auvergne-Rhône-Alpes,45.8,4.8;Toulouse,Occitanie,43.6,1.4;Nice,Provence-Alpes-Côte d'Azur,43.7,7.3;Nantes,Pays de la Loire,47.2,-1.6;Strasbourg,Grand Est,48.6,7.8;Bordeaux,Nouvelle-Aquitaine,44.8,-0.6;Lille,Hauts-de-France,50.6,3.1;Grenoble,Auvergne-Rhône-Alpes,45.2,5.7`,
  'de Germany': `Berlin,Berlin,52.5,13.4;Hamburg,Hamburg,53.6,10;München,Bayern,48.1,11.6;Köln,Nordrhein-Westfalen,50.9,7;Frankfurt am Main,Hessen,50.1,8.7;Stuttgart,Baden-Württemberg,48.8,9.2;Leipzig,Sachsen,51.3,12.4;Dresden,Sachsen,51.1,13.7;Bremen,Bremen,53.1,8.8;Nürnberg,Bayern,49.5,11.1`,
  'pt Portugal': `Lisboa,Lisboa,38.7,-9.1;Porto,Norte,41.1,-8.6;Coimbra,Centro,40.2,-8.4;Faro,Algarve,37,-7.9`,
  'nl Netherlands': `Amsterdam,Noord-Holland,52.4,4.9;Rotterdam,Zuid-Holland,51.9,4.5;Utrecht,Utrecht,52.1,5.1`,
  'at Austria': `Wien,Wien,48.2,16.4;Graz,Steiermark,47.1,15.4;Salzburg,Salzburg,47.8,13;Innsbruck,Tirol,47.3,11.4`,
  'ch Switzerland': `Zürich,Zürich,47.4,8.5;Genève,Genève,46.2,6.1;Lugano,Ticino,46,9;Bern,Bern,46.9,7.4`,
  'us United States': `New York,New York,40.7,-74;Los Angeles,California,34.1,-118.2;Chicago,Illinois,41.9,-87.6;San Francisco,California,37.8,-122.4;Seattle,Washington,47.6,-122.3;Boston,Massachusetts,42.4,-71.1;Miami,Florida,25.8,-80.2;Austin,Texas,30.3,-97.7;Denver,Colorado,39.7,-105;Portland,Oregon,45.5,-122.7`,
  'ar Argentina': `Buenos Aires,Buenos Aires,-34.6,-58.4;Córdoba,Córdoba,-31.4,-64.2;Rosario,Santa Fe,-32.9,-60.7`,
  'mx Mexico': `Ciudad de México,Ciudad de México,19.4,-99.1;Guadalajara,Jalisco,20.7,-103.3;Monterrey,Nuevo León,25.7,-100.3`,
}

export const cities: City[] = Object.entries(byCountry).flatMap(([key, list]) => {
  // Only the first word is the code; the rest is joined again because a country can have several
  // words. 'gb United Kingdom' gives 'gb' and ['United', 'Kingdom'], and then 'United Kingdom'.
  const [countryCode = '', ...country] = key.split(' ')
  return list.split(';').map((line) => {
    // Fields are found by position alone, so a name or region must not contain a comma or a
    // semicolon. Spaces, hyphens and apostrophes are fine. A missing coordinate would become NaN
    // below, without an error.
    const [name = '', region = '', latitude, longitude] = line.split(',')
    return {
      name,
      region,
      country: country.join(' '),
      countryCode,
      latitude: Number(latitude),
      longitude: Number(longitude),
    }
  })
})
