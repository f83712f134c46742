"""
Writes ../../wordmark.svg: the game's name as a block of two lines, with stars for dots.

    /usr/bin/python3 wordmark.py
"""
from pathlib import Path

from make_font import all_glyphs
from outline import moved, svg
from spacing import kerning_table

IVORY, BRASS_LIGHT, BRASS = "#fbf3e1", "#ffe3a1", "#e8b44c"
STAR = "M0-150C14-66 66-14 150 0C66 14 14 66 0 150C-14 66-66 14-150 0C-66-14-14-66 0-150Z"
STAR_HEIGHT = 700      # its centre above the baseline
WIDTH, HEIGHT = 360, 186


def main():
    glyphs, plain_of = all_glyphs()
    letters = {c: glyph for c, glyph in glyphs.items() if c not in plain_of and glyph[0]}
    kerning = kerning_table(letters)
    lines = (line("Thırteen", 72, letters, kerning, IVORY, BRASS)
             + line("Trıcks", 178, letters, kerning, BRASS_LIGHT, IVORY))
    Path(__file__).resolve().parents[2].joinpath("wordmark.svg").write_text(
        f'<svg xmlns="http://www.w3.org/2000/svg" width="{WIDTH}" height="{HEIGHT}" viewBox="0 0 {WIDTH} {HEIGHT}">'
        f"{lines}</svg>\n", encoding="utf-8")


def line(text, baseline, letters, kerning, fill, star):
    """A line as wide as the block, whose dotted letters wear a star instead."""
    x, outlines, stars = 0, [], ""
    for before, c in zip(" " + text, text):
        x += kerning.get(before + c, 0)
        shape, advance = letters[c]
        outlines += moved(shape, x)
        if c == "ı":
            stars += f'<path transform="translate({x + advance / 2:.0f} {-STAR_HEIGHT})" d="{STAR}" fill="{star}"/>'
        x += advance
    return (f'\n<g transform="translate(0 {baseline}) scale({WIDTH / x:.5f})">'
            f'<path d="{svg(outlines)}" fill="{fill}"/>{stars}</g>')


if __name__ == "__main__":
    main()
