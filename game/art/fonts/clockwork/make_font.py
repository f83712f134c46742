"""
Writes ../Clockwork.otf, the game's display letters.

    apt-get install python3-fonttools python3-booleanoperations libharfbuzz-bin
    /usr/bin/python3 make_font.py
    hb-view --font-size 60 -o words.png ../Clockwork.otf "Nächste Runde"

To change a letter, edit its function in small.py, capitals.py, figures.py, signs.py or accents.py;
to change all of them, the measures in parts.py. Then look at whole words in several sizes.
"""
from pathlib import Path

from booleanOperations import union
from fontTools.agl import UV2AGL
from fontTools.feaLib.builder import addOpenTypeFeaturesFromString
from fontTools.fontBuilder import FontBuilder
from fontTools.pens.pointPen import PointToSegmentPen
from fontTools.pens.t2CharStringPen import T2CharStringPen

import characters
from outline import box, moved
from parts import CAP, EM, X
from spacing import bearings, kerning_table

WHITE_SMALL, WHITE_CAPITAL, WHITE_FIGURE = 65, 68, 68       # room at each side; more sets looser
WORD_SPACE, THIN_SPACE = 220, 120
# Characters that look like one we have.
TWINS = {"\u00a0": " ", "\u2009": "\u202f", "\u2011": "-", "\u00ad": "-", "\u02bc": "’"}

# A line is as far from the capitals above as below, so centred text looks centred.
DESCENT = 228
ASCENT = CAP + DESCENT


def main():
    glyphs, plain_of = all_glyphs()
    names = {c: UV2AGL.get(ord(c), f"uni{ord(c):04X}") for c in glyphs}
    shapes = {".notdef": missing()} | {names[c]: glyph for c, glyph in glyphs.items()}

    font = FontBuilder(EM, isTTF=False)
    font.setupGlyphOrder(list(shapes))
    font.setupCharacterMap({ord(c): name for c, name in names.items()} | {ord(c): names[t] for c, t in TWINS.items()})
    font.setupCFF("Clockwork-Regular", {"FullName": "Clockwork", "Weight": "Regular"},
                  {name: char_string(outlines, advance) for name, (outlines, advance) in shapes.items()}, {})
    font.setupHorizontalMetrics({name: (advance, round(box(outlines)[0]) if outlines else 0)
                                 for name, (outlines, advance) in shapes.items()})
    font.setupHorizontalHeader(ascent=ASCENT, descent=-DESCENT, lineGap=0)
    font.setupNameTable({
        "familyName": "Clockwork", "styleName": "Regular", "fullName": "Clockwork", "psName": "Clockwork-Regular",
        "uniqueFontIdentifier": "Clockwork 1.0", "version": "Version 1.0",
        "description": "The display letters of Thirteen Tricks."})
    use_typo_metrics, regular = 1 << 7, 1 << 6
    font.setupOS2(version=4, sTypoAscender=ASCENT, sTypoDescender=-DESCENT, sTypoLineGap=0,
                  usWinAscent=ASCENT, usWinDescent=DESCENT, sxHeight=X, sCapHeight=CAP, usWeightClass=400,
                  achVendID="NONE", fsSelection=use_typo_metrics | regular)
    font.setupPost(underlinePosition=-120, underlineThickness=64)
    plain = {c: glyph for c, glyph in glyphs.items() if c not in plain_of and glyph[0]}
    addOpenTypeFeaturesFromString(font.font, kerning_feature(kerning_table(plain), names, plain_of))
    # The same letters give the same file, byte for byte.
    font.font["head"].created = font.font["head"].modified = 3_800_000_000
    font.font.recalcTimestamp = False

    path = Path(__file__).resolve().parents[1] / "Clockwork.otf"
    font.save(path)
    print(f"{len(glyphs)} characters, {path.stat().st_size // 1024} KB")


def all_glyphs():
    """Outlines and advance of every character, and the plain letter behind each accented one."""
    drawn = characters.letters()
    glyphs = {" ": ([], WORD_SPACE), "\u202f": ([], THIN_SPACE)}
    glyphs |= {c: spaced(c, outlines) for c, outlines in (drawn | characters.joined()).items()}
    plain_of = {}
    for c, (outlines, plain) in characters.accented(drawn).items():
        # An accent may stand out at the sides; the letter below keeps its place.
        shift = box(glyphs[plain][0])[0] - box(drawn[plain])[0]
        glyphs[c] = moved(outlines, shift), glyphs[plain][1]
        plain_of[c] = plain
    for c, (outlines, room) in characters.punctuation().items():
        glyphs[c] = placed(outlines, room, room)
    return glyphs, plain_of


def spaced(character, outlines):
    """The letter at its place, and how far the next one starts."""
    if character.islower():
        return placed(outlines, *bearings(outlines, 0, X, WHITE_SMALL))
    return placed(outlines, *bearings(outlines, 0, CAP, WHITE_FIGURE if character.isdigit() else WHITE_CAPITAL))


def placed(outlines, left, right):
    x0, _, x1, _ = box(outlines)
    return moved(outlines, left - x0), round(x1 - x0 + left + right)


def missing():
    """An empty frame. The game never shows it: a text that lacks a letter goes into the text font."""
    def frame(x0, y0, x1, y1):
        corners = [complex(x0, y0), complex(x1, y0), complex(x1, y1), complex(x0, y1)]
        return list(zip(corners, corners[1:] + corners[:1]))
    inner = [(b, a) for a, b in reversed(frame(110, 60, 390, CAP - 60))]
    return [frame(50, 0, 450, CAP), inner], 500


class Contour:
    """One closed outline in the form in which overlaps are removed."""

    def __init__(self, segments):
        self.segments = [[(round(p.real), round(p.imag)) for p in s] for s in segments]

    def __len__(self):
        return len(self.segments)

    def drawPoints(self, pen):
        pen.beginPath()
        for segment in self.segments:
            if segment[0] == segment[-1] and len(segment) == 2:
                continue
            for point in segment[1:-1]:
                pen.addPoint(point)
            pen.addPoint(segment[-1], "curve" if len(segment) == 4 else "line")
        pen.endPath()


def char_string(outlines, advance):
    """A letter as one clean outline: shapes that overlap would show as hairlines where they meet."""
    pen = T2CharStringPen(advance, None)
    if outlines:
        union([Contour(o) for o in outlines], PointToSegmentPen(pen))
    return pen.getCharString()


def kerning_feature(pairs, names, plain_of):
    """Kerning by classes: an accented letter stands where its plain one would."""
    family = {}
    for c in {c for pair in pairs for c in pair}:
        family[c] = [names[c], *(names[a] for a, plain in plain_of.items() if plain == c)]
    classes = [f"@{names[c]} = [{' '.join(members)}];" for c, members in sorted(family.items())]
    rules = [f"pos @{names[a]} @{names[b]} {move};" for (a, b), move in sorted(pairs.items())]
    return "\n".join(["languagesystem DFLT dflt;", "languagesystem latn dflt;", *classes, "feature kern {", *rules,
                      "} kern;"])


if __name__ == "__main__":
    main()
