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

def waves(left, right, y):
    row = "q13-9 26 0t26 0" * ((right - left) // 52 + 1)
    return lines(f"M{left} {y}{row}M{left - 14} {y + 11}{row}", .32, 1.4)


def furled(x, y, half):
    """A yard with its sail tied up below."""
    step = half / 2
    sail = f"M{x - half + 4} {y + 2}" + f"q{step / 2} 15 {step} 0" * 4 + "Z"
    return body(sail, PORCELAIN, .16, .4, 1.3) + lines(f"M{x - half - 4} {y}H{x + half + 4}", .62, 2.4)


def ship():
    ropes = ("M58 30L-16 246M58 30L132 246M132 76L240 206M132 76L58 168M58 30L132 76"
             "M58 96L20 246M132 140L170 246M132 140L98 246")
    place("ship", 246,
          glow("lantern", 12, 226, 70, .5, FLAME), lines(ropes, .22, 1.1),
          body("M55 250V26H61V250Z", WOOD, .9, .5, 1.3), body("M129.6 250V72H134.4V250Z", WOOD, .9, .5, 1.3),
          furled(58, 66, 42), furled(58, 126, 54), furled(132, 106, 32), furled(132, 160, 40),
          # The flag blows away from the words that may stand on its right.
          flat("M55 27q-12-7-24 0t-22-1v15q11 7 22 1t24 0Z", BRASS, .45),
          lines("M170 250L242 204", .6, 2.6),
          body("M-20 240H40L46 250H170L214 238C208 270 190 300 166 312H-20Z", NIGHT, .92, .6, 1.8),
          lines("M-20 264H203M-20 278H196", .28, 1.3), *(disc(x, 290, 4.4, FLAME, .55) for x in range(24, 145, 30)),
          flat("M6 218h12l3 18H3Z", BRASS_LIGHT, .75), waves(-20, 250, 308))


def lighthouse():
    beam = (f'<defs><linearGradient id="beam" gradientUnits="userSpaceOnUse" x1="224" x2="82"><stop offset="0" stop-color="{BRASS_LIGHT}" '
            f'stop-opacity=".34"/><stop offset="1" stop-color="{BRASS_LIGHT}" stop-opacity="0"/></linearGradient></defs>'
            '<path d="M224 124L0 86V170Z" fill="url(#beam)"/>')
    place("lighthouse", 240,
          beam, glow("lamp", 224, 126, 84, .55, BRASS_LIGHT),
          body("M198 268L208 150H240L250 268Z", NIGHT, .95, .6, 1.8),
          flat("M205.4 164H242.6L244.6 192H203.4ZM201.4 220H246.6L248.6 248H199.4Z", BRASS, .3),
          body("M200 142H248V150H200Z", WOOD, .9, .6, 1.5), flat("M212 114H236V142H212Z", BRASS_LIGHT, .8),
          lines("M212 114V142M236 114V142M224 114V142M204 142V132M244 142V132M202 132H246", .6, 1.4),
          body("M206 114L224 92L242 114Z", NIGHT, .95, .6, 1.6), star(224, 86, .42, BRASS, ' fill-opacity=".8"'),
          body("M96 320L128 294L158 288L180 268H264L288 284L330 292V320Z", "#0a1a20", .95, .42, 1.6),
          lines("M180 268L196 290L178 306M236 268L244 288L276 300", .22, 1.3), waves(30, 190, 306), left=80)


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
    """Snow and the moon are seen through its panes."""
    outline = "M96 320V190A104 104 0 0 1 304 190V320Z"
    bars = ("M148 320V190M200 320V190M252 320V190M96 190H304M96 234H304M96 278H304M164 190A36 36 0 0 1 236 190"
            + "".join(f"M{around(200, 190, 36, a)}L{around(200, 190, 104, a)}" for a in range(210, 331, 30)))
    flakes = ((172, 136, .3), (226, 150, .4), (262, 214, .3), (124, 256, .3), (176, 262, .36), (226, 250, .26), (276, 300, .36), (176, 210, .26))
    twig = "M88 320C80 270 104 250 92 206C86 170 106 128 150 100"
    on_twig = ((89, 296, -62), (92, 270, 58), (97, 244, -56), (94, 216, 50), (91, 190, -66), (96, 160, 44), (110, 132, -40), (130, 112, 70), (150, 100, 40))
    place("glasshouse", 256,
          glow("moonlight", 214, 200, 150, .3, MOONLIGHT), flat(outline, "#0b2c2a", .7), disc(238, 176, 19, PORCELAIN, .5),
          *(star(x, y, size, PORCELAIN, ' fill-opacity=".5"') for x, y, size in flakes),
          lines(bars, .42, 1.5), lines(outline, .65, 2.2),
          lines(twig, .4, 2, "#7fb08a"), *(leaf(x, y, 30, turn, 8, .8) for x, y, turn in on_twig),
          leaf(290, 326, 96, -34, 15, .75), leaf(296, 326, 120, -12, 17, .8), leaf(306, 326, 90, 14, 15, .85), left=64)


# Forge ----------------------------------------------------------------------------------------

def sparks(seed, x, y, spread, height, count):
    """They fly up from a point, and get smaller and fainter on their way."""
    dice, drawn = Random(seed), ""
    for i in range(count):
        way = (i + dice.random()) / count
        side = (dice.random() * 2 - 1) * spread * (.35 + way * .65)
        size, shade = .62 - .4 * way, .85 - .6 * way
        drawn += star(round(x + side, 1), round(y - height * way, 1), round(size, 2),
                      BRASS_LIGHT if i % 3 else FLAME, f' fill-opacity="{shade:.2f}"')
    return drawn


def anvil():
    outline = ("M28 150H152C176 150 198 153 216 161C198 171 174 176 154 179C140 182 133 190 133 202C133 214 145 220 160 224V238H46V224"
               "C61 220 73 214 73 202C73 190 66 183 52 180L28 172Z")
    grain = "M62 262C60 282 58 300 56 320M92 256C91 280 90 300 90 320M122 262C123 284 124 300 125 320M148 256C151 280 153 300 156 320"
    hammer = moved(118, 139, -24,
                   body("M-5-46L-150-50V-40L-5-36Z", "#5a3820", .8, .55),
                   body("M-14 0V-12L-10-18V-62L-4-70H6L12-62V-18L16-12V0Z", "#2a2322", .95, .65))
    place("anvil", 264,
          glow("heat", 132, 146, 130, .5),
          body("M40 238H166L176 320H30Z", "#2a1a10", .75, .42), lines(grain, .2, 1.3), lines("M37 262H169M35 274H171", .5),
          body(outline, "#171212", .85, .62, 1.9), lines("M34 157H150C168 157 184 159 198 162", .3, 1.3),
          flat("M70 141H196L200 150H66Z", FLAME, .85), flat("M104 141H166L168 150H102Z", BRASS_LIGHT, .8),
          hammer, sparks(5, 142, 128, 62, 96, 13))


def hearth():
    inner, outer = "M116 320V210A84 84 0 0 1 284 210V320", "M88 320V210A112 112 0 0 1 312 210V320"
    stones = ("".join(f"M{around(200, 210, 84, a)}L{around(200, 210, 112, a)}" for a in range(180, 361, 18))
              + "".join(f"M{x} {y}h28" for y in range(232, 305, 24) for x in (88, 284)))
    fire = moved(200, 294, 0,
                 flat("M-58 0C-70-34-46-52-44-84C-30-72-26-60-26-48C-18-70-16-96 4-122C6-96 22-82 26-58C32-66 36-74 36-86C54-62 66-34 56 0Z", EMBER, .5),
                 flat("M-40 0C-48-24-30-38-30-56C-20-48-16-40-16-30C-10-48-8-64 4-82C6-62 18-54 20-36C24-42 26-46 27-52C40-36 46-20 38 0Z", FLAME, .58),
                 flat("M-22 0C-26-14-14-24-12-36C-6-30-4-24-4-18C0-28 2-38 6-46C8-34 16-26 22-14C24-8 22-4 20 0Z", BRASS_LIGHT, .62))
    coals = "".join(f'<circle cx="{x}" cy="{y}" r="{r}" fill="#1a0f0c" stroke="{EMBER}" stroke-opacity=".8" stroke-width="1.6"/>'
                    for x, y, r in ((132, 312, 15), (160, 306, 13), (186, 312, 16), (214, 306, 14), (240, 312, 15), (268, 310, 14)))
    place("hearth", 320,
          glow("fire", 200, 236, 200, .62), flat(outer, "#1c1413", .55), flat(inner, "#0f0807", .8), fire, coals,
          lines(stones, .34, 1.4), lines(inner, .6, 1.8), lines(outer, .5, 1.7), sparks(11, 200, 176, 60, 60, 7))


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
          books(3, -6, 132, 128, 68), books(8, 26, 194, 216, 74), books(21, -6, 194, 304, 74),
          body("M146 128L164 64L180 69L164 128Z", COVERS[1], .62, .42, 1.2),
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
                body("M-6 74H6L9 88H34V98H-34V88H-9Z", WOOD, .95, .6, 1.6)),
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


