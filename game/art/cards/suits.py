"""The four suits: colours, marks and grounds."""
from dataclasses import dataclass
from math import hypot
from typing import Callable

from shapes import BRASS, BRASS_DARK, polar

# The drawings are coloured for Bells. On the left the colour in a drawing, then what it becomes.
RECOLOURED = {
    "#f28a11": {"Keys": "#7c97c4", "Moons": "#663c81", "Hat": "#2c4f16"},   # the suit itself
    "#cf6a08": {"Keys": "#5674a8", "Moons": "#8a5aa8", "Hat": "#55822f"},   # its half tone
    "#8a3a0a": {"Keys": "#2c4474", "Moons": "#341a4b", "Hat": "#152c08"},   # its dark
    "#ffdca6": {"Keys": "#dbe6f7", "Moons": "#d9bfe8", "Hat": "#c6dba6"},   # its light
    "#1f6f78": {"Keys": "#c9563c", "Moons": "#d98a2b", "Hat": "#c9563c"},   # cloth, against the ground
    "#f6d08a": {"Keys": BRASS, "Moons": BRASS, "Hat": BRASS},               # blond
    "#b9722a": {"Keys": BRASS_DARK, "Moons": BRASS_DARK, "Hat": BRASS_DARK},   # wood
}
# Shapes whose class is listed here go their own way.
BY_CLASS = {
    "hair": {"Keys": "#2c4474", "Moons": "#d9bfe8", "Hat": "#152c08"},
    "robe": {"Keys": "#5674a8", "Moons": "#8a5aa8", "Hat": "#55822f"},
    "chest": {"Keys": "#c9563c", "Moons": "#8a5aa8", "Hat": "#c9563c"},
    "fixed": {},
}


@dataclass(frozen=True)
class Suit:
    name: str
    mark: str       # about 80 units high round 0,0; fill, line and line width come from outside
    pattern: Callable[[int, int], str]      # fills an area of that size, its middle at 0,0

    def colour(self, drawn, css_class=""):
        """What a colour of the drawings becomes in this suit."""
        return (BY_CLASS if css_class in BY_CLASS else RECOLOURED).get(css_class or drawn, {}).get(self.name, drawn)

    @property
    def fixed(self):
        return self.colour("#f28a11")

    @property
    def half(self):
        return self.colour("#cf6a08")

    @property
    def deep(self):
        return self.colour("#8a3a0a")

    @property
    def light(self):
        return self.colour("#ffdca6")


def rays(width, height):
    reach = hypot(width, height) / 2
    wedges = "".join(f"M0 0L{polar(reach, a - 3.2)}L{polar(reach, a + 3.2)}Z" for a in range(0, 360, 15))
    return f'<path d="{wedges}" fill="#ffdca6" fill-opacity=".3"/>'


def lattice(width, height):
    lean = round(height * .577)
    left, top = -(width // 2 + lean) // 25 * 25, -height // 2
    lines = "".join(f"M{x} {top}l{lean} {height}m0-{height}l-{lean} {height}" for x in range(left, width // 2, 25))
    return f'<path d="{lines}" fill="none" stroke="#dbe6f7" stroke-width="2.4" stroke-opacity=".38"/>'


def rings(width, height):
    circles = "".join(f'<circle r="{r}"/>' for r in range(30, round(hypot(width, height) / 2), 17))
    return f'<g fill="none" stroke="#d9bfe8" stroke-width="2.2" stroke-opacity=".24">{circles}</g>'


def waves(width, height):
    row = "q6.25-12 12.5 0" + "t12.5 0" * round(width / 12.5)
    rows = "".join(f"M{-width // 2} {y}{row}" for y in range(-height // 2 + 12, height // 2, 18))
    return f'<path d="{rows}" fill="none" stroke="#c6dba6" stroke-width="2.2" stroke-opacity=".3"/>'


BELL = ('<circle cy="-39" r="7" fill="none"/><circle cy="37" r="9"/>'
        '<path d="M-33 25C-24 16-23 4-22-8C-21-27-12-37 0-37C12-37 21-27 22-8C23 4 24 16 33 25'
        'C36 28 35 33 30 33H-30C-35 33-36 28-33 25Z"/><path d="M-25 19H25"/>')
KEY = ('<path fill-rule="evenodd" d="M-13 3V46H21V33H12V27H21V14H3V3A25.5 25.5 0 1 0-13 3Z'
       'M-5-32A10.5 10.5 0 1 1-5-11A10.5 10.5 0 1 1-5-32Z"/>')
MOON = '<path d="M34-37A44 44 0 1 0 34 37A34 34 0 1 1 34-37Z"/>'
HAT = '<path d="M-20 20L-8-38L14-30L20 20Z"/><ellipse cy="22" rx="40" ry="11"/>'

SUITS = [Suit("Bells", BELL, rays), Suit("Keys", KEY, lattice), Suit("Moons", MOON, rings),
         Suit("Hat", HAT, waves)]
