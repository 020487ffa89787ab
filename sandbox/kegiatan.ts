/*
 * Registers the endpoints for events: lists, form, gallery, report, maps, emergency contacts and
 * attendance. An event row and the post about it are two records: `postAbout` goes from the row to
 * the post, and `eventOf` goes from a feed key to the post, the row and the attendance. Handlers
 * that change an event check `organises` and then alter the row in place, while those for
 * attendance forms check `runs` on the post instead. Rows and posts are reached through `world`,
 * but the photo times and the contact counter live in the closure of `kegiatanEndpoints`.
 */
import { allOf, type BackEnd, Envelope, found, pageOf, Refusal } from './core'
import {
  aboutEvent,
  begunBy,
  bidangRef,
  type Ikutan,
  type Isian,
  ikutanOf,
  type Kegiatan,
  kegiatan,
  levels,
  organises,
  postAbout,
  runs,
  tingkatanRef,
} from './data/kegiatan'
import { golongan } from './data/references'
import { dayText, personOf, postOf } from './shapes'
import type { Row } from './table'
import { peoplePage } from './users'
import type { Account, Level, Post, World } from './world'

const sections = golongan.filter(({ isMuda }) => isMuda)
const nameIn = (list: { id: number; name: string }[], wanted: number) => list.find(({ id }) => id === wanted)?.name
/**
 * Keeps the order of the reference list, not that of the event, and drops ids that are not among
 * the `isMuda` sections.
 */
const sectionsOf = ({ golongan_ids }: Isian) => sections.filter(({ id }) => golongan_ids.includes(id))
/**
 * Sorts the given array itself, so a caller must hand over a copy. The dates are compared as text,
 * which is the order of time as long as they are written year first.
 */
const newestFirst = (events: Row<Kegiatan>[]) =>
  events.sort((one, other) => other.tanggal_mulai.localeCompare(one.tanggal_mulai))

/** Says no with a status that the app takes for an answer, so that it shows the message. */
export const politeNo = (message: string) => new Envelope({ meta: { status: 'error', message } }, 202)

/** An event as its own page and the organiser's list read it. */
export function kegiatanOf(world: World, event: Row<Kegiatan>) {
  const { penyelenggara, laporan } = event
  const post = postAbout(world, event)
  // The names on the left must stay in the order of the levels in the array. A level without a
  // region leaves its id undefined in the answer.
  const [kwarran, kwarcab, kwarda] = (['kwarran', 'kwarcab', 'kwarda'] as const).map((level) =>
    world.regionAt(level, penyelenggara),
  )
  // In `laporan_kegiatan`, files from the realisation report win over the single `laporan`.
  // Because of `??`, even an empty list from that report hides `laporan`. The shown name is the
  // decoded last part of the path: `a/Laporan%20Akhir.pdf` gives `Laporan Akhir.pdf`.
  return {
    ...inList(event),
    deskripsi_kegiatan: event.deskripsi_kegiatan,
    latitude: event.latitude,
    longitude: event.longitude,
    golongan_peserta: sectionsOf(event).map(({ id, name }) => ({ id_golongan: id, name })),
    foto_kegiatan: event.foto_kegiatan,
    lampiran: event.lampiran,
    url_kegiatan: event.url_kegiatan,
    type_kegiatan: event.type_kegiatan,
    jumlah_peserta: event.total_peserta,
    total_peserta: event.total_peserta,
    count_peserta: event.jumlahPeserta,
    tanggal_mulai: event.tanggal_mulai,
    tanggal_selesai: event.tanggal_selesai,
    tanggal_mulai_daftar: event.tanggal_mulai_daftar,
    tanggal_selesai_daftar: event.tanggal_selesai_daftar,
    type_budget: event.type_budget,
    is_fee: event.is_fee,
    camp_fee: event.camp_fee,
    payment_type: event.payment_type,
    nomor_rekening_tujuan: event.nomor_rekening_tujuan,
    atas_nama_rekening: event.atas_nama_rekening,
    nama_bank: event.nama_bank,
    status: event.status,
    is_published: event.is_published,
    is_publish: event.is_published ? 1 : 0,
    laporan,
    laporan_kegiatan: (event.laporan_kegiatan ?? (laporan ? [laporan] : [])).map((file, index) => ({
      id: index + 1,
      nama: decodeURIComponent(file.split('/').at(-1) ?? ''),
      file,
    })),
    aktual_budget: event.aktual_budget,
    aktual_peserta: event.aktual_peserta ?? [],
    id_kwartir: penyelenggara.sekolahId,
    sekolah_id: penyelenggara.sekolahId,
    provinsi_id: kwarda?.id,
    kabupaten_id: kwarcab?.id,
    kecamatan_id: kwarran?.id,
    feed_key: post?.key ?? '',
    like_count: post?.likes.length ?? 0,
    share_count: post?.shareCount ?? 0,
    view_count: post?.views.length ?? 0,
    retweet_count: post ? world.repostsOf(post).length : 0,
  }
}
/**
 * The fields that the short list and the full record share. An id that the reference lists do not
 * know gives an undefined name.
 */