def box():
    """One for the audience, between curtains of its own."""
    swags = "M112 106V232C150 214 166 160 162 106ZM288 106V232C250 214 234 160 238 106Z"
    folds = "M124 110C126 150 124 190 118 224M138 110C140 150 136 180 128 212M276 110C274 150 276 190 282 224M262 110C260 150 264 180 272 212"
    pelmet = "M106 96H294V112" + "q-15.7 26-31.3 0" * 6 + "Z"
    front = "".join(f"M{x} 240q-7 14 0 28q7 14 0 28" for x in range(112, 300, 17))
    place("box", 280,
          glow("chandelier", 200, 160, 160, .4, FLAME), body("M104 320V150A96 96 0 0 1 296 150V320Z", "#16070b", .8, .5, 1.8),
          disc(200, 152, 13, BRASS_LIGHT, .75), glow("lamp", 200, 152, 46, .7, BRASS_LIGHT), lines("M200 139V104", .6, 1.6),
          body(swags, CLOTH, .62, .5, 1.5), lines(folds, .26, 1.2), body(pelmet, CLOTH, .8, .6, 1.6), star(200, 78, 1, BRASS, ' fill-opacity=".65"'),
          body("M92 236H308V304C250 318 150 318 92 304Z", "#3a1219", .95, .55, 1.8), lines(front, .42, 1.5),
          body("M84 226H316V240H84Z", "#5a2a1c", .95, .7, 1.7), left=40)


