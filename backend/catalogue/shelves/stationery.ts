/**
 * Holds the stationery as rows of name, picture with colour, price and description. "Mochila
 * escolar" is the sample `endsIn3Days`, with 20 per cent off for three days. The toys have a
 * "Mochila escolar de robot", so a search for the start of the name finds both; the slug
 * 'mochila-escolar' fits only this one in full. The shop that sells this shelf, 'store-10', has no
 * pickup place.
 */
export const stationery = `
Cuaderno universitario, 100 hojas | notebook #3d8bd4 | 2.40 | A cuadros, con espiral que no se engancha.
Cuaderno de dibujo | notebook #3b3546 | 6.80 | Papel grueso para lápiz y acuarela.
Agenda de este año | notebook #d8435a | 9.90 | Una página por día y bolsillo al final.
Libreta de bolsillo | notebook #f2b134 | 2.10 | Con elástico.
Lápices de colores, 24 unidades | pencils #4fa7a0 | 5.90 | Mina blanda que no se rompe.
Lápices HB, 12 unidades | pencils #f2c35a | 1.80 | Con borrador.
Marcadores lavables, 12 unidades | pencils #e0654e | 4.60 | Salen de la ropa y de la pared.
Portalápices de escritorio | pencils #8d93a3 | 5.20 | Metálico, con tres espacios.
Tijera escolar | scissors #5fa35a | 1.20 | Punta redonda.
Tijera de oficina | scissors #4b4658 | 3.40 | Corta veinte hojas juntas.
Goma en barra, 3 unidades | paste #f2b134 | 2.20 | No mancha ni arruga.
Calculadora básica | calculator #f08a4b | 5.60 | Solar y con pila de respaldo.
Mochila escolar | backpack #d8435a | 26.90 | Espalda acolchada y tres compartimentos.
Mochila para laptop | backpack #3f4f6f | 34.90 | Hasta quince pulgadas. Con puerto USB.
Cinta de regalo, 10 metros | tape #e0516a | 1.90 | Para lazos que quedan parados.
Papel bond A4, 500 hojas | carton #8fb8d8 | 4.50 | Para impresora y copiadora.
Pintura acrílica, 6 colores | paint #7c6fd0 | 7.40 | Para madera, tela y lienzo.
Set escolar completo | gift #f2a93b | 18.60 | La lista de útiles básica, lista para llevar.
`;
