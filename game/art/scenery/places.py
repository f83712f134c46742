"""
Writes the things that make a place of a tray: they stand in its lower corners, where no word lies on them.
Each drawing ends at the window's lower edge. Beside a full hand, 215 pixels of it are seen.

    cd game/art && /usr/bin/python3 -m scenery.places
"""
from random import Random

from shapes import BRASS, BRASS_LIGHT, PORCELAIN, polar, star, write

ROUND = 'stroke-linejoin="round" stroke-linecap="round"'
EMBER, FLAME = "#e2571e", "#f59a3a"
WOOD, CLOTH, LEAF, MOONLIGHT, NIGHT = "#2a1710", "#8f2f3f", "#2f7a56", "#bfe3d6", "#0d2128"
COVERS = ("#7a2f2a", "#2f5a4a", "#2f3f66", "#8a5a24", "#5a2f4a", "#3a2a20")


def place(name, width, *things, left=0, height=320):
    """The first thing stands behind all others. Clear edges are left out, as the game keeps every pixel."""
    write(f"table/places/{name}", (left, 0, width, height), "".join(things))


def lines(path, opacity, width=1.5, colour=BRASS):
    return f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-opacity="{opacity}" {ROUND}/>'


def flat(path, colour, opacity):
    return f'<path d="{path}" fill="{colour}" fill-opacity="{opacity}"/>'


def body(path, colour, opacity, line=.5, width=1.7):
    """A thing that stands there: a quiet fill, and its outline in brass."""
    return (f'<path d="{path}" fill="{colour}" fill-opacity="{opacity}" stroke="{BRASS}" stroke-width="{width}" '
            f'stroke-opacity="{line}" {ROUND}/>')


def disc(x, y, radius, colour, opacity):
    return f'<circle cx="{x}" cy="{y}" r="{radius}" fill="{colour}" fill-opacity="{opacity}"/>'


def glow(name, x, y, radius, opacity, colour=EMBER):
    return (f'<defs><radialGradient id="{name}"><stop offset="0" stop-color="{colour}" stop-opacity="{opacity}"/>'
            f'<stop offset=".45" stop-color="{colour}" stop-opacity="{opacity * .36:.3f}"/>'
            f'<stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient></defs>'
            f'<circle cx="{x}" cy="{y}" r="{radius}" fill="url(#{name})"/>')


def moved(x, y, turn, *things):
    return f'<g transform="translate({x} {y}) rotate({turn})">{"".join(things)}</g>'


def around(x, y, radius, degrees):
    """As `polar`, round any point."""
    dx, dy = map(float, polar(radius, degrees).split())
    return f"{x + dx:.1f} {y + dy:.1f}"


# Harbour --------------------------------------------------------------------------------------

