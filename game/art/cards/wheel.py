"""The wheel on plain cards: as many marks as its rank, round a flower of as many petals."""
from math import cos, pi, sin

from shapes import BRASS, PORCELAIN, gear

CX, CY = 128, 202
# rank: distance of the marks from the middle, their size, their line width, length of a petal
LAYOUT = {2: (33, .6, 5.2, 0), 4: (39, .52, 6, 15), 6: (44, .42, 7.4, 19), 8: (48, .35, 8, 25), 10: (50, .29, 8, 30)}


def wheel(suit, rank):
    """The figure of a plain card; without a rank, one large mark."""
    parts = [
        f'<path d="{gear(CX, CY, 82, 92, 30 if rank == 10 else 24)}" fill="{BRASS}"/>',
        f'<circle cx="{CX}" cy="{CY}" r="71.5" fill="{PORCELAIN}"/>',
        f'<circle cx="{CX}" cy="{CY}" r="66" fill="none" stroke="{suit.fixed}" stroke-width="2.4"/>']
    if not rank:
        return "".join([*parts, mark(suit, CX, CY, 1.1, 4.2)])
    distance, size, line, petal = LAYOUT[rank]
    parts.append(hands(suit) if rank == 2 else flower(suit, rank, petal))
    first = pi / 2 if rank == 2 else 0
    marks = [place(CX + distance * sin(first + 2 * pi * i / rank), CY - distance * cos(first + 2 * pi * i / rank), size)
             for i in range(rank)]
    parts.append(f'<defs><g id="mark">{suit.mark}</g></defs><g fill="{suit.fixed}" stroke-width="{line}">')
    parts += [f'<use xlink:href="#mark" transform="{at}"/>' for at in marks]
    return "".join([*parts, "</g>"])


def mark(suit, x, y, size, line):
    return f'<g transform="{place(x, y, size)}" fill="{suit.fixed}" stroke-width="{line}">{suit.mark}</g>'


def place(x, y, size):
    return f"translate({x:.1f} {y:.1f}) scale({size})".replace(".0 ", " ").replace(".0)", ")")


def hands(suit):
    return (f'<g stroke-width="3.4"><path d="M{CX} {CY}l7-14l-7-44l-7 44Z" fill="{BRASS}"/>'
            f'<path d="M{CX} {CY}l7 14l-7 44l-7-44Z" fill="{suit.light}"/>'
            f'<circle cx="{CX}" cy="{CY}" r="6" fill="{BRASS}"/></g>')


def flower(suit, petals, length):
    wide = length * .42
    shape = f"M0 0C{-wide:.1f}{-length * .4:.1f} {-wide * .71:.1f}{-length * .8:.1f} 0{-length}" \
            f"C{wide * .71:.1f}{-length * .8:.1f} {wide:.1f}{-length * .4:.1f} 0 0Z"
    leaves = "".join(
        f'<path transform="translate({CX} {CY}) rotate({(i + .5) * 360 / petals:g})" d="{shape}" '
        f'fill="{suit.fixed if i % 2 else suit.light}"/>' for i in range(petals))
    return f'<g stroke-width="2.6">{leaves}<circle cx="{CX}" cy="{CY}" r="{length * .27:.1f}" fill="{BRASS}"/></g>'
