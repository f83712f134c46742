"""
Writes every picture in which a card's figure appears, from one drawing for each figure.

    /usr/bin/python3 make_cards.py        (needs python3-fonttools)

    drawings/   the figures as you edit them, in the colours of Bells
    faces/      {suit}{rank}, with "Gift" appended for gifts; "back"
    backers/    {suit}: a card without rank and figure
    figures/    {suit}{power}: the figure alone, standing on the lower edge; {suit}: a wheel
                Asleep{power}: the same, only engraved
    portraits/  {suit}{power}: a round picture in a brass ring
    marks/      {suit}

suits.py has the colours, marks and grounds, wheel.py the plain cards.
"""
import re
from pathlib import Path
from shutil import rmtree

from fontTools.pens.svgPathPen import SVGPathPen
from fontTools.pens.transformPen import TransformPen
from fontTools.ttLib import TTFont

from suits import BRASS, BRASS_LIGHT, INK, PORCELAIN, SUITS
from wheel import gear, mark, wheel

HERE = Path(__file__).resolve().parent
CLOCKWORK = TTFont(HERE.parent / "fonts/Clockwork.otf")
POWERS = {1: "Swan", 3: "Quorl", 5: "Woodcutter", 7: "Treasure", 9: "Witch", 11: "Monarch"}

LINES = f'stroke="{INK}" stroke-width="4.6" stroke-linejoin="round" stroke-linecap="round"'
STAR = "M0-14L3.8-3.8L14 0L3.8 3.8L0 14L-3.8 3.8L-14 0L-3.8-3.8Z"
GLOW = ('<radialGradient id="glow" r=".75"><stop offset="0" stop-color="#fff3d6" stop-opacity=".34"/>'
        '<stop offset=".5" stop-color="#fff3d6" stop-opacity=".06"/>'
        f'<stop offset="1" stop-color="{INK}" stop-opacity=".26"/></radialGradient>')
BRASS_SHINE = (f'<linearGradient id="brass" x2="0" y2="1"><stop offset="0" stop-color="{BRASS_LIGHT}"/>'
               f'<stop offset=".5" stop-color="{BRASS}"/><stop offset="1" stop-color="#c98a2c"/></linearGradient>')
# Where in a drawing the middle of its portrait lies, and how wide the portrait looks.
PORTRAITS = {"Swan": (130, 142, 92), "Quorl": (140, 172, 96), "Woodcutter": (125, 146, 82), "Treasure": (125, 182, 84),
             "Gift": (125, 206, 96), "Witch": (125, 146, 84), "Monarch": (125, 150, 82)}


def main():
    for folder in ("faces", "backers", "figures", "portraits", "marks"):
        rmtree(HERE / folder, ignore_errors=True)
        (HERE / folder).mkdir()
    drawings = {path.stem.capitalize(): drawing(path) for path in sorted((HERE / "drawings").glob("*.svg"))}
    for suit in SUITS:
        figures = {power: coloured(shapes, suit) for power, shapes in drawings.items()}
        for rank in range(1, 12):
            power = POWERS.get(rank)
            picture = figures[power] if power else behind(suit) + wheel(suit, rank)
            write(f"faces/{suit.name}{rank}", 250, 350, card(suit, picture, rank, bool(power)))
        write(f"faces/{suit.name}7Gift", 250, 350, card(suit, figures["Gift"], 7, True))
        write(f"backers/{suit.name}", 250, 350, card(suit, "", 0, False))
        write(f"figures/{suit.name}", 250, 304, f"<g {LINES}>{wheel(suit, 0)}</g>")
        write(f"marks/{suit.name}", 96, 96, f'<g {LINES}>{mark(suit, 48, 48, .96, 6)}</g>')
        for power, figure in figures.items():
            write(f"figures/{suit.name}{power}", 250, 304, f"<g {LINES}>{figure}</g>")
            write(f"portraits/{suit.name}{power}", 200, 200, portrait(suit, power, figure))
    for power, shapes in drawings.items():
        write(f"figures/Asleep{power}", 250, 304, engraved(coloured(shapes, SUITS[0])))
    write("faces/back", 250, 350, back())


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