def sea(shore, end):
    """Water at the window's edge. It fades towards the end, which is seen once few cards are left in the hand."""
    left, width = min(shore, end), abs(end - shore)

    def waves(length):
        return "q13-8 26 0t26 0" * (length // 52)

    rows = (lines(f"M{left + 17 * row} {288 + 10 * row}{waves(width - 34 * row)}", shade, 1.4) for row, shade in enumerate((.6, .5, .4)))
    return (f'<defs><linearGradient id="sea" gradientUnits="userSpaceOnUse" x1="{shore}" x2="{end}"><stop offset=".5" stop-color="#2b7480" '
            f'stop-opacity=".7"/><stop offset="1" stop-color="#2b7480" stop-opacity="0"/></linearGradient></defs>'
            f'<path d="M{left} 330V288{waves(width)}V330Z" fill="url(#sea)"/>{"".join(rows)}')


def sail(x, y, half, height):
    """It hangs from its yard, and the wind is in it."""
    foot, seam = half + 7, half // 3
    return moved(x, y, 0,
                 body(f"M{-half} 0Q{3 - half} {height // 2} {-foot} {height}Q0 {height - 15} {foot} {height}Q{half - 3} {height // 2} {half} 0Z",
                      "#6f8a86", .62, .5, 1.4),
                 lines(f"M{-seam} 0V{height - 8}M{seam} 0V{height - 8}", .26, 1.1), lines(f"M{-half - 5} 0H{half + 5}", .7, 2.6))


def ship():
    ropes = "M58 30L-16 246M58 30L132 246M132 76L240 206M58 30L132 76M132 76L170 246"
    place("ship", 246,
          lines(ropes, .22, 1.1),
          body("M129.6 250V72H134.4V250Z", WOOD, .9, .5, 1.3), sail(132, 102, 27, 44), sail(132, 152, 33, 62),
          body("M55 250V26H61V250Z", WOOD, .9, .5, 1.3), sail(58, 62, 34, 54), sail(58, 122, 42, 76),
          # The flag blows away from the words that may stand on its right.
          flat("M55 27q-12-7-24 0t-22-1v15q11 7 22 1t24 0Z", BRASS, .45),
          glow("lantern", 24, 221, 60, .55, FLAME), lines("M24 204V238", .6, 1.6),
          body("M18 212H30L32 232H16Z", BRASS_LIGHT, .8, .8, 1.3), body("M15 212L24 204L33 212Z", WOOD, .95, .7, 1.3),
          lines("M170 246L242 200", .6, 2.6),
          body("M-20 236H42L48 246H170L214 234C210 256 202 272 190 288H-20Z", NIGHT, .92, .6, 1.8),
          lines("M-20 257H205", .34, 1.3), *(disc(x, 270, 4.4, FLAME, .6) for x in range(24, 175, 30)),
          sea(-20, 240))


def lighthouse():
    beam = (f'<defs><linearGradient id="beam" gradientUnits="userSpaceOnUse" x1="224" x2="82"><stop offset="0" stop-color="{BRASS_LIGHT}" '
            f'stop-opacity=".34"/><stop offset="1" stop-color="{BRASS_LIGHT}" stop-opacity="0"/></linearGradient></defs>'
            '<path d="M224 124L0 86V170Z" fill="url(#beam)"/>')
    place("lighthouse", 240,
          beam, glow("lamp", 224, 126, 84, .55, BRASS_LIGHT),
          body("M198 262L208 150H240L250 262Z", NIGHT, .95, .6, 1.8),
          flat("M205.4 164H242.6L244.6 192H203.4ZM201.4 220H246.6L248.6 246H199.4Z", BRASS, .3),
          body("M200 142H248V150H200Z", WOOD, .9, .6, 1.5), flat("M212 114H236V142H212Z", BRASS_LIGHT, .8),
          lines("M212 114V142M236 114V142M224 114V142M204 142V132M244 142V132M202 132H246", .6, 1.4),
          body("M206 114L224 92L242 114Z", NIGHT, .95, .6, 1.6), star(224, 86, .42, BRASS, ' fill-opacity=".8"'),
          body("M136 288L150 277L168 273L182 261H264L280 274L300 278L314 288Z", "#0a1a20", .95, .5, 1.6),
          lines("M182 261L194 275L184 287M238 261L246 274L268 287", .24, 1.3), sea(346, 86), left=80)


# Winter garden --------------------------------------------------------------------------------

def leaf(x, y, length, turn, wide, shade=.6):
    """It grows from that point, upwards if it isn't turned."""
    blade = (f"M0 0C{-wide} {-length * .3:.0f} {-wide * .9:.0f} {-length * .7:.0f} {wide * .5:.0f} {-length}"
             f"C{wide * 1.1:.0f} {-length * .66:.0f} {wide * .9:.0f} {-length * .28:.0f} 0 0Z")
    rib = f"M0 0Q{-wide * .1:.0f} {-length * .5:.0f} {wide * .46:.0f} {-length * .96:.0f}"
    veins = "".join(f"M{wide * .02 * k:.1f} {-length * k / 7.4:.1f}l{side * wide * .5:.1f} {-length * .09:.1f}"
                    for k in range(1, 6) for side in (-1, 1))
    return moved(x, y, turn, body(blade, LEAF, shade, .5, 1.4), lines(rib + veins, .26, 1))


def orange_tree():
    dice, x, y, crown = Random(4), 96, 126, ""
    for radius, count in ((58, 21), (38, 14), (16, 6)):
        for i in range(count):
            angle = 360 * i / count + dice.uniform(-7, 7)
            crown += leaf(*around(x, y, radius, angle).split(), dice.choice((26, 30, 34)), round(angle + 90 + dice.uniform(-30, 30)), 9, .7)
    fruits = "".join(body(f"M{x + dx - 9.5} {y + dy}a9.5 9.5 0 0 1 19 0a9.5 9.5 0 0 1-19 0Z", FLAME, .75, .7, 1.3)
                     + disc(x + dx - 3, y + dy - 3, 2.2, BRASS_LIGHT, .6)
                     for dx, dy in ((-44, -14), (-16, -46), (26, -34), (50, 8), (-26, 28), (14, 2), (20, 46)))
    place("orange-tree", 192,
          body("M90 254C94 220 88 190 92 150H101C99 190 104 220 102 254Z", WOOD, .95, .5, 1.5),
          disc(x, y, 62, "#123f2f", .85), crown, fruits,
          body("M58 258H134L124 330H68Z", "#5a2f1c", .95, .55, 1.8), body("M52 246H140V262H52Z", "#6b3a23", .95, .6, 1.8),
          star(96, 292, .8, BRASS, ' fill-opacity=".6"'))


def glasshouse():
    """Snow lies on its bars, and the moon is seen through its panes."""
    frame = "M112 306V196A100 100 0 0 1 312 196V306Z"
    bars = "M162 306V196M212 306V196M262 306V196M112 196H312M112 250H312M176 196A36 36 0 0 1 248 196" + "".join(
        f"M{around(212, 196, 36, a)}L{around(212, 196, 100, a)}" for a in (225, 270, 315))
    snow = "".join(f"M{x} {y}v-3q9-5 21-3t21 1v5Z" for x in (116, 166, 216, 266) for y in (248, 302))
    flakes = ((150, 158, .3), (136, 222, .34), (186, 226, .26), (238, 222, .36), (190, 280, .32), (140, 276, .26), (290, 224, .28), (196, 128, .3))
    twig = "M104 320C96 270 118 246 106 206C102 170 120 128 162 104"
    on_twig = ((105, 296, -62), (107, 270, 58), (111, 244, -56), (108, 216, 50), (105, 191, -66), (110, 160, 44), (124, 132, -40), (144, 114, 70), (162, 104, 40))
    place("glasshouse", 256,
          glow("moonlight", 238, 134, 120, .4, MOONLIGHT), flat(frame, "#123f4a", .8),
          flat("M237 115A19 19 0 1 0 254 143A16 16 0 0 1 237 115Z", PORCELAIN, .85),
          *(star(x, y, size, PORCELAIN, ' fill-opacity=".6"') for x, y, size in flakes),
          lines(bars, 1, 5, "#0a211d"), lines(bars, .6, 1.3), lines(frame, 1, 9, "#0a211d"), lines(frame, .75, 2), flat(snow, PORCELAIN, .6),
          body("M104 306H320V316H104Z", WOOD, .95, .6, 1.6),
          lines(twig, .4, 2, "#7fb08a"), *(leaf(x, y, 30, turn, 8, .8) for x, y, turn in on_twig),
          leaf(282, 282, 84, -32, 13, .8), leaf(296, 282, 84, 22, 13, .8), leaf(288, 282, 104, -6, 15, .9),
          body("M262 284H314L307 330H269Z", "#5a2f1c", 1, .6, 1.7), body("M257 274H319V287H257Z", "#6b3a23", 1, .65, 1.7), left=64)


# Forge ----------------------------------------------------------------------------------------

def sparks(x, y, *flights):
    """They fly up from a point: so far across, so far up. The farther, the smaller and fainter."""
    return "".join(star(x + across, y - up, round(.62 - up / 300, 2), FLAME if i % 3 else BRASS_LIGHT, f' fill-opacity="{.95 - up / 190:.2f}"')
                   for i, (across, up) in enumerate(flights))


def anvil():
    outline = ("M28 150H152C176 150 198 153 216 161C198 171 174 176 154 179C140 182 133 190 133 202C133 214 145 220 160 224V238H46V224"
               "C61 220 73 214 73 202C73 190 66 183 52 180L28 172Z")
    grain = "M62 262C60 282 58 300 56 320M92 256C91 280 90 300 90 320M122 262C123 284 124 300 125 320M148 256C151 280 153 300 156 320"
    iron = (f'<defs><linearGradient id="iron" gradientUnits="userSpaceOnUse" x1="20" x2="130"><stop offset="0" stop-color="#2a2322"/>'
            f'<stop offset=".5" stop-color="{EMBER}"/><stop offset="1" stop-color="{BRASS_LIGHT}"/></linearGradient></defs>'
            f'<path d="M-10 138H162Q170 144 162 150H-10Z" fill="url(#iron)" stroke="{BRASS}" stroke-opacity=".6" stroke-width="1.4"/>')
    # Its face looks down, and the handle goes through the middle of its head.
    hammer = moved(128, 118, -14,
                   body("M-118-35C-90-40-60-36-12-36V-25C-60-25-90-21-118-26Z", "#6b4426", .95, .6, 1.5),
                   body("M-19 0V-14L-14-19V-42L-19-47V-61H19V-47L14-42V-19L19-14V0Z", "#4a4444", 1, .75, 1.8), lines("M-19-14H19M-19-47H19", .4, 1.3))
    place("anvil", 264,
          glow("heat", 132, 146, 130, .6),
          body("M40 238H166L176 320H30Z", "#2a1a10", .75, .42), lines(grain, .2, 1.3), lines("M37 262H169M35 274H171", .5),
          body(outline, "#171212", .85, .62, 1.9), lines("M34 157H150C168 157 184 159 198 162", .3, 1.3), iron, hammer,
          sparks(140, 138, (26, 12), (44, 30), (22, 40), (56, 20), (40, 62), (64, 50), (28, 84), (-44, 8), (-72, 12)))


def fire_log(x, y, length, turn):
    """Its sawn end is on the right."""
    return moved(x, y, turn,
                 body(f"M{-length / 2} -8H{length / 2}V8H{-length / 2}A5 8 0 0 1 {-length / 2} -8Z", "#3a2015", 1, .5, 1.4),
                 lines(f"M{-length / 2 + 8} -2H{length / 2 - 18}M{-length / 2 + 18} 3H{length / 2 - 10}", .8, 1.3, EMBER),
                 f'<ellipse cx="{length / 2}" rx="5" ry="8" fill="#8a5a2c" stroke="{BRASS}" stroke-opacity=".7" stroke-width="1.3"/>')


def hearth():
    inner, outer = "M142 306V212A72 72 0 0 1 286 212V306", "M116 306V212A98 98 0 0 1 312 212V306"
    stones = ("".join(f"M{around(214, 212, 72, a)}L{around(214, 212, 98, a)}" for a in range(180, 361, 20))
              + "".join(f"M{x} {y}h26" for y in range(236, 300, 24) for x in (116, 286)))
    fire = moved(214, 292, 0,
                 flat("M-50 0C-62-34-40-52-38-80C-26-70-22-58-22-46C-16-66-14-90 4-114C6-90 20-78 22-56C28-64 32-72 32-82C48-60 58-34 48 0Z", EMBER, .6),
                 flat("M-36 0C-44-24-27-38-27-56C-18-48-14-40-14-30C-9-48-7-62 4-78C6-60 17-52 18-36C22-42 24-46 25-52C37-36 42-20 35 0Z", FLAME, .65),
                 flat("M-20 0C-24-14-13-24-11-36C-5-30-4-24-4-18C0-28 2-36 5-44C7-33 15-26 20-14C22-8 20-4 18 0Z", BRASS_LIGHT, .75))
    place("hearth", 260,
          glow("fire", 214, 226, 154, .75), flat(outer, "#1c1413", .6), flat(inner, "#0f0807", .8),
          fire, fire_log(214, 290, 100, 10), fire_log(212, 292, 104, -9),
          lines(stones, .34, 1.4), lines(inner, .6, 1.8), lines(outer, .5, 1.7), body("M108 306H320V330H108Z", "#241a18", .95, .55, 1.7),
          sparks(214, 186, (-22, 6), (20, 20), (-8, 30)), left=60)


# Library --------------------------------------------------------------------------------------

def books(seed, left, right, floor, highest):
    dice, drawn, x = Random(seed), "", left
    while x < right - 12:
        wide, high = min(dice.choice((13, 16, 19, 23)), right - x), highest - dice.choice((0, 5, 10, 16, 22))
        top = floor - high
        drawn += (body(f"M{x} {floor}V{top}H{x + wide}V{floor}Z", dice.choice(COVERS), .62, .42, 1.2)
                  + lines(f"M{x + 2} {top + 9}H{x + wide - 2}M{x + 2} {floor - 10}H{x + wide - 2}", .42, 1.2))
        if wide > 15:
            drawn += star(x + wide / 2, top + high * .42, .3, BRASS, ' fill-opacity=".6"')
        x += wide
    return drawn


def shelves():
    place("shelves", 212,
          body("M-10 50H200V330H-10Z", "#160c08", .72, .5, 1.8),
          books(3, -6, 162, 128, 68), books(8, 26, 194, 216, 74), books(21, -6, 194, 304, 74),
          moved(183, 128, 14, body("M-16 0V-66H0V0Z", COVERS[1], .62, .42, 1.2), lines("M-14-57H-2M-14-10H-2", .42, 1.2)),
          *(body(f"M-10 {y}H200V{y + 9}H-10Z", WOOD, .95, .55, 1.4) for y in (128, 216, 304)),
          body("M-10 40H208V52H-10Z", WOOD, .95, .6, 1.6))


def lying_book(x, y, width, height, cover):
    return (body(f"M{x} {y}H{x + width}V{y + height}H{x}Z", COVERS[cover], .72, .5, 1.5)
            + lines(f"M{x + 12} {y}V{y + height}M{x + width - 12} {y}V{y + height}", .42, 1.3))


def globe():
    """All but the books is drawn round the globe's middle."""
    africa = "M-18-16L-2-20L16-15L23-7L29 3L37 3L29 15L22 25L21 35L12 47L5 46L2 34L-4 23L-4 12L-16 11L-25 2L-24-8Z"
    europe_and_asia = "M-21-22L-20-31L-11-34L-5-45L12-53L31-51L46-38L55-23L52-9L45-15L41-3L34-14L26-9L17-20L5-23L-4-29L-11-22Z"
    america = "M-60 3L-48 4L-41 13L-44 23L-51 33L-55 28Z"
    grid = "M-62 0H62M-54-30H54M-54 30H54M0-62V62" + "".join(f"M0-62A{width} 62 0 0 {side} 0 62" for width in (24, 46) for side in (0, 1))
    place("globe", 256,
          moved(214, 156, 0,
                glow("reading", 0, 10, 150, .34, FLAME), disc(0, 0, 62, "#16323a", .95), body(africa + europe_and_asia + america, BRASS, .36, .36, 2),
                moved(0, 0, -20, lines(grid, .3, 1.1), lines("M0-74V-62M0 62V74", .7, 3)),
                lines("M-62 0A62 62 0 0 1 62 0A62 62 0 0 1-62 0Z", .65, 1.9), lines("M-26-70A75 75 0 1 0 26 70", .6, 4),
                body("M-7 75H7C8 85 22 88 50 90V98H-50V90C-22 88-8 85-7 75Z", "#4a2a1a", 1, .7, 1.6)),
          lying_book(120, 296, 176, 24, 0), lying_book(136, 274, 150, 22, 4), lying_book(146, 254, 128, 20, 2), left=64)


# Theatre --------------------------------------------------------------------------------------

def curtain():
    """
    Falls along the whole edge, and is gathered beside the hand, where the cord lies at 0. The game draws its upper end, whose folds
    are straight, out to the top of the window.
    """
    top, foot = -230, 240

    def hanging(x):
        return f"{x} {top}V-206C{x} -110 {x * .88:.0f} -60 {10 + x * .5:.0f} -10"

    def spread(x):
        return f"{10 + x * .5:.0f} 8C{x * .9:.0f} 70 {x * 1.9:.0f} 160 {x * 2.3:.0f} {foot}"

    folds = "".join(f"M{hanging(x)}" for x in (12, 24, 37, 50)) + "".join(f"M{spread(x)}" for x in (8, 20, 32, 44, 56))
    place("curtain", 160,
          moved(0, -top, 0,
                body(f"M-6 {top - 6}H62V-206C62 -110 64 -50 44 -4H-6Z", CLOTH, .5), body(f"M-6 4H44C58 70 116 140 152 {foot}H-6Z", CLOTH, .58),
                *(lines(f"M{hanging(x)}M{spread(x)}", .3, 9, "#200b12") for x in (6, 31, 55)), lines(folds, .25, 1.3),
                body("M-6-8Q26 2 50-10V6Q26 18-6 8Z", BRASS, .55, .8, 1.4),
                lines("M48 0Q66 6 66 26", .7, 2.2), body("M60 26H72L76 64H56Z", BRASS, .5, .75, 1.4), lines("M62 36L60 62M66 36V62M70 36L72 62", .5, 1.1)),
          height=460)


def stage():
    """A small one, on which a moon hangs over a sea of cardboard."""
    swags = "M128 122V238C158 222 172 176 168 122ZM296 122V238C266 222 252 176 256 122Z"
    folds = "M138 126C140 160 138 196 133 228M151 126C153 160 149 188 142 218M286 126C284 160 286 196 291 228M273 126C271 160 275 188 282 218"
    pelmet = "M122 110H302V126" + "q-15 24-30 0" * 6 + "Z"
    lamps = "".join(f"M{x} 252a9 9 0 0 1 18 0Z" for x in range(133, 280, 28))
    panels = "".join(f"M{x} 268H{x + 50}V306H{x}Z" for x in (127, 187, 247))
    place("stage", 260,
          glow("chandelier", 212, 180, 140, .4, FLAME), body("M122 320V160A90 90 0 0 1 302 160V320Z", "#16070b", .85, .5, 1.8),
          lines("M212 130V146M180 130V178M244 130V168", .35, 1), glow("lamp", 212, 168, 50, .5, BRASS_LIGHT),
          flat("M218 146A22 22 0 1 0 233 180A18 18 0 0 1 218 146Z", BRASS_LIGHT, .85),
          star(180, 184, .5, BRASS_LIGHT, ' fill-opacity=".7"'), star(244, 172, .4, BRASS_LIGHT, ' fill-opacity=".7"'),
          body(f"M130 226{'q13-15 27 0' * 6}V252H130Z", "#24405a", .9, .5, 1.4), body(f"M130 240{'q17-15 27 0' * 6}V252H130Z", "#2f5a6e", .9, .55, 1.4),
          body(swags, CLOTH, .75, .5, 1.5), lines(folds, .26, 1.2), body(pelmet, CLOTH, .9, .6, 1.6), star(212, 90, .9, BRASS, ' fill-opacity=".65"'),
          flat(lamps, BRASS_LIGHT, .8), body("M116 260H308V330H116Z", "#4a2018", .95, .55, 1.8), lines(panels, .45, 1.4),
          *(star(x, 287, .5, BRASS, ' fill-opacity=".6"') for x in (152, 212, 272)),
          body("M110 252H314V262H110Z", "#5a2a1c", .95, .7, 1.7), left=60)


# Under the stars ------------------------------------------------------------------------------

def telescope():
    place("telescope", 214,
          lines("M92 190L98 311M92 190L38 308M92 190L160 308", .6, 4), lines("M58 264H135", .4, 1.6), lines("M30 309H46M90 312H106M152 309H168", .7, 4.5),
          moved(92, 178, -38,
                body("M-96-13H-70V13H-96Z", WOOD, .95, .6), body("M-70-17H20V17H-70Z", "#1c2a3c", .95, .65, 1.8),
                body("M20-22H112V22H20Z", "#24364c", .95, .65, 1.8), body("M112-27H126V27H112Z", BRASS, .6, .8, 1.6),
                lines("M-56-17V17M6-17V17M36-22V22M98-22V22", .5, 1.6)),
          disc(92, 184, 9, BRASS, .7))


def sky():
    """A constellation, and a planet with its ring half before it."""
    stars = [(112, 94), (140, 70), (172, 102), (216, 84), (262, 118), (290, 72)]
    web = "M" + "L".join(f"{x} {y}" for x, y in stars)

    def half_ring(sweep):
        return f"M-92 0A92 23 0 0 {sweep} 92 0H66A66 14 0 0 {1 - sweep} -66 0Z"

    bands = "M-47-16Q0-2 47-16L50-3Q0 13-50-3ZM-47 15Q0 31 47 15L42 27Q0 42-42 27Z"
    place("sky", 240,
          glow("haze", 222, 234, 130, .36, "#7f9ad0"), lines(web, .5, 1.3),
          *(star(x, y, .55 if i % 2 else .8, BRASS_LIGHT, ' fill-opacity=".8"') for i, (x, y) in enumerate(stars)),
          moved(222, 234, -18,
                body(half_ring(1), BRASS, .2, .45, 1.4), disc(0, 0, 50, "#3d5274", 1), flat(bands, "#8fa3c4", .34),
                # Its far side lies in the dark.
                flat("M32-38A50 50 0 0 1-32 38A68 68 0 0 0 32-38Z", "#0c1220", .55),
                lines("M-50 0A50 50 0 0 1 50 0A50 50 0 0 1-50 0Z", .65, 1.8), body(half_ring(0), "#8a6a34", .92, .8, 1.5),
                lines("M-79 0A79 18.5 0 0 0 79 0", .5, 1.2)), left=80)


if __name__ == "__main__":
    for draw in (ship, lighthouse, orange_tree, glasshouse, anvil, hearth, shelves, globe, curtain, stage, telescope, sky):
        draw()