const inList = (event: Row<Kegiatan>) => ({
  id: event.id,
  nama: event.nama,
  tanggal_kegiatan: event.tanggal_mulai,
  lokasi: event.lokasi,
  bidang_kegiatan: nameIn(bidangRef, event.bidang_id),
  tingkatan_kegiatan: nameIn(tingkatanRef, event.tingkatan_id),
})

/** Activities and events: the lists, the form, the gallery and the report. */
export function kegiatanEndpoints(back: BackEnd) {
  const { world } = back
  // Copies the table at each call, so that sorting leaves the order of the table alone.
  const rows = () => newestFirst([...kegiatan(world).rows])
  const isOf = ({ member }: Account, { anggota }: Kegiatan) => !!member && anggota.has(member)
  // A missing or blank search becomes the empty text, which every name includes, so it filters
  // nothing.
  const isNamed = ({ nama }: Kegiatan, { search = '' }: Record<string, string>) =>
    nama.toLowerCase().includes(search.trim().toLowerCase())

  const stored = (value: unknown) => back.keepData(`${value}`)

  back.on('GET', 'giat/list-kegiatan', ({ me, query }) => {
    // The level is compared by name without regard to case, not by id. An event whose level is
    // unknown drops out as soon as this filter is set.
    const level = query.tingkatan?.toLowerCase()
    const wanted = rows().filter(
      (event) =>
        event.is_published &&
        isNamed(event, query) &&
        (!level || nameIn(tingkatanRef, event.tingkatan_id)?.toLowerCase() === level) &&
        (query.is_kegiatan_saya !== '1' || isOf(me, event)),
    )
    // The page is cut before the mapping, so records are built for its rows alone. `is_peserta`
    // depends on who asks.
    return pageOf(wanted, query).map((event) => ({
      ...inList(event),
      golongan: sectionsOf(event).map(({ id, name }) => ({ id, name })),
      foto_kegiatan: event.foto_kegiatan[0],
      is_peserta: isOf(me, event),
    }))
  })
  // There is no test of `is_published` here, so organisers also find their unpublished events.
  back.on('GET', 'giat/kelola-kegiatan', ({ me, query }) =>
    pageOf(
      rows().filter((event) => organises(me, event) && isNamed(event, query)),
      query,
    ).map((event) => kegiatanOf(world, event)),
  )
  back.on('GET', 'giat/kegiatan/:id', ({ me, params }) => {
    const event = kegiatan(world).find(params.id)
    if (!event.is_published && !organises(me, event)) throw new Refusal(403, 'Anda tidak memiliki akses')
    return kegiatanOf(world, event)
  })

  // Returns the row itself, not a copy, so what callers assign to it changes the event. It throws
  // before they can do so if the user does not organise the event.
  const organised = (me: Account, id: unknown) => {
    const event = kegiatan(world).find(id)
    if (!organises(me, event)) throw new Refusal(403, 'Anda tidak memiliki akses')
    return event
  }
  const fromForm = (body: Record<string, unknown>) => {
    // Tested before any file is stored, so a form refused here leaves none behind.
    if (!body.nama || !allOf(body.foto_kegiatan).length) throw new Refusal(422, 'Data kegiatan belum lengkap')
    const photos = allOf(body.foto_kegiatan).map(stored)
    // The keys after the spread replace those of the body, so the trimmed name and the stored
    // files win over what was sent.
    return {
      ...(body as Isian),
      nama: `${body.nama}`.trim(),
      foto_kegiatan: photos,
      lampiran: allOf(body.lampiran).map(stored),
    }
  }
  back.on('POST', 'giat/create-kegiatan', ({ me, body }) => {
    const penyelenggara = me.member?.body
    // An administrator needs a membership, too, since the member's body becomes the organiser.
    if (!penyelenggara || !(me.member?.isPengurus || me.isAdmin)) throw new Refusal(403, 'Anda tidak memiliki akses')
    // The form is spread last, so its values win over the starting ones from `begunBy`.
    postAbout(world, kegiatan(world).add({ ...begunBy(penyelenggara), ...fromForm(body) }))
    return new Envelope({ meta: { status: 'success', message: 'Berhasil' } }, 201)
  })
  /** Those who take part hear of a change. What is gone is told as it was. */
  const tell = (event: Kegiatan, kind: 'UPDATED' | 'DELETED', post: Post, me: Account) => {
    // Taken at once, because the delete handler removes the post right after this call.
    const was = postOf(world, post)
    // For an update, each call builds the post as it is then, and gives undefined once it is
    // deleted. For a deletion, it keeps giving the copy from before.
    const model = () => (kind === 'DELETED' ? was : post.isDeleted ? undefined : postOf(world, post))
    for (const account of attending(event).filter((account) => account !== me))
      world.notify(account, `NOTIFICATION_KEGIATAN_${kind}`, { key: post.key, model, from: [me] })
  }
  back.on('PUT', 'giat/update-kegiatan/:id', ({ me, params, body }) => {
    // Arguments are evaluated from left to right: the right to edit is settled before `fromForm`
    // stores files, and an incomplete form throws before the row changes.
    const event = Object.assign(organised(me, params.id), fromForm(body))
    const post = postAbout(world, event)
    // Without a post the row is still changed, but nobody is notified.
    if (!post) return
    const { deskripsi_kegiatan: description, foto_kegiatan: images } = event
    // The post holds its own description and images, so they must follow the row. Merging `detail`
    // keeps the keys that `aboutEvent` does not give.
    Object.assign(post, { description, images, detail: { ...post.detail, ...aboutEvent(event) } })
    tell(event, 'UPDATED', post, me)
  })
  back.on('POST', 'giat/realisasi-kegiatan/:id', ({ me, params, body }) => {
    const { aktual_budget, aktual_peserta, laporan_kegiatan } = body
    const files = allOf(laporan_kegiatan).map(stored)
    Object.assign(organised(me, params.id), { aktual_budget, aktual_peserta, laporan_kegiatan: files })
  })
  back.on('DELETE', 'giat/delete-kegiatan/:id', ({ me, params }) => {
    const event = organised(me, params.id)
    const post = postAbout(world, event)
    if (post) {
      tell(event, 'DELETED', post, me)
      world.remove(post)
    }
    kegiatan(world).remove(event.id)
  })

  back.on('GET', 'giat/galeri-kegiatan/:id', ({ params }) =>
    kegiatan(world)
      .find(params.id)
      .galeri.map((image, index) => ({ id: index + 1, image })),
  )
  // When each photo was first added to a gallery, in milliseconds. It sits outside the handler
  // because a later upload has to compare with it.
  const storedAt = new Map<string, number>()
  back.on('POST', 'giat/upload-galeri-kegiatan', ({ me, body, begunAt }) => {
    const event = kegiatan(world).find(body.kegiatan_id)
    // Returned instead of thrown, since this answer has status 202. The `return` is what stops the
    // upload.
    if (!organises(me, event)) return politeNo('Anda tidak memiliki akses')
    // The sent list replaces the gallery, so a photo left out goes, unless it was added after this
    // request began. With A added at 1000 and B at 2000, a request begun at 1500 that sends A and
    // C ends as A, C, B. A photo without a time gives NaN, which is never greater, so leaving it
    // out removes it.
    const sent = allOf(body.photo_galeries).map(stored)
    // Whoever began to send the gallery before does not know them.
    const later = event.galeri.filter((photo) => !sent.includes(photo) && Number(storedAt.get(photo)) > begunAt)
    // Must run before the gallery is replaced, since it looks for photos that the old list lacks.
    // A photo sent again keeps its first time.
    for (const photo of sent) if (!event.galeri.includes(photo)) storedAt.set(photo, Date.now())
    event.galeri = [...sent, ...later]
  })
  back.on('POST', 'giat/upload-laporan', ({ me, body }) => {
    const event = kegiatan(world).find(body.kegiatan_id)
    if (!organises(me, event)) return politeNo('Anda tidak memiliki akses')
    event.laporan = stored(body.file_laporan)
  })

  back.on('GET', 'giat/peta-kegiatan/:id', ({ params }) => kegiatan(world).find(params.id).peta)
  back.on('POST', 'giat/upload-peta', ({ me, body }) => {
    // `peta` is the array of the event itself, so the push changes the event. Numbering by length
    // works because maps are only added here, never removed.
    const { peta } = organised(me, body.kegiatan_id)
    peta.push({ id: peta.length + 1, nama: body.nama, file: stored(body.file) })
  })

  back.on('GET', 'giat/kelola-nomor-darurat/:eventId', ({ params, query }) =>
    pageOf(kegiatan(world).find(params.eventId).bantuan, query),
  )
  // One counter for all events, because the update and delete routes name a contact by its id
  // alone. The first contact made here gets 101.
  let lastContact = 100
  back.on('POST', 'giat/created-nomor-darurat', ({ me, body: { kegiatan_id, nama, nomor, deskripsi } }) => {
    organised(me, kegiatan_id).bantuan.unshift({ id: ++lastContact, nama, nomor, deskripsi })
  })
  // Searches only events that the user organises, so a contact of another's event counts as not
  // found instead of being refused with 403.
  const contactOf = (me: Account, id: unknown) => {
    const isIt = (contact: Kegiatan['bantuan'][0]) => contact.id === Number(id)
    const event = found(rows().find((event) => organises(me, event) && event.bantuan.some(isIt)))
    return { event, contact: found(event.bantuan.find(isIt)) }
  }
  back.on('PUT', 'giat/update-nomor-darurat/:id', ({ me, params, body: { nama, nomor, deskripsi } }) => {
    Object.assign(contactOf(me, params.id).contact, { nama, nomor, deskripsi })
  })
  back.on('DELETE', 'giat/delete-nomor-darurat/:id', ({ me, params }) => {
    const { event, contact } = contactOf(me, params.id)
    // `contact` comes from this same array, so `indexOf` finds it. A copy would give -1, and
    // `splice` would then take the last contact.
    event.bantuan.splice(event.bantuan.indexOf(contact), 1)
  })

  back.on('GET', 'kegiatan-revamp/list-bidang-kegiatan', () =>
    bidangRef.map(({ id, name }) => ({ id_bidang: id, nama: name })),
  )
  back.on('GET', 'kegiatan-revamp/list-peserta-kegiatan', () =>
    sections.map(({ id, name }) => ({ id_golongan: id, nama: name })),
  )
  back.on('GET', 'kegiatan-revamp/list-tingkatan-kegiatan', () =>
    tingkatanRef.map(({ id, name }) => ({ id_id_tingkatan: id, nama: name })),
  )

  // The bodies to which the user belongs, for filters and forms.
  back.on('GET', 'forum/get_tingkatan_wilayah', ({ me: { member } }) =>
    tingkatanRef.flatMap(({ id, name }, index) => {
      // Pairs the two lists by position, so `levels` and `tingkatanRef` must keep the same order.
      const body = member && world.regionAt(levels[index] as Level, member.body)
      // Leaves out levels that have no region around the member's body. A user without a
      // membership gets an empty list.
      return body && world.isWithin(member.body, body)
        ? [{ id, name: body.name, tingkatan: name, tingkatan_id: body.sekolahId, tingkatan_name: body.name }]
        : []
    }),
  )

  // What a headquarters or unit shows of its activities.
  const during: Record<string, (event: Kegiatan, today: string) => boolean> = {
    '': () => true,
    'berlangsung/': ({ tanggal_mulai, tanggal_selesai }, today) => tanggal_mulai <= today && today <= tanggal_selesai,
    'riwayat/': ({ tanggal_selesai }, today) => tanggal_selesai < today,
  }
  for (const [path, isThen] of Object.entries(during)) {
    back.on('GET', `tingkatan/kegiatan/${path}id/:id`, ({ params }) => {
      const body = world.regionOf(params.id)
      // Compares the organiser itself, so events of bodies beneath this one are not included.
      const own = rows().filter((event) => event.is_published && event.penyelenggara === body)
      return own.filter((event) => isThen(event, dayText(Date.now()))).map((event) => kegiatanOf(world, event))
    })
  }

  // The post of an activity, and who takes part.
  const eventOf = (feedKey: unknown) => {
    const post = found(world.postOf(feedKey))
    // May stay undefined when no row matches the post's detail. The attendance comes from the
    // post, so it is there all the same.
    const event = kegiatan(world).rows.find(({ id }) => id === post.detail?.kegiatanId)
    return { post, event, ikutan: ikutanOf(world, post) }
  }
  // Takes anything with an `anggota` set, an event as well as an `Ikutan`. Members without an
  // account drop out.
  const attending = ({ anggota }: Ikutan) => [...anggota].flatMap(({ id }) => world.accountOfMember(id) ?? [])
  back.on('GET', 'tweet/kegiatan/:feedKey', ({ params }) => {
    const { post, event, ikutan } = eventOf(params.feedKey)
    return {
      ...postOf(world, post),
      Kegitan: { name: event && nameIn(bidangRef, event.bidang_id) },
      attendList: attending(ikutan).map(({ uid }) => uid),
      panitia: [post.author.member?.id],
      formulir: ikutan.formulir,
      peserta: `${event?.total_peserta ?? 0}`,
      perlengkapan: 'Pakaian lapangan, bekal dan obat pribadi',
      sarana_prasarana: 'Lapangan, tenda dan dapur umum',
      anggaran: 'Swadaya peserta',
      output: 'Setiap regu menyelesaikan seluruh pos',
      outcomes: 'Peserta mandiri di alam terbuka',
      benefit: 'Persahabatan antarunit',
      impact: 'Latihan rutin lebih ramai',
      evaluasi: 'Dilakukan pada akhir kegiatan',
    }
  })
  back.on('GET', 'kegiatan/getFormulir', ({ me, query }) => {
    const { post, ikutan } = eventOf(query.feedKey)
    if (!runs(world, me, post)) throw new Refusal(403, 'Anda tidak memiliki akses')
    // Answers are kept by account uid. Whoever joined without any gets 'tidak ada' for each
    // current question, while stored answers are given as they are, even if the questions have
    // changed since.
    return attending(ikutan).map((account) => ({
      ...personOf(account),
      formulir:
        ikutan.jawaban.get(account.uid) ??
        Object.fromEntries(ikutan.formulir.map((pertanyaan) => [pertanyaan, 'tidak ada'])),
    }))
  })
  // Whoever runs an activity answers for others, too.
  back.on('POST', 'kegiatan/ikuti', ({ me, body }) => {
    const told = eventOf(body.feedKey)
    const account = body.userId ? world.accountOf(`${body.userId}`) : me
    // For oneself a membership is enough; for somebody else the user must also run the activity. A
    // `userId` without an account is refused here as well.
    if (!account?.member || (account !== me && !runs(world, me, told.post)))
      throw new Refusal(403, 'Anda tidak memiliki akses')
    // `anggota` is a set, so joining twice counts once.
    told.ikutan.anggota[body.ikut ? 'add' : 'delete'](account.member)
    // Leaving does not erase the answers. They stay out of sight, because `getFormulir` starts
    // from those attending, and joining again replaces them.
    if (body.ikut) told.ikutan.jawaban.set(account.uid, body.formulir as Record<string, string>)
  })
  back.on('POST', 'kegiatan/formulir', ({ me, body }) => {
    const told = eventOf(body.feedKey)
    if (!runs(world, me, told.post)) throw new Refusal(403, 'Anda tidak memiliki akses')
    told.ikutan.formulir = allOf(body.formulir).map(String)
  })
  back.on('GET', 'kegiatan/listhadir/:id', ({ params, query }) => {
    // The id may be that of an event or the feed key of a post. Event ids are tried first, as
    // text, because the parameter is text.
    const event = kegiatan(world).rows.find(({ id }) => `${id}` === params.id) ?? eventOf(params.id).ikutan
    return peoplePage(attending(event), query)
  })
}
