"""
Writes the things that make a place of a tray: they stand in its lower corners, where no word lies on them.
Each drawing ends at the window's lower edge. Beside a full hand, 215 pixels of it are seen.

    cd game/art && /usr/bin/python3 -m scenery.places
"""
from random import Random

from shapes import BRASS, BRASS_LIGHT, polar, star, write

ROUND = 'stroke-linejoin="round" stroke-linecap="round"'
EMBER, FLAME = "#e2571e", "#f59a3a"


def lines(path, opacity, width=1.5, colour=BRASS):
    return f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-opacity="{opacity}" {ROUND}/>'


def body(path, colour, opacity, line=.5, width=1.7):
    """A thing that stands there: a quiet fill, and its outline in brass."""
    return (f'<path d="{path}" fill="{colour}" fill-opacity="{opacity}" stroke="{BRASS}" stroke-width="{width}" '
            f'stroke-opacity="{line}" {ROUND}/>')


def glow(name, x, y, radius, opacity, colour=EMBER):
    return (f'<defs><radialGradient id="{name}"><stop offset="0" stop-color="{colour}" stop-opacity="{opacity}"/>'
            f'<stop offset=".45" stop-color="{colour}" stop-opacity="{opacity * .36:.3f}"/>'
            f'<stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient></defs>'
            f'<circle cx="{x}" cy="{y}" r="{radius}" fill="url(#{name})"/>')


def sparks(seed, x, y, spread, height, count):
    """They fly up from a point, and get smaller and fainter on their way."""
    dice, drawn = Random(seed), ""
    for i in range(count):
        way = (i + dice.random()) / count
        side = (dice.random() * 2 - 1) * spread * (.35 + way * .65)
        size, shade = .62 - .4 * way, .85 - .6 * way
        drawn += star(round(x + side, 1), round(y - height * way, 1), round(size, 2), BRASS_LIGHT if i % 3 else FLAME, f' fill-opacity="{shade:.2f}"')
    return drawn


def anvil():
    """In the lower left corner, beside the hand."""
    outline = ("M28 150H152C176 150 198 153 216 161C198 171 174 176 154 179C140 182 133 190 133 202C133 214 145 220 160 224V238H46V224"
               "C61 220 73 214 73 202C73 190 66 183 52 180L28 172Z")
    stump = "M40 238H166L176 320H30Z"
    grain = "M62 262C60 282 58 300 56 320M92 256C91 280 90 300 90 320M122 262C123 284 124 300 125 320M148 256C151 280 153 300 156 320"
    bar = "M70 141H196L200 150H66Z"
    drawn = (glow("heat", 132, 146, 130, .5)
             + body(stump, "#2a1a10", .75, .42) + lines(grain, .2, 1.3) + lines("M37 262H169M35 274H171", .5)
             + body(outline, "#171212", .85, .62, 1.9) + lines("M34 157H150C168 157 184 159 198 162", .3, 1.3)
             + f'<path d="{bar}" fill="{FLAME}" fill-opacity=".85"/><path d="M104 141H166L168 150H102Z" fill="{BRASS_LIGHT}" fill-opacity=".8"/>'
             + hammer(118, 139, -24) + sparks(5, 142, 128, 62, 96, 13))
    write("table/places/anvil", (300, 320), drawn)


def hammer(x, y, turn):
    """Its face stands on that point."""
    return (f'<g transform="translate({x} {y}) rotate({turn})">' + body("M-5-46L-150-50V-40L-5-36Z", "#5a3820", .8, .55)
            + body("M-14 0V-12L-10-18V-62L-4-70H6L12-62V-18L16-12V0Z", "#2a2322", .95, .65) + "</g>")


