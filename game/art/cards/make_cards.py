"""
Writes every picture in which a card's figure appears, from one drawing for each figure.

    cd game/art && /usr/bin/python3 -m cards.make_cards        (needs python3-fonttools)

    drawings/   the figures as you edit them, in the colours of Bells
    faces/      {suit}{rank}, with the power appended for OWN_FACES; "back"
    guises/     {suit}As{trump}: that suit's Witch on the ground of another suit
    backers/    {suit}: a card without rank and figure
    figures/    {suit}{power}: the figure alone, standing on the lower edge; {suit}: a wheel
                Asleep{power}: the same, only engraved
    portraits/  {suit}{power}: a face in a thin brass ring, for lists
    medallions/ {suit}{power}: more of the figure, in a toothed wheel, for large sizes
    marks/      {suit}
    grounds/    {suit}: the pattern alone, for pictures in news and challenges

suits.py has the colours, marks and grounds, wheel.py the plain cards.
"""
import re
from shutil import rmtree

from fontTools.pens.svgPathPen import SVGPathPen
from fontTools.pens.transformPen import TransformPen
from fontTools.ttLib import TTFont

from cards.suits import SUITS
from cards.wheel import mark, wheel
from shapes import ART, BRASS, BRASS_LIGHT, BRASS_SHINE, INK, LACQUER, PORCELAIN, gear, star, write

CARDS = ART / "cards"
CLOCKWORK = TTFont(ART / "fonts/Clockwork.otf")
POWERS = {1: "Swan", 3: "Quorl", 5: "Woodcutter", 7: "Treasure", 9: "Witch", 11: "Monarch"}
# They share their rank with one of those, and have their name behind it.
OWN_FACES = {"Gift": 7}

LINES = f'stroke="{INK}" stroke-width="4.6" stroke-linejoin="round" stroke-linecap="round"'
GLOW = ('<radialGradient id="glow" r=".75"><stop offset="0" stop-color="#fff3d6" stop-opacity=".34"/>'
        '<stop offset=".5" stop-color="#fff3d6" stop-opacity=".06"/>'
        f'<stop offset="1" stop-color="{INK}" stop-opacity=".26"/></radialGradient>')
# Where in a drawing the middle of its portrait and of its medallion lies, and how far they see.
VIEWS = {"Swan": [(130, 142, 92), (128, 160, 116)], "Quorl": [(140, 172, 96), (130, 188, 112)],
         "Woodcutter": [(125, 146, 82), (129, 136, 107)], "Treasure": [(125, 182, 84), (125, 192, 108)],
         "Gift": [(125, 216, 92), (125, 214, 106)], "Witch": [(125, 146, 84), (127, 126, 104)],
         "Monarch": [(125, 150, 82), (127, 136, 107)]}


def main():
    for folder in ("faces", "guises", "backers", "figures", "portraits", "medallions", "marks", "grounds"):
        rmtree(CARDS / folder, ignore_errors=True)
    drawings = {path.stem.capitalize(): drawing(path) for path in sorted((CARDS / "drawings").glob("*.svg"))}
    for suit in SUITS:
        figures = {power: coloured(shapes, suit) for power, shapes in drawings.items()}
        for rank in range(1, 12):
            power = POWERS.get(rank)
            picture = figures[power] if power else behind(suit) + wheel(suit, rank)
            write(f"cards/faces/{suit.name}{rank}", (250, 350), card(suit, picture, rank, bool(power)))
        for power, rank in OWN_FACES.items():
            write(f"cards/faces/{suit.name}{rank}{power}", (250, 350), card(suit, figures[power], rank, True))
        for trump in SUITS:
            if trump is not suit and trump.name != "Hat":
                write(f"cards/guises/{suit.name}As{trump.name}", (250, 350), card(suit, figures["Witch"], 9, True, trump))
        write(f"cards/backers/{suit.name}", (250, 350), card(suit, "", 0, False))
        write(f"cards/figures/{suit.name}", (250, 304), f"<g {LINES}>{wheel(suit, 0)}</g>")
        write(f"cards/grounds/{suit.name}", (480, 300), f"<defs>{GLOW}</defs>{ground(suit, 480, 300, (240, 150))}")
        write(f"cards/marks/{suit.name}", (96, 96), f'<g {LINES}>{mark(suit, 48, 48, .96, 6)}</g>')
        for power, figure in figures.items():
            write(f"cards/figures/{suit.name}{power}", (250, 304), f"<g {LINES}>{figure}</g>")
            write(f"cards/portraits/{suit.name}{power}", (200, 200), portrait(suit, figure, VIEWS[power][0]))
            write(f"cards/medallions/{suit.name}{power}", (220, 220), medallion(suit, figure, VIEWS[power][1]))
    for power, shapes in drawings.items():
        write(f"cards/figures/Asleep{power}", (250, 304), engraved(coloured(shapes, SUITS[0])))
    write("cards/faces/back", (250, 350), back())


