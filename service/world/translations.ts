import { localized } from './texts.ts'

/** The demo campaigns' titles and descriptions in Italian and Spanish. */
const translations: Record<string, [it: string, es: string]> = {
  'Golden Hour, No Filter': ['Ora d’oro, senza filtri', 'Hora dorada, sin filtros'],
  'The hour after sunrise does all the work. Go out early and bring back the light as it was.': [
    'L’ora dopo l’alba fa tutto il lavoro. Esci presto e riportaci la luce così com’era.',
    'La hora después del amanecer hace todo el trabajo. Sal temprano y tráenos la luz tal como era.',
  ],
  'Your Morning Table': ['La tua colazione', 'Tu desayuno'],
  'Coffee first, or pancakes first? Show us what stands on your table in the morning.': [
    'Prima il caffè o prima i pancake? Mostraci cosa c’è sulla tua tavola al mattino.',
    '¿Primero el café o las tortitas? Enséñanos qué hay en tu mesa por la mañana.',
  ],
  'Autumn Underfoot': ['L’autunno sotto i piedi', 'El otoño bajo los pies'],
  'Look down. The best colours of the year are on the ground.': [
    'Guarda giù. I colori più belli dell’anno sono per terra.',
    'Mira al suelo. Los mejores colores del año están ahí.',
  ],
  'Still Water': ['Acqua ferma', 'Aguas tranquilas'],
  'Lakes, puddles, a glass on the table: nothing moves. The votes are open.': [
    'Laghi, pozzanghere, un bicchiere sul tavolo: non si muove niente. Le votazioni sono aperte.',
    'Lagos, charcos, un vaso en la mesa: nada se mueve. La votación está abierta.',
  ],
  'Lines & Shadows': ['Linee e ombre', 'Líneas y sombras'],
  'Two photos, one choice. Vote for the strongest lines, pair by pair.': [
    'Due foto, una scelta. Vota le linee più forti, una coppia dopo l’altra.',
    'Dos fotos, una elección. Vota las líneas con más fuerza, pareja a pareja.',
  ],
  'Somebody Is Waiting': ['Qualcuno ti aspetta', 'Alguien te espera'],
  'Somebody is waiting for you to come home. Take their picture before you open the door.': [
    'C’è chi ti aspetta a casa. Fagli una foto prima di aprire la porta.',
    'Alguien espera a que vuelvas a casa. Hazle una foto antes de abrir la puerta.',
  ],
  'Above the Treeline': ['Oltre gli ultimi alberi', 'Más allá de los árboles'],
  'Where the path turns to stone.': ['Dove il sentiero diventa pietra.', 'Donde el camino se vuelve piedra.'],
  'The Colour Red': ['Il colore rosso', 'El color rojo'],
  'One colour fills the frame. Everything else is a guest.': [
    'Un colore riempie la foto. Tutto il resto è ospite.',
    'Un color llena la foto. Todo lo demás está de visita.',
  ],
  'Tiny Wings': ['Ali minuscole', 'Alas diminutas'],
  'Hold your breath, get close, and wait. Opens soon.': [
    'Trattieni il respiro, avvicinati e aspetta. Si parte presto.',
    'Aguanta la respiración, acércate y espera. Empieza pronto.',
  ],
  'Salt in the Air': ['Aria di mare', 'Aire de mar'],
  'Wind in your hair, sand in your shoes: show us your piece of the coast.': [
    'Vento tra i capelli, sabbia nelle scarpe: mostraci il tuo pezzo di costa.',
    'Viento en el pelo, arena en los zapatos: enséñanos tu trozo de costa.',
  ],
  'Black & White Sundays': ['Domeniche in bianco e nero', 'Domingos en blanco y negro'],
  'No colours on Sundays. Light, dark and whatever lies between.': [
    'Niente colori la domenica. Luce, buio e quello che c’è in mezzo.',
    'Los domingos, sin colores. Luz, sombra y lo que haya en medio.',
  ],
  'Make a Wish': ['Esprimi un desiderio', 'Pide un deseo'],
  'One breath and they are gone.': ['Un soffio e non ci sono più.', 'Un soplo y ya no están.'],
  'Small Forests': ['Piccole foreste', 'Bosques pequeños'],
  'Moss, lichen, the crack in the wall: forests for those who kneel down.': [
    'Muschio, licheni, la crepa nel muro: foreste per chi si inginocchia.',
    'Musgo, líquenes, la grieta del muro: bosques para quien se arrodilla.',
  ],
  'Find the Bird': ['Trova l’uccello', 'Encuentra el pájaro'],
  'It is there. Look again.': ['È lì. Guarda meglio.', 'Está ahí. Mira otra vez.'],
  'Beat of the Street': ['Il ritmo della strada', 'El ritmo de la calle'],
  'Thirty seconds of rhythm. Bins, buckets and bus shelters count.': [
    'Trenta secondi di ritmo. Valgono anche bidoni, secchi e pensiline.',
    'Treinta segundos de ritmo. También valen cubos, bidones y marquesinas.',
  ],
  'Paint Your Week': ['Dipingi la tua settimana', 'Pinta tu semana'],
  'A brush, a colour, a day. We are sorting what has arrived and will be back shortly.': [
    'Un pennello, un colore, un giorno. Stiamo mettendo in ordine quello che è arrivato: torniamo presto.',
    'Un pincel, un color, un día. Estamos ordenando lo que ha llegado: volvemos enseguida.',
  ],
  'What Time Is It There?': ['Che ore sono da te?', '¿Qué hora es ahí?'],
  'Three quick questions about your day. It takes less than two minutes.': [
    'Tre domande veloci sulla tua giornata. Bastano due minuti.',
    'Tres preguntas rápidas sobre tu día. Menos de dos minutos.',
  ],
  'Kite Weather': ['Tempo da aquiloni', 'Tiempo de cometas'],
  'Wait for the wind, then look up.': ['Aspetta il vento, poi guarda su.', 'Espera al viento y mira arriba.'],
  'Fog Club': ['Il club della nebbia', 'El club de la niebla'],
  'You found us. Bring the thickest fog you can get.': [
    'Ci hai trovati. Porta la nebbia più fitta che c’è.',
    'Nos has encontrado. Trae la niebla más espesa que haya.',
  ],
  'Night Shift': ['Turno di notte', 'Turno de noche'],
  'For everybody who is awake when the lamps are on.': [
    'Per chi non dorme quando si accendono i lampioni.',
    'Para quien sigue despierto cuando se encienden las farolas.',
  ],
  'Postcards from the Valley': ['Cartoline dalla valle', 'Postales del valle'],
  'One view, one sentence. Write it as if you would post it.': [
    'Un panorama, una frase. Scrivila come se dovessi spedirla.',
    'Una vista, una frase. Escríbela como si fueras a enviarla.',
  ],
  'Follow the Stream': ['Segui la corrente', 'Sigue la corriente'],
  'Your post, your reach: the photo that travels furthest wins.': [
    'Il tuo post, la tua rete: vince la foto che arriva più lontano.',
    'Tu publicación, tu alcance: gana la foto que llega más lejos.',
  ],
  'Bridges We Cross': ['I ponti che attraversiamo', 'Los puentes que cruzamos'],
  'Steel, stone or a plank over a ditch.': [
    'Acciaio, pietra o un’asse sopra un fosso.',
    'Acero, piedra o una tabla sobre una zanja.',
  ],
  'Paper Rockets': ['Razzi di carta', 'Cohetes de papel'],
  'Draw it, fold it, photograph it. Gravity is optional.': [
    'Disegnalo, piegalo, fotografalo. La gravità è facoltativa.',
    'Dibújalo, dóblalo, fotografíalo. La gravedad es opcional.',
  ],
  'Hard Edges': ['Spigoli vivi', 'Aristas vivas'],
  'Find the geometry in a landscape. The gallery is anonymous until the votes are counted.': [
    'Trova la geometria in un paesaggio. La galleria resta anonima finché non si contano i voti.',
    'Encuentra la geometría de un paisaje. La galería es anónima hasta que se cuenten los votos.',
  ],
  'Last Light on the Pier': ['Ultima luce sul molo', 'Última luz en el muelle'],
  'Stay ten minutes longer than everybody else.': [
    'Resta dieci minuti più degli altri.',
    'Quédate diez minutos más que los demás.',
  ],
  'Deep Green': ['Verde profondo', 'Verde profundo'],
  'Fifty shades of it, and all of them smell of rain.': [
    'Cinquanta sfumature, e tutte profumano di pioggia.',
    'Cincuenta tonos, y todos huelen a lluvia.',
  ],
  'Leaves Like Paint': ['Foglie come pittura', 'Hojas como pintura'],
  'Blur it, shake it, let it drip. The jury is having a look.': [
    'Sfocala, muovila, lasciala colare. La giuria sta guardando.',
    'Desenfoca, agita, deja que gotee. El jurado está mirando.',
  ],
  'Shapes at Midnight': ['Forme a mezzanotte', 'Formas a medianoche'],
  'Switch off the flash.': ['Spegni il flash.', 'Apaga el flash.'],
  'Small Plates': ['Piattini', 'Para picar'],
  'Nobody is hungry any more, and everybody takes one.': [
    'Nessuno ha più fame, e tutti ne prendono uno.',
    'Nadie tiene ya hambre, y todo el mundo coge uno.',
  ],
  'Duel at Dawn': ['Duello all’alba', 'Duelo al amanecer'],
  'Photo against photo, before breakfast.': [
    'Foto contro foto, prima di colazione.',
    'Foto contra foto, antes del desayuno.',
  ],

  'No prize, no rush: the best ones simply go on top.': [
    'Niente premi, niente fretta: le migliori finiscono in alto.',
    'Sin premios y sin prisas: las mejores suben a lo más alto.',
  ],
  'Life by the River': ['Vita lungo il fiume', 'La vida junto al río'],
  'Nobody on the Shore': ['Nessuno sulla riva', 'Nadie en la orilla'],
  'After the Rain': ['Dopo la pioggia', 'Después de la lluvia'],
  'Low Tide': ['Bassa marea', 'Marea baja'],
  'Every approved photo earns credits, and the brand may show it to the world.': [
    'Ogni foto approvata fa guadagnare crediti, e il brand può mostrarla a tutti.',
    'Cada foto aprobada da créditos, y la marca puede enseñarla a todo el mundo.',
  ],
  'A Glass With a View': ['Un bicchiere con vista', 'Una copa con vistas'],
  'A Taste of Red': ['Il gusto del rosso', 'El sabor del rojo'],
  'Pencils Before Breakfast': ['Matite prima di colazione', 'Lápices antes del desayuno'],
  'Colours of the Season': ['I colori della stagione', 'Los colores de la temporada'],
  'Send yours while the votes are already running. Who is behind a photo is told at the end.': [
    'Manda la tua mentre si vota già. Chi l’ha scattata si scopre alla fine.',
    'Envía la tuya mientras ya se vota. Al final se sabrá quién hizo cada foto.',
  ],
  'Wild Neighbours': ['Vicini selvatici', 'Vecinos salvajes'],
  'Something Very Small': ['Qualcosa di piccolissimo', 'Algo muy pequeño'],
  Wings: ['Ali', 'Alas'],
  'The Long Way Up': ['La salita più lunga', 'El camino largo hacia arriba'],
  'Winter Coats': ['Cappotti d’inverno', 'Abrigos de invierno'],
  'First the photos come in, and nobody sees them. Then everybody votes. Then the ranking tells who made them.': [
    'Prima arrivano le foto, e nessuno le vede. Poi votano tutti. Infine la classifica dice chi le ha fatte.',
    'Primero llegan las fotos y nadie las ve. Luego vota todo el mundo. Al final, la clasificación dice quién las hizo.',
  ],
  'Blue Hour': ['Ora blu', 'Hora azul'],
  'Before the Mist Lifts': ['Prima che si alzi la nebbia', 'Antes de que se levante la niebla'],
  'Everything Glows': ['Tutto risplende', 'Todo brilla'],
  'Light on Stone': ['Luce sulla pietra', 'Luz sobre piedra'],
  'Two photos, one choice, and the next pair is waiting.': [
    'Due foto, una scelta, e la prossima coppia già aspetta.',
    'Dos fotos, una elección, y la siguiente pareja ya espera.',
  ],
  'Left or Right?': ['Destra o sinistra?', '¿Izquierda o derecha?'],
  'Steel or Stone?': ['Acciaio o pietra?', '¿Acero o piedra?'],
  'Early or Late?': ['Presto o tardi?', '¿Temprano o tarde?'],
  'Day or Night?': ['Giorno o notte?', '¿Día o noche?'],
  'Up to thirty seconds, held upright.': [
    'Fino a trenta secondi, con il telefono in verticale.',
    'Hasta treinta segundos, con el móvil en vertical.',
  ],
  'Five Seconds of Wind': ['Cinque secondi di vento', 'Cinco segundos de viento'],
  'Water Never Stops': ['L’acqua non si ferma mai', 'El agua nunca para'],
  'Look Who’s Here': ['Guarda chi c’è', 'Mira quién está aquí'],
  'Flowers, Hardly Moving': ['Fiori, quasi immobili', 'Flores, casi quietas'],
  'Publish your video on TikTok, and show us that it is yours.': [
    'Pubblica il tuo video su TikTok e mostraci che è tuo.',
    'Publica tu vídeo en TikTok y demuéstranos que es tuyo.',
  ],
  'Drum Your Day': ['La tua giornata a tempo', 'Tu día a ritmo'],
  'One Cut, Three Colours': ['Un taglio, tre colori', 'Un corte, tres colores'],
  'Breakfast in Ten Seconds': ['Colazione in dieci secondi', 'Desayuno en diez segundos'],
  'Ready for Take-off': ['Si decolla', 'Listos para despegar'],
  'After the votes you publish your photo, and what your friends make of it counts, too.': [
    'Dopo le votazioni pubblichi la tua foto, e conta anche cosa ne pensano i tuoi amici.',
    'Tras la votación publicas tu foto, y también cuenta lo que opinen tus amigos.',
  ],
  'Postcard to Everyone': ['Una cartolina per tutti', 'Una postal para todos'],
  'Share the View': ['Condividi il panorama', 'Comparte la vista'],
  'A Thousand Lanterns': ['Mille lanterne', 'Mil farolillos'],
  'Pass It On': ['Passaparola', 'Pásalo'],
  'Three questions, two minutes, no photo.': [
    'Tre domande, due minuti, nessuna foto.',
    'Tres preguntas, dos minutos, ninguna foto.',
  ],
  'Which Light Is Yours?': ['Qual è la tua luce?', '¿Cuál es tu luz?'],
  'What Do You See First?': ['Cosa vedi per prima cosa?', '¿Qué ves primero?'],
  'Coffee, Tea or Nothing?': ['Caffè, tè o niente?', '¿Café, té o nada?'],

  'The Longest Shadow': ['L’ombra più lunga', 'La sombra más larga'],
  'Late afternoon, low sun, long legs.': [
    'Tardo pomeriggio, sole basso, gambe lunghe.',
    'Última hora de la tarde, sol bajo, piernas largas.',
  ],
  'Things That Float': ['Cose che galleggiano', 'Cosas que flotan'],
  'Leaves, ducks, paper boats.': ['Foglie, anatre, barchette di carta.', 'Hojas, patos, barquitos de papel.'],
}

/** A demo campaign's text in all languages. */
export function translated(text: string) {
  const others = translations[text]
  if (!others) throw new Error(`“${text}” has no translation`)
  return localized(text, ...others)
}
