"""What all our drawings share: colours, toothed wheels, the star, and how a file is written."""
from math import cos, pi, sin
from pathlib import Path

ART = Path(__file__).resolve().parent

INK, PORCELAIN, LACQUER = "#1b1830", "#fbf3e1", "#123b44"
BRASS_LIGHT, BRASS, BRASS_DARK = "#ffe3a1", "#e8b44c", "#a9741f"

BRASS_SHINE = (f'<linearGradient id="brass" x2="0" y2="1"><stop offset="0" stop-color="{BRASS_LIGHT}"/>'
               f'<stop offset=".5" stop-color="{BRASS}"/><stop offset="1" stop-color="#c98a2c"/></linearGradient>')
STAR = "M0-15L3.6-3.6L15 0L3.6 3.6L0 15L-3.6 3.6L-15 0L-3.6-3.6Z"


def gear(cx, cy, root, tip, teeth, foot=.4, head=.25):
    """Outline of a toothed wheel. `foot` and `head` are half a tooth's width, as shares of its step."""
    step = 2 * pi / teeth
    points = []
    for i in range(teeth):
        for radius, turn in ((root, -foot), (tip, -head), (tip, head), (root, foot)):
            angle = (i + turn) * step - pi / 2
            points.append(f"{cx + radius * cos(angle):.1f} {cy + radius * sin(angle):.1f}")
    return "M" + "L".join(points) + "Z"


def polar(radius, degrees):
    """A point round 0,0; 0 degrees is right, 90 is down."""
    return f"{radius * cos(degrees * pi / 180):.1f} {radius * sin(degrees * pi / 180):.1f}"


def star(x, y, size, fill, more=""):
    return f'<path transform="translate({x} {y}) scale({size})" d="{STAR}" fill="{fill}"{more}/>'


def write(name, view, body):
    """Writes one drawing. `view` is x, y, width and height, or only the last two."""
    x, y, width, height = view if len(view) == 4 else (0, 0, *view)
    links = ' xmlns:xlink="http://www.w3.org/1999/xlink"' if "xlink:" in body else ""
    size = f'width="{width}" height="{height}" viewBox="{x} {y} {width} {height}"'
    text = f'<svg xmlns="http://www.w3.org/2000/svg"{links} {size}>{body}</svg>\n'
    path = ART / f"{name}.svg"
    path.parent.mkdir(exist_ok=True, parents=True)
    path.write_text(text.replace("><g", ">\n<g"), encoding="utf-8")