def drawing(path):
    """The shapes inside the drawing's outer group, on one line."""
    text = re.sub(r">\s+<", "><", path.read_text(encoding="utf-8"))
    return re.search(r"<svg[^>]*><g[^>]*>(.*)</g></svg>", text, re.S).group(1)


def coloured(shapes, suit):
    """A drawing in a suit's colours, with its mark where the drawing leaves room for one."""
    def shape(match):
        css_class = re.search(r' class="(\w+)"', match[0])
        name = css_class[1] if css_class else ""
        text = re.sub(r' class="\w+"', "", match[0])
        return re.sub(r'(fill|stroke)="(#\w+)"', lambda m: f'{m[1]}="{suit.colour(m[2], name)}"', text)
    text = re.sub(r"<[^>]+>", shape, shapes)
    return re.sub(r'<g id="mark"([^>]*)/>', rf'<g\1 fill="{suit.fixed}">{suit.mark}</g>', text)


def engraved(figure):
    """Only the lines of a figure, cut into the lacquer: an empty seat at the table."""
    lacquer, line = "#0f3039", "#3f7375"
    sparks = rf'<path [^>]*fill="{BRASS_LIGHT}" stroke="none"/>'
    filled_by_a_stroke = f'stroke="{PORCELAIN}"'
    figure = re.sub(sparks, "", figure).replace(filled_by_a_stroke, "stroke=lacquer")
    figure = re.sub(r'stroke="#\w+"', f'stroke="{line}"', re.sub(r'fill="#\w+"', f'fill="{lacquer}"', figure))
    return f"<g {LINES.replace(INK, line)}>{figure}</g>".replace("stroke=lacquer", f'stroke="{lacquer}"')


def card(suit, picture, rank, has_power, ground_of=None):
    """A face: index strip on the left, the figure in its window, beads below that count the rank."""
    foot = 148 if has_power else 118
    window = (f"M80 11H230Q239 11 239 20V330Q239 339 230 339H20Q11 339 11 330V{foot + 9}Q11 {foot} 20 {foot}H58"
              f"Q71 {foot} 71 {foot - 13}V20Q71 11 80 11Z")
    index = [f'<path d="{figures_of(rank)}" fill="{INK}"/>'] if rank else []
    index.append(f'<g stroke="{INK}" stroke-linejoin="round" stroke-linecap="round">{mark(suit, 38, 89, .42, 7)}')
    if has_power:
        index.append(star(38, 130, .94, BRASS, ' stroke-width="3.2"'))
    index.append("</g>")
    return "".join([
        f'<defs><clipPath id="window"><path d="{window}"/></clipPath>{GLOW}</defs>',
        f'<rect width="250" height="350" rx="17" fill="{PORCELAIN}"/>',
        f'<g clip-path="url(#window)">{ground(ground_of or suit)}<g {LINES}>{picture}',
        f'<path d="M-9 304H259V359H-9Z" fill="{suit.deep}"/></g>{beads(suit, rank)}</g>',
        f'<path d="{window}" fill="none" stroke="{INK}" stroke-width="3.4"/>', *index, edge()])


def ground(suit, width=250, height=350, middle=(125, 190)):
    """The suit's pattern, lit from the middle."""
    sheet = f'<path d="M0 0H{width}V{height}H0Z" fill="{{}}"/>'
    pattern = f'<g transform="translate({middle[0]} {middle[1]})">{suit.pattern(width + 20, height + 60)}</g>'
    return sheet.format(suit.fixed) + pattern + sheet.format("url(#glow)")


def beads(suit, rank):
    def row(numbers, radius, fill):
        dots = "".join(f'<circle cx="{32 + 18.6 * i:.1f}" cy="321.5" r="{radius}"/>' for i in numbers)
        return f'<g fill="{fill}">{dots}</g>' if dots else ""
    return row(range(rank), 5.4, BRASS_LIGHT) + row(range(rank, 11), 3, suit.half) if rank else ""