def hearth():
    """In the lower right corner."""
    centre, floor = 200, 320
    flames = [("M-58 0C-70-34-46-52-44-84C-30-72-26-60-26-48C-18-70-16-96 4-122C6-96 22-82 26-58C32-66 36-74 36-86C54-62 66-34 56 0Z", EMBER, .5),
              ("M-40 0C-48-24-30-38-30-56C-20-48-16-40-16-30C-10-48-8-64 4-82C6-62 18-54 20-36C24-42 26-46 27-52C40-36 46-20 38 0Z", FLAME, .58),
              ("M-22 0C-26-14-14-24-12-36C-6-30-4-24-4-18C0-28 2-38 6-46C8-34 16-26 22-14C24-8 22-4 20 0Z", BRASS_LIGHT, .62)]
    fire = "".join(f'<path transform="translate({centre} {floor - 26})" d="{path}" fill="{colour}" fill-opacity="{shade}"/>' for path, colour, shade in flames)
    stones = "".join(f"M{move(polar(84, a), centre, 210)}L{move(polar(112, a), centre, 210)}" for a in range(180, 361, 18))
    walls = "".join(f"M{x} {y}h28" for y in (232, 256, 280, 304) for x in (centre - 112, centre + 84))
    arch = f"M{centre - 84} {floor}V210A84 84 0 0 1 {centre + 84} 210V{floor}"
    outer = f"M{centre - 112} {floor}V210A112 112 0 0 1 {centre + 112} 210V{floor}"
    coals = "".join(f'<circle cx="{x}" cy="{y}" r="{r}" fill="#1a0f0c" stroke="{EMBER}" stroke-opacity=".8" stroke-width="1.6"/>'
                    for x, y, r in ((132, 312, 15), (160, 306, 13), (186, 312, 16), (214, 306, 14), (240, 312, 15), (268, 310, 14)))
    drawn = (glow("fire", centre, 236, 200, .62) + f'<path d="{outer}" fill="#1c1413" fill-opacity=".55"/><path d="{arch}" fill="#0f0807" fill-opacity=".8"/>'
             + fire + coals + lines(stones + walls, .34, 1.4) + lines(arch, .6, 1.8) + lines(outer, .5, 1.7)
             + sparks(11, centre, 176, 60, 60, 7))
    write("table/places/hearth", (320, 320), drawn)


def move(point, x, y):
    px, py = map(float, point.split())
    return f"{px + x:.1f} {py + y:.1f}"


# Harbour --------------------------------------------------------------------------------------

GLASS, LEAF, WOOD, CLOTH = "#bfe3d6", "#2f7a56", "#2a1710", "#8f2f3f"