# Under the stars ------------------------------------------------------------------------------

def telescope():
    place("telescope", 214,
          lines("M92 190L30 330M92 190L98 330M92 190L168 330", .6, 4), lines("M52 282H144", .4, 1.6),
          moved(92, 178, -38,
                body("M-96-13H-70V13H-96Z", WOOD, .95, .6), body("M-70-17H20V17H-70Z", "#1c2a3c", .95, .65, 1.8),
                body("M20-22H112V22H20Z", "#24364c", .95, .65, 1.8), body("M112-27H126V27H112Z", BRASS, .6, .8, 1.6),
                lines("M-56-17V17M6-17V17M36-22V22M98-22V22", .5, 1.6)),
          disc(92, 184, 9, BRASS, .7))


def sky():
    """A constellation, and a planet with its ring half before it."""
    chain, branch = [(92, 108), (126, 84), (166, 116), (212, 96), (264, 134), (290, 84)], (138, 166)
    web = "M" + "L".join(f"{x} {y}" for x, y in chain) + "M166 116L138 166"
    place("sky", 240,
          glow("haze", 226, 236, 130, .3, "#7f9ad0"), lines(web, .3, 1.2),
          *(star(x, y, .55 if i % 2 else .8, BRASS_LIGHT, ' fill-opacity=".8"') for i, (x, y) in enumerate([*chain, branch])),
          moved(226, 236, -18,
                lines("M-86 0A86 20 0 0 1 86 0", .45, 2.2), body("M-48 0A48 48 0 0 1 48 0A48 48 0 0 1-48 0Z", "#2a3850", .95, .6, 1.8),
                lines("M-44-18Q0-8 44-18M-47 8Q0 20 47 8M-38 28Q0 40 38 28", .28, 1.3),
                lines("M-86 0A86 20 0 0 0 86 0", .75, 2.4), lines("M-72 2A72 13 0 0 0 72 2", .4, 1.4)), left=80)


if __name__ == "__main__":
    for draw in (ship, lighthouse, orange_tree, glasshouse, anvil, hearth, shelves, globe, curtain, box, telescope, sky):
        draw()