def figures_of(rank):
    """The rank in the game's display letters, centred over the suit's mark."""
    size, base = (.056, 62.5) if rank < 10 else (.048, 60.5)
    letters, names = CLOCKWORK.getGlyphSet(), [CLOCKWORK.getBestCmap()[ord(c)] for c in str(rank)]
    tight = 30 if rank >= 10 else 0
    pen = SVGPathPen(letters, ntos=lambda v: f"{v:.1f}".rstrip("0").rstrip("."))
    x = 38 - size * (sum(letters[n].width for n in names) - tight) / 2
    for name in names:
        letters[name].draw(TransformPen(pen, (size, 0, 0, -size, x, base)))
        x += size * (letters[name].width - tight)
    return pen.getCommands()


def behind(suit):
    """A second wheel, further back."""
    return (f'<g stroke="none" opacity=".8"><path d="{gear(196, 78, 42, 53, 14)}" fill="{suit.half}"/>'
            f'<circle cx="196" cy="78" r="27" fill="{suit.fixed}"/><circle cx="196" cy="78" r="10" fill="{suit.half}"/>'
            f'<path d="M196 50V106M168 78H224" fill="none" stroke="{suit.half}" stroke-width="8"/></g>')


def edge():
    """A thin shade that parts ivory cards which lie on each other."""
    return ('<rect x="1.2" y="1.2" width="247.6" height="347.6" rx="16" fill="none" '
            f'stroke="{INK}" stroke-width="2.4" stroke-opacity=".55"/>')


def portrait(suit, figure, view):
    rim = f'<circle cx="100" cy="100" r="96" fill="url(#brass)" stroke="{INK}" stroke-width="5"/>'
    return rim + round_picture(suit, figure, view, 100)


def medallion(suit, figure, view):
    rim = f'<path d="{gear(110, 110, 97, 106, 28)}" fill="url(#brass)" stroke="{INK}" stroke-width="3.4"/>'
    return rim + round_picture(suit, figure, view, 110)


def round_picture(suit, figure, view, middle):
    x, y, reach = view
    hole = f'<circle cx="{middle}" cy="{middle}" r="86"'
    return "".join([
        f'<defs><clipPath id="round">{hole}/></clipPath>{GLOW}{BRASS_SHINE}</defs><g clip-path="url(#round)">',
        f'<g transform="translate({middle} {middle}) scale({86 / reach:.3f}) translate({-x} {-y})">',
        f'{ground(suit)}<g {LINES}>{figure}</g></g></g>{hole} fill="none" stroke="{INK}" stroke-width="4"/>'])


def back():
    """The same both ways up, so that nobody sees how a card was put into the deck."""
    def round_the_middle(shape, count):
        return "".join(f'<path transform="rotate({360 * i / count:g})" d="{shape}" fill="{(PORCELAIN, BRASS)[i % 2]}"/>'
                       for i in range(count))
    rays = "".join(f'<path transform="rotate({7.5 * i:g})" d="M96 0H240"/>' for i in range(48))
    rings = f'<circle r="150"/><circle r="136"/>{rays}'
    corners = "".join(star(x, y, 1.13, BRASS) for x in (40, 210) for y in (40, 310))
    return "".join([
        '<defs><clipPath id="field"><rect x="12" y="12" width="226" height="326" rx="9"/></clipPath></defs>',
        f'<rect width="250" height="350" rx="17" fill="{PORCELAIN}"/>',
        f'<g clip-path="url(#field)"><path d="M0 0H250V350H0Z" fill="{LACQUER}"/><g transform="translate(125 175)">',
        f'<g fill="none" stroke="{BRASS}" stroke-width="1.7" stroke-opacity=".37">{rings}</g>',
        f'<path d="{gear(0, 0, 84, 94, 24, .39, .19)}" fill="{BRASS}"/><circle r="76" fill="{LACQUER}"/>',
        f'<circle r="70" fill="none" stroke="{BRASS}" stroke-width="2"/>',
        round_the_middle("M0-67L5-52L0-30L-5-52Z", 12),
        f'<circle r="30" fill="{INK}" stroke="{BRASS}" stroke-width="3"/>',
        round_the_middle("M0-23L4.5-7L0 0L-4.5-7Z", 8),
        f'</g>{corners}</g>',
        f'<g fill="none"><rect x="12" y="12" width="226" height="326" rx="9" stroke="{INK}" stroke-width="3.4"/>',
        f'<rect x="19" y="19" width="212" height="312" rx="5" stroke="{BRASS}" stroke-width="2"/></g>', edge()])


if __name__ == "__main__":
    main()