def waves(left, right, y, rows):
    return lines("".join(f"M{left - 14 * row} {y + 11 * row}" + "q13-9 26 0t26 0" * ((right - left) // 52 + 1) for row in range(rows)), .32, 1.4)


def furled(x, y, half):
    """A yard with its sail tied up below."""
    step = half / 2
    return (body(f"M{x - half + 4} {y + 2}" + f"q{step / 2} 15 {step} 0" * 4 + "Z", "#fbf3e1", .16, .4, 1.3)
            + lines(f"M{x - half - 4} {y}H{x + half + 4}", .62, 2.4))


def ship():
    ropes = "M58 30L-16 246M58 30L132 246M132 76L240 206M132 76L58 168M58 30L132 76M58 96L20 246M132 140L170 246M132 140L98 246"
    write("table/places/ship", (300, 320),
          glow("lantern", 12, 226, 70, .5, FLAME) + lines(ropes, .22, 1.1)
          + body("M55 250V26H61V250Z", WOOD, .9, .5, 1.3) + body("M129.6 250V72H134.4V250Z", WOOD, .9, .5, 1.3)
          + furled(58, 66, 42) + furled(58, 126, 54) + furled(132, 106, 32) + furled(132, 160, 40)
          + f'<path d="M55 27q-12-7-24 0t-22-1v15q11 7 22 1t24 0Z" fill="{BRASS}" fill-opacity=".45"/>'
          + lines("M170 250L242 204", .6, 2.6)
          + body("M-20 240H40L46 250H170L214 238C208 270 190 300 166 312H-20Z", "#0d2128", .92, .6, 1.8)
          + lines("M-20 264H203M-20 278H196", .28, 1.3) + "".join(f'<circle cx="{x}" cy="290" r="4.4" fill="{FLAME}" fill-opacity=".55"/>' for x in (24, 54, 84, 114, 144))
          + f'<path d="M6 218h12l3 18H3Z" fill="{BRASS_LIGHT}" fill-opacity=".75"/>' + waves(-20, 250, 308, 2))


def lighthouse():
    beam = ('<defs><linearGradient id="beam" gradientUnits="userSpaceOnUse" x1="224" x2="10"><stop offset="0" stop-color="#ffe3a1" stop-opacity=".34"/>'
            '<stop offset="1" stop-color="#ffe3a1" stop-opacity="0"/></linearGradient></defs>')
    write("table/places/lighthouse", (320, 320),
          f'{beam}<g transform="translate(0 24)"><path d="M224 100L0 62V146Z" fill="url(#beam)"/>' + glow("lamp", 224, 102, 84, .55, BRASS_LIGHT) + "</g>"
          + body("M198 268L208 150H240L250 268Z", "#0d2128", .95, .6, 1.8)
          + f'<path d="M205.4 164H242.6L244.6 192H203.4ZM201.4 220H246.6L248.6 248H199.4Z" fill="{BRASS}" fill-opacity=".3"/>'
          + '<g transform="translate(0 24)">' + body("M200 118H248V126H200Z", WOOD, .9, .6, 1.5) + f'<path d="M212 90H236V118H212Z" fill="{BRASS_LIGHT}" fill-opacity=".8"/>'
          + lines("M212 90V118M236 90V118M224 90V118M204 118V108M244 118V108M202 108H246", .6, 1.4) + body("M206 90L224 68L242 90Z", "#0d2128", .95, .6, 1.6)
          + star(224, 62, .42, BRASS, ' fill-opacity=".8"') + "</g>"
          + body("M96 320L128 294L158 288L180 268H264L288 284L330 292V320Z", "#0a1a20", .95, .42, 1.6) + lines("M180 268L196 290L178 306M236 268L244 288L276 300", .22, 1.3)
          + waves(30, 190, 306, 2))


# Winter garden --------------------------------------------------------------------------------

def leaf(x, y, length, turn, wide, shade=.6):
    """It grows from that point, upwards if it isn't turned."""
    blade = f"M0 0C{-wide} {-length * .3:.0f} {-wide * .9:.0f} {-length * .7:.0f} {wide * .5:.0f} {-length}C{wide * 1.1:.0f} {-length * .66:.0f} {wide * .9:.0f} {-length * .28:.0f} 0 0Z"
    veins = "".join(f"M{wide * .12 * k / 6:.1f} {-length * k / 7.4:.1f}l{side * wide * .5:.1f} {-length * .09:.1f}" for k in range(1, 6) for side in (-1, 1))
    return (f'<g transform="translate({x} {y}) rotate({turn})">' + body(blade, LEAF, shade, .5, 1.4)
            + lines(f"M0 0Q{-wide * .1:.0f} {-length * .5:.0f} {wide * .46:.0f} {-length * .96:.0f}{veins}", .26, 1) + "</g>")


def orange_tree():
    dice, x, y, crown = Random(4), 96, 126, ""
    for radius, count in ((58, 21), (38, 14), (16, 6)):
        for i in range(count):
            angle = 360 * i / count + dice.uniform(-7, 7)
            at = [round(float(part), 1) for part in polar(radius, angle).split()]
            crown += leaf(x + at[0], y + at[1], dice.choice((26, 30, 34)), round(angle + 90 + dice.uniform(-30, 30)), 9, .7)
    fruits = "".join(f'<circle cx="{x + dx}" cy="{y + dy}" r="9.5" fill="{FLAME}" fill-opacity=".75" stroke="{BRASS}" stroke-opacity=".7" stroke-width="1.3"/>'
                     f'<circle cx="{x + dx - 3}" cy="{y + dy - 3}" r="2.2" fill="{BRASS_LIGHT}" fill-opacity=".6"/>'
                     for dx, dy in ((-44, -14), (-16, -46), (26, -34), (50, 8), (-26, 28), (14, 2), (20, 46)))
    write("table/places/orange-tree", (300, 320),
          body("M90 254C94 220 88 190 92 150H101C99 190 104 220 102 254Z", WOOD, .95, .5, 1.5)
          + f'<circle cx="{x}" cy="{y}" r="62" fill="#123f2f" fill-opacity=".85"/>{crown}{fruits}'
          + body("M58 258H134L124 330H68Z", "#5a2f1c", .95, .55, 1.8) + body("M52 246H140V262H52Z", "#6b3a23", .95, .6, 1.8)
          + star(96, 292, .8, BRASS, ' fill-opacity=".6"'))


def glasshouse():
    panes = "M96 320V190A104 104 0 0 1 304 190V320Z"
    bars = "M148 320V190M200 320V190M252 320V190M96 190H304M96 234H304M96 278H304" + "".join(
        "M" + move(polar(36, a), 200, 190) + "L" + move(polar(104, a), 200, 190) for a in range(210, 331, 30)) + "M164 190A36 36 0 0 1 236 190"
    twigs = "M88 320C80 270 104 250 92 206C86 170 106 128 150 100"
    at = [(89, 296, -62), (92, 270, 58), (97, 244, -56), (94, 216, 50), (91, 190, -66), (96, 160, 44), (110, 132, -40), (130, 112, 70), (150, 100, 40)]
    snow = "".join(star(x, y, size, "#fbf3e1", ' fill-opacity=".5"') for x, y, size in ((172, 136, .3), (226, 150, .4), (262, 214, .3), (124, 256, .3), (176, 262, .36), (226, 250, .26), (276, 300, .36), (176, 210, .26)))
    write("table/places/glasshouse", (320, 320),
          glow("moonlight", 214, 200, 150, .3, GLASS) + f'<path d="{panes}" fill="#0b2c2a" fill-opacity=".7"/><circle cx="238" cy="176" r="19" fill="#fbf3e1" fill-opacity=".5"/>'
          + snow + lines(bars, .42, 1.5) + lines(panes, .65, 2.2) + lines(twigs, .4, 2, "#7fb08a") + "".join(leaf(x, y, 30, turn, 8, .8) for x, y, turn in at)
          + leaf(290, 326, 96, -34, 15, .75) + leaf(296, 326, 120, -12, 17, .8) + leaf(306, 326, 90, 14, 15, .85))


# Library --------------------------------------------------------------------------------------

COVERS = ("#7a2f2a", "#2f5a4a", "#2f3f66", "#8a5a24", "#5a2f4a", "#3a2a20")


def books(seed, left, right, floor, highest):
    dice, drawn, x = Random(seed), "", left
    while x < right - 12:
        wide, high = dice.choice((13, 16, 19, 23)), highest - dice.choice((0, 5, 10, 16, 22))
        wide = min(wide, right - x)
        top = floor - high
        drawn += body(f"M{x} {floor}V{top}H{x + wide}V{floor}Z", dice.choice(COVERS), .62, .42, 1.2) + lines(f"M{x + 2} {top + 9}H{x + wide - 2}M{x + 2} {floor - 10}H{x + wide - 2}", .42, 1.2)
        if wide > 15:
            drawn += star(x + wide / 2, top + high * .42, .3, BRASS, ' fill-opacity=".6"')
        x += wide
    return drawn


def shelves():
    write("table/places/shelves", (300, 320),
          body("M-10 50H200V330H-10Z", "#160c08", .72, .5, 1.8) + books(3, -6, 132, 128, 68) + books(8, 26, 194, 216, 74) + books(21, -6, 194, 304, 74)
          + body("M146 128L164 64L180 69L164 128Z", COVERS[1], .62, .42, 1.2)
          + "".join(body(f"M-10 {y}H200V{y + 9}H-10Z", WOOD, .95, .55, 1.4) for y in (128, 216, 304)) + body("M-10 40H208V52H-10Z", WOOD, .95, .6, 1.6))


def globe():
    x, y, r = 214, 156, 62
    grid = f"M{x - r} {y}H{x + r}M{x - 54} {y - 30}H{x + 54}M{x - 54} {y + 30}H{x + 54}M{x} {y - r}V{y + r}"
    grid += "".join(f"M{x} {y - r}A{w} {r} 0 0 {side} {x} {y + r}" for w in (24, 46) for side in (0, 1))
    africa = "M-18-16L-2-20L16-15L23-7L29 3L37 3L29 15L22 25L21 35L12 47L5 46L2 34L-4 23L-4 12L-16 11L-25 2L-24-8Z"
    old_world = "M-21-22L-20-31L-11-34L-5-45L12-53L31-51L46-38L55-23L52-9L45-15L41-3L34-14L26-9L17-20L5-23L-4-29L-11-22Z"
    new_world = "M-60 3L-48 4L-41 13L-44 23L-51 33L-55 28Z"
    pile = [(120, 296, 176, 24, 0), (136, 274, 150, 22, 4), (146, 254, 128, 20, 2)]
    write("table/places/globe", (320, 320),
          glow("reading", x, y + 10, 150, .34, FLAME) + f'<circle cx="{x}" cy="{y}" r="{r}" fill="#16323a" fill-opacity=".95"/><path transform="translate({x} {y})" d="{africa}{old_world}{new_world}" fill="{BRASS}" fill-opacity=".36" stroke="{BRASS}" stroke-opacity=".36" stroke-width="2" {ROUND}/>'
          + f'<g transform="rotate(-20 {x} {y})">' + lines(grid, .3, 1.1) + lines(f"M{x} {y - r - 12}V{y - r}M{x} {y + r}V{y + r + 12}", .7, 3) + "</g>"
          + f'<circle cx="{x}" cy="{y}" r="{r}" fill="none" stroke="{BRASS}" stroke-width="1.9" stroke-opacity=".65"/>' + lines(f"M{x - 26} {y - 70}A75 75 0 1 0 {x + 26} {y + 70}", .6, 4)
          + body(f"M{x - 6} {y + 74}H{x + 6}L{x + 9} 244H{x + 34}V254H{x - 34}V244H{x - 9}Z", WOOD, .95, .6, 1.6)
          + "".join(body(f"M{a} {b}H{a + w}V{b + h}H{a}Z", COVERS[c], .72, .5, 1.5) + lines(f"M{a + 12} {b}V{b + h}M{a + w - 12} {b}V{b + h}", .42, 1.3) for a, b, w, h, c in pile))


# Theatre --------------------------------------------------------------------------------------

def curtain():
    """Falls along the whole edge, and is gathered beside the hand. Its upper end is drawn out to the top of the window."""
    tie = 230
    folds = "".join(f"M{x} 0V24C{x} 120 {x * .88:.0f} 170 {10 + x * .5:.0f} {tie - 10}" for x in (12, 24, 37, 50))
    shade = "".join(
        f"M{a} 0V24C{a} 120 {a * .88:.0f} 170 {10 + a * .5:.0f} {tie - 10}H{10 + b * .5:.0f}C{b * .88:.0f} 170 {b} 120 {b} 24V0Z"
        f"M{6 + a * .6:.0f} {tie + 8}C{a * .8:.0f} {tie + 70} {a * 1.9:.0f} {tie + 160} {a * 2.5:.0f} 470H{b * 2.5:.0f}C{b * 1.9:.0f} {tie + 160} {b * .8:.0f} {tie + 70} {6 + b * .6:.0f} {tie + 8}Z"
        for a, b in ((-4, 12), (24, 37), (50, 58)))
    flare = "".join(f"M{10 + x * .5:.0f} {tie + 8}C{x * .9:.0f} {tie + 70} {x * 1.9:.0f} {tie + 160} {x * 2.3:.0f} 470" for x in (8, 20, 32, 44, 56))
    write("table/places/curtain", (160, 460),
          body(f"M-6-6H62V24C62 120 64 180 44 {tie - 4}H-6Z", CLOTH, .5, .5, 1.7) + lines(folds, .24, 1.3)
          + body(f"M-6 {tie + 4}H44C58 {tie + 70} 116 {tie + 140} 152 470H-6Z", CLOTH, .58, .5, 1.7) + f'<path d="{shade}" fill="#200b12" fill-opacity=".3"/>' + lines(flare, .26, 1.3)
          + body(f"M-6 {tie - 8}Q26 {tie + 2} 50 {tie - 10}V{tie + 6}Q26 {tie + 18}-6 {tie + 8}Z", BRASS, .55, .8, 1.4)
          + lines(f"M48 {tie}Q66 {tie + 6} 66 {tie + 26}", .7, 2.2) + body(f"M60 {tie + 26}H72L76 {tie + 64}H56Z", BRASS, .5, .75, 1.4)
          + lines(f"M62 {tie + 36}L60 {tie + 62}M66 {tie + 36}V{tie + 62}M70 {tie + 36}L72 {tie + 62}", .5, 1.1))


def box():
    swags = "M112 106V232C150 214 166 160 162 106ZM288 106V232C250 214 234 160 238 106Z"
    pelmet = "M106 96H294V112" + "q-15.7 26-31.3 0" * 6 + "Z"
    rail = "".join(f"M{x} 240q-7 14 0 28q7 14 0 28" for x in range(112, 300, 17))
    write("table/places/box", (320, 320),
          glow("chandelier", 200, 160, 160, .4, FLAME) + body("M104 320V150A96 96 0 0 1 296 150V320Z", "#16070b", .8, .5, 1.8)
          + f'<circle cx="200" cy="152" r="13" fill="{BRASS_LIGHT}" fill-opacity=".75"/>' + glow("globe", 200, 152, 46, .7, BRASS_LIGHT) + lines("M200 139V104", .6, 1.6)
          + body(swags, CLOTH, .62, .5, 1.5) + lines("M124 110C126 150 124 190 118 224M138 110C140 150 136 180 128 212M276 110C274 150 276 190 282 224M262 110C260 150 264 180 272 212", .26, 1.2)
          + body(pelmet, CLOTH, .8, .6, 1.6) + star(200, 78, 1.0, BRASS, ' fill-opacity=".65"')
          + body("M92 236H308V304C250 318 150 318 92 304Z", "#3a1219", .95, .55, 1.8) + lines(rail, .42, 1.5)
          + body("M84 226H316V240H84Z", "#5a2a1c", .95, .7, 1.7))


# Under the stars ------------------------------------------------------------------------------

def telescope():
    write("table/places/telescope", (300, 320),
          lines("M92 190L30 330M92 190L98 330M92 190L168 330", .6, 4) + lines("M52 282H144", .4, 1.6)
          + '<g transform="translate(92 178) rotate(-38)">' + body("M-96-13H-70V13H-96Z", WOOD, .95, .6) + body("M-70-17H20V17H-70Z", "#1c2a3c", .95, .65, 1.8)
          + body("M20-22H112V22H20Z", "#24364c", .95, .65, 1.8) + body("M112-27H126V27H112Z", BRASS, .6, .8, 1.6) + lines("M-56-17V17M6-17V17M36-22V22M98-22V22", .5, 1.6) + "</g>"
          + f'<circle cx="92" cy="184" r="9" fill="{BRASS}" fill-opacity=".7"/>')


def sky():
    planet = ('<g transform="translate(226 236) rotate(-18)">' + lines("M-86 0A86 20 0 0 1 86 0", .45, 2.2)
              + body("M-48 0A48 48 0 0 1 48 0A48 48 0 0 1-48 0Z", "#2a3850", .95, .6, 1.8) + lines("M-44-18Q0-8 44-18M-47 8Q0 20 47 8M-38 28Q0 40 38 28", .28, 1.3)
              + lines("M-86 0A86 20 0 0 0 86 0", .75, 2.4) + lines("M-72 2A72 13 0 0 0 72 2", .4, 1.4) + "</g>")
    points = [(92, 108), (126, 84), (166, 116), (212, 96), (264, 134), (290, 84), (138, 166)]
    web = "M" + "L".join(f"{x} {y}" for x, y in points[:-1]) + "M166 116L138 166"
    write("table/places/sky", (320, 320), glow("haze", 226, 236, 130, .3, "#7f9ad0") + lines(web, .3, 1.2)
          + "".join(star(x, y, .55 if i % 2 else .8, BRASS_LIGHT, ' fill-opacity=".8"') for i, (x, y) in enumerate(points)) + planet)


if __name__ == "__main__":
    for draw in (anvil, hearth, ship, lighthouse, orange_tree, glasshouse, shelves, globe, curtain, box, telescope, sky):
        draw()