def card(suit, picture, rank, has_power):
    """A face: index strip on the left, the figure in its window, beads below that count the rank."""
    foot = 148 if has_power else 118
    window = (f"M80 11H230Q239 11 239 20V330Q239 339 230 339H20Q11 339 11 330V{foot + 9}Q11 {foot} 20 {foot}H58"
              f"Q71 {foot} 71 {foot - 13}V20Q71 11 80 11Z")
    index = [f'<path d="{figures_of(rank)}" fill="{INK}"/>'] if rank else []
    index.append(f'<g stroke="{INK}" stroke-linejoin="round" stroke-linecap="round">{mark(suit, 38, 89, .42, 7)}')
    if has_power:
        index.append(f'<path transform="translate(38 130)" d="{STAR}" fill="{BRASS}" stroke-width="3"/>')
    index.append("</g>")
    return "".join([
        f'<defs><clipPath id="window"><path d="{window}"/></clipPath>{GLOW}</defs>',
        f'<rect width="250" height="350" rx="17" fill="{PORCELAIN}"/>',
        f'<g clip-path="url(#window)">{ground(suit)}<g {LINES}>{picture}',
        f'<path d="M-9 304H259V359H-9Z" fill="{suit.deep}"/></g>{beads(suit, rank)}</g>',
        f'<path d="{window}" fill="none" stroke="{INK}" stroke-width="3.4"/>', *index, edge()])


def ground(suit):
    sheet = '<path d="M0 0H250V350H0Z" fill="{}"/>'
    return sheet.format(suit.fixed) + suit.ground + sheet.format("url(#glow)")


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
            f'stroke="{INK}" stroke-width="2.4" opacity=".55"/>')


def portrait(suit, power, figure):
    x, y, reach = PORTRAITS[power]
    return "".join([
        f'<defs><clipPath id="round"><circle cx="100" cy="100" r="86"/></clipPath>{GLOW}{BRASS_SHINE}</defs>',
        f'<circle cx="100" cy="100" r="96" fill="url(#brass)" stroke="{INK}" stroke-width="5"/>',
        f'<g clip-path="url(#round)"><g transform="translate(100 100) scale({86 / reach:.3f}) translate({-x} {-y})">',
        ground(suit), f"<g {LINES}>{figure}</g></g></g>",
        f'<circle cx="100" cy="100" r="86" fill="none" stroke="{INK}" stroke-width="5.4"/>'])


def back():
    """The same both ways up, so that nobody sees how a card was put into the deck."""
    def round_the_middle(shape, count):
        return "".join(f'<path transform="rotate({360 * i / count:g})" d="{shape}" fill="{(PORCELAIN, BRASS)[i % 2]}"/>'
                       for i in range(count))
    rays = "".join(f'<path transform="rotate({7.5 * i:g})" d="M96 0H240"/>' for i in range(48))
    rings = f'<circle r="150"/><circle r="136"/>{rays}'
    star = "M0-17L4.4-4.4L17 0L4.4 4.4L0 17L-4.4 4.4L-17 0L-4.4-4.4Z"
    corners = "".join(f'<path transform="translate({x} {y})" d="{star}"/>' for x in (40, 210) for y in (40, 310))
    return "".join([
        '<defs><clipPath id="field"><rect x="12" y="12" width="226" height="326" rx="9"/></clipPath></defs>',
        f'<rect width="250" height="350" rx="17" fill="{PORCELAIN}"/>',
        '<g clip-path="url(#field)"><path d="M0 0H250V350H0Z" fill="#123b44"/><g transform="translate(125 175)">',
        f'<g fill="none" stroke="{BRASS}" stroke-width="1.7" opacity=".37">{rings}</g>',
        f'<path d="{gear(0, 0, 84, 94, 24, .39, .19)}" fill="{BRASS}"/><circle r="76" fill="#123b44"/>',
        f'<circle r="70" fill="none" stroke="{BRASS}" stroke-width="2"/>', round_the_middle("M0-67L5-52L0-30L-5-52Z", 12),
        f'<circle r="30" fill="{INK}" stroke="{BRASS}" stroke-width="3"/>', round_the_middle("M0-23L4.5-7L0 0L-4.5-7Z", 8),
        f'</g><g fill="{BRASS}">{corners}</g></g>',
        f'<g fill="none"><rect x="12" y="12" width="226" height="326" rx="9" stroke="{INK}" stroke-width="3.4"/>',
        f'<rect x="19" y="19" width="212" height="312" rx="5" stroke="{BRASS}" stroke-width="2"/></g>', edge()])


def write(name, width, height, body):
    links = ' xmlns:xlink="http://www.w3.org/1999/xlink"' if "xlink:" in body else ""
    size = f'width="{width}" height="{height}" viewBox="0 0 {width} {height}"'
    text = f'<svg xmlns="http://www.w3.org/2000/svg"{links} {size}>{body}</svg>\n'
    (HERE / f"{name}.svg").write_text(text.replace("><g", ">\n<g"), encoding="utf-8")


if __name__ == "__main__":
    main()
