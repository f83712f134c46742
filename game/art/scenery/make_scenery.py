"""
Writes what stands round the cards: table, rooms, and the parts of controls that are more than a panel.

    cd game/art && /usr/bin/python3 -m scenery.make_scenery

Sizes are pixels in a window of 1280 x 800. What turns is drawn round the middle of its picture.
Where each piece goes stands in the code: game/table, game/rooms and game/skins.
"""
from cards.suits import SUITS
from cards.wheel import mark
from shapes import (BRASS, BRASS_DARK, BRASS_LIGHT, BRASS_SHINE, INK, LACQUER, PORCELAIN, STAR, gear, polar, star,
                    write)

SHINE = f"<defs>{BRASS_SHINE}</defs>"
ROUND = 'stroke-linejoin="round" stroke-linecap="round"'
BRASS_LINE = f'fill="none" stroke="{BRASS}" {ROUND}'


def inked(width):
    return f'stroke="{INK}" stroke-width="{width}" {ROUND}'


def around(view):
    """A picture whose middle is 0,0."""
    width, height = view
    return -width / 2, -height / 2, width, height


# The table ------------------------------------------------------------------------------------

def engraving():
    """Lines cut into the lacquer, round the ring on the table or the clock in a room."""
    circles = {262: .3, 270: .3, 345: .2, 430: .16, 438: .16, 540: .12, 660: .1, 668: .1, 800: .08}
    rings = "".join(f'<circle r="{radius}" stroke-opacity="{shade}"/>' for radius, shade in circles.items())
    minutes = "".join(f"M{polar(430, a)}L{polar(470, a)}" if a % 15 == 0 else f"M{polar(438, a)}L{polar(452, a)}"
                      for a in range(0, 360, 3))
    spokes = "".join(f"M{polar(470, a + 7.5)}L{polar(1000, a + 7.5)}" for a in range(0, 360, 15))
    # Where no screen has words on the bare lacquer, such as those below the deck.
    places = [(375, 100, .6), (-274, 274, .6), (-375, -100, .6), (-155, 580, .8)]
    stars = "".join(star(x, y, size, BRASS) for x, y, size in places)
    write("table/engraving", around((2000, 1200)),
          f'<g {BRASS_LINE}>{rings}<path d="{minutes}" stroke-width="1.2" stroke-opacity=".2"/>'
          f'<path d="{spokes}" stroke-opacity=".12"/></g><g fill-opacity=".32">{stars}</g>')


def faint_wheel():
    """Lies half outside the corners of the table."""
    spokes = "".join(f"M{polar(38, a)}L{polar(123, a)}" for a in range(12, 360, 60))
    write("table/faint-wheel", around((332, 332)),
          f'<g {BRASS_LINE} stroke-width="1.4" stroke-opacity=".2"><path d="{gear(0, 0, 150, 164, 26)}"/>'
          f'<circle r="123"/><circle r="38"/><path d="{spokes}"/></g>')


def ring():
    """The play area: a wheel whose right side has room for the sockets of the tricks."""
    spokes = "".join(f"M{polar(40, a)}L{polar(156, a + side)}" for a in range(0, 360, 10) for side in (38, -38))
    notches = "".join(f"M{polar(172, a)}L{polar(194, a)}" if i % 2 == 0 else f"M{polar(176, a)}L{polar(188, a)}"
                      for i, a in enumerate(range(108, 253, 6)))
    write("table/ring", around((424, 424)),
          '<defs><radialGradient id="well"><stop offset="0" stop-opacity=".4"/>'
          '<stop offset="1" stop-opacity=".53"/></radialGradient></defs>'
          f'<g {BRASS_LINE}><path d="{gear(0, 0, 203, 210, 60)}M165 0A165 165 0 0 0-165 0A165 165 0 0 0 165 0Z" fill="#000" fill-opacity=".55" fill-rule="evenodd" stroke-width="1.8"/>'
          '<circle r="199" stroke-opacity=".5"/><circle r="165" fill="url(#well)" stroke-width="2"/>'
          f'<circle r="159" stroke-opacity=".5"/><path d="{spokes}" stroke-opacity=".13"/>'
          f'<path d="{notches}" stroke-width="1.8" stroke-opacity=".6"/></g>')


def pointer():
    """Turns round the ring's middle to whoever is to play; drawn pointing down."""
    write("table/pointer", around((30, 440)),
          f'{SHINE}<path d="M0 217L11 190L0 174L-11 190Z" fill="url(#brass)" {inked(2)}/>')


def arrow_head():
    """The end of a clock's hand, drawn pointing up. Its stem is open below, and lit like the rest of the hand."""
    leaf = "M-7 124V98C-16 106-30 97-30 80C-30 56-7 38 0 3C7 38 30 56 30 80C30 97 16 106 7 98V124"
    write("table/arrow-head", (-33, 0, 66, 124),
          f'<defs><linearGradient id="edge" gradientUnits="userSpaceOnUse" x1="-7" x2="7"><stop offset="0" stop-color="{BRASS_LIGHT}"/>'
          f'<stop offset=".5" stop-color="{BRASS}"/><stop offset="1" stop-color="#c98a2c"/></linearGradient></defs>'
          f'<path d="{leaf}" fill="url(#edge)" {inked(3)}/>'
          f'<path d="M0 44C5 58 16 66 16 78C16 88 6 91 0 82C-6 91-16 88-16 78C-16 66-5 58 0 44Z" fill="{LACQUER}" {inked(2)}/>')


def timer():
    """A little clock for a player's plate, in three layers: of the middle one only the time that is left is shown."""
    marks = "".join(f'<path transform="rotate({30 * hour})" d="M0-18V{-13 if hour % 3 == 0 else -15.5}"/>' for hour in range(12))
    write("table/timer", around((56, 56)),
          f'{SHINE}<g {inked(2)}><path d="{gear(0, 0, 23, 26.5, 16)}" fill="url(#brass)"/><circle r="18.5" fill="{PORCELAIN}"/></g>')
    write("table/timer-time", around((56, 56)), '<circle r="17.6" fill="#c8452e"/>')
    write("table/timer-marks", around((56, 56)), f'<g {inked(1.5)}>{marks}<circle r="2.8" fill="{BRASS}"/></g>')


# Rooms ----------------------------------------------------------------------------------------

def rail():
    """The figures stand on it. Wide enough for every window; what is too much lies outside."""
    wide = 3840
    teeth = "".join(f"M{x} 20h16l4 13h-24Z" for x in range(0, wide, 32))
    rivets = "".join(f'<circle cx="{x}" cy="10" r="3"/>' for x in range(24, wide, 32))
    write("rooms/rail", (0, -2, wide, 37),
          f'{SHINE}<path d="{teeth}" fill="{BRASS}" {inked(2.8)}/>'
          f'<path d="M-4 0H{wide + 4}V20H-4Z" fill="url(#brass)" {inked(3.2)}/><g fill="{INK}">{rivets}</g>')


def wheel_frame(root, tip, teeth, rim, plate):
    """The toothed rim that the clock, the lock and the shutter share, round a lacquer plate."""
    return (f'<g {inked(3.4)}><path d="{gear(0, 0, root, tip, teeth)}" fill="#b9822f"/>'
            f'<circle r="{rim}" fill="url(#brass)"/><circle r="{plate}" fill="{LACQUER}"/></g>')


def clock():
    """The lower half stays without marks: figures stand before it."""
    minutes = "".join(f"M{polar(230 if a % 30 == 0 else 238, a)}L{polar(246, a)}" for a in range(0, 360, 6))
    beams = "".join(f'<path transform="rotate({a})" d="M-5-52L0-{215 if a % 30 else 170}L5-52Z"/>'
                    for a in range(0, 360, 15))
    hours = "".join(hour_mark(a, SUITS[i % 3]) for i, a in enumerate(range(180, 361, 30)))
    write("rooms/clock", around((740, 740)),
          f'<defs>{BRASS_SHINE}<radialGradient id="face"><stop offset="0" stop-color="#fff3cf"/>'
          '<stop offset=".7" stop-color="#f8dd9f"/><stop offset="1" stop-color="#eebd62"/></radialGradient></defs>'
          f'{wheel_frame(354, 367, 72, 344, 320)}<circle r="260" fill="url(#face)" {inked(3.4)}/>'
          f'<g fill="none" stroke="{BRASS_DARK}" stroke-width="2.2" {ROUND} stroke-opacity=".72"><circle r="250"/>'
          f'<path d="{minutes}"/></g><g fill="#fff6dc" fill-opacity=".55">{beams}</g>{hours}')


def hour_mark(angle, suit):
    x, y = polar(290, angle).split()
    return (f'<g {inked(3)}><circle cx="{x}" cy="{y}" r="23" fill="{PORCELAIN}"/>'
            f'{mark(suit, float(x), float(y), .31, 8)}</g>')


def hands():
    """Both point up and turn round their middle; the minute hand has the pin that holds them."""
    ring_at = '<circle cy="{}" r="8" fill="#f9e3ad" stroke="{}" stroke-width="5"/>'.format
    write("rooms/hour-hand", around((40, 340)),
          f'<g fill="{INK}"><path d="M10 10L0-150L-10 10Z"/>'
          f'<path d="M0-164L17-126L0-84L-17-126Z"/>{ring_at(-68, INK)}</g>')
    write("rooms/minute-hand", around((48, 470)),
          f'{SHINE}<g fill="{INK}"><path d="M7 10L0-218L-7 10Z"/>'
          f'<path d="M0-232L13-194L0-152L-13-194Z"/>{ring_at(-136, INK)}'
          f'<circle r="20" fill="url(#brass)" stroke="{INK}" stroke-width="3.4"/><circle r="6"/></g>')


def lock():
    """The wheel behind the key where players sign in."""
    stars = "".join(star(*polar(186, a).split(), .9 if a % 90 == 0 else .55, BRASS_LIGHT if a % 90 == 0 else BRASS)
                    for a in range(0, 360, 30))
    keys = SUITS[1]
    write("rooms/lock", around((544, 544)),
          f'<defs>{BRASS_SHINE}<clipPath id="hole"><circle r="160"/></clipPath>'
          f'<radialGradient id="glow"><stop offset="0" stop-color="#fff3d6" stop-opacity=".34"/>'
          f'<stop offset="1" stop-color="#fff3d6" stop-opacity="0"/></radialGradient></defs>'
          f'{wheel_frame(246, 268, 40, 232, 210)}{stars}<g clip-path="url(#hole)">'
          f'<circle r="160" fill="{keys.fixed}"/><g transform="scale(1.5)">{keys.pattern(230, 230)}</g>'
          f'<circle r="160" fill="url(#glow)"/></g><circle r="160" fill="none" {inked(3.4)}/>')


def key():
    """Drawn upright; leans 32 degrees to the right, and to the left while it turns in the lock."""
    parts = ('<circle cy="-84" r="62"/><rect x="-24" y="-26" width="48" height="18" rx="9"/>'
             '<rect x="-18" y="-8" width="36" height="14" rx="6"/><rect x="-12" width="24" height="158" rx="10"/>'
             '<rect x="6" y="84" width="46" height="22" rx="5"/><rect x="6" y="114" width="34" height="18" rx="5"/>'
             '<rect x="6" y="136" width="46" height="22" rx="5"/>')
    write("rooms/key", around((140, 340)),
          f'<g transform="translate(0 -12)"><g fill="{BRASS}"><g {inked(11)}>{parts}</g>{parts}</g>'
          f'<circle cy="-84" r="38" fill="#a9bcdb" {inked(5.5)}/>'
          f'<path transform="translate(0 -84) rotate(-32) scale(2)" d="{STAR}" fill="{BRASS_LIGHT}" {inked(1.9)}/>'
          f'<path d="M-46-98A48 48 0 0 1-14-130M-5 14V140M-14-17H14" fill="none" stroke="#fff6dc" '
          f'stroke-width="5" {ROUND} stroke-opacity=".85"/></g>')


def shutter():
    """Hides the table while the device goes to the other player."""
    blade = "M217 0A217 217 0 0 1 175.6 127.5Q32.3 187.2-14.4 111.1L53.8 98.2Q136.4 132.3 217 0Z"
    blades = "".join(f'<path transform="rotate({36 * i})" d="{blade}" fill="{("#123b44", "#17505b")[i % 2]}"/>'
                     for i in range(10))
    write("rooms/shutter", around((530, 530)),
          f'{SHINE}{wheel_frame(250, 262, 60, 238, 218)}<g stroke="{BRASS}" stroke-width="1.8" {ROUND}>{blades}</g>')


# Parts of controls ----------------------------------------------------------------------------

def slider_knob():
    outline = gear(0, 0, 12, 16, 12)
    write("controls/slider-knob", around((40, 40)),
          f'{SHINE}<g {inked(2)}><path transform="translate(0 2)" d="{outline}" fill="#7c4f12"/>'
          f'<path d="{outline}" fill="url(#brass)"/></g><circle r="4" fill="{INK}"/>')


def spinner():
    """The wheel of teeth turns by 30 degrees, eight times a second, behind a hub that stands still."""
    lit, dark = (0xff, 0xf6, 0xdc), (0x8a, 0x62, 0x22)
    teeth = []
    for i in range(12):
        glow = 1 if i == 0 else max(0, (i - 4) / 8)
        colour = "".join(f"{round(d + (l - d) * glow):02x}" for l, d in zip(lit, dark))
        teeth.append(f'<path transform="rotate({30 * i})" d="M-4.8-18.5L-3.2-28H3.2L4.8-18.5Z" fill="#{colour}"/>')
    write("controls/spinner-teeth", around((60, 60)), f'<g {inked(2)}>{"".join(teeth)}</g>')
    write("controls/spinner-hub", around((60, 60)),
          f'{SHINE}<g {inked(2)}><circle r="20.7" fill="url(#brass)"/><circle r="12.9" fill="{PORCELAIN}"/></g>'
          f'<path transform="scale(.62)" d="{STAR}" fill="{BRASS_DARK}"/>')


def ribbons():
    """Stretched in nine pieces: 46 units at each side of the ribbon keep their shape."""
    write("controls/ribbon", (200, 76),
          f'<path d="M3 2H197L173 38L197 74H3L27 38Z" fill="{LACQUER}" {inked(3.2)}/>'
          '<path d="M16 9H184L164.6 38L184 67H16L35.4 38Z" fill="none" stroke="#e8b44c" stroke-width="1.6" stroke-linejoin="round" opacity=".8"/>')
    write("controls/flag", (84, 38), f'<path d="M2 2H82V36L42 27L2 36Z" fill="#a8311f" {inked(2.6)}/>')


def tips():
    """What leads from a panel to the thing it speaks of; the ivory one covers 3 px of the panel's own line."""
    write("controls/tip-ivory", (38, 42), f'<path d="M38 3L3 21L38 39" fill="#fbf1dc" {inked(3)}/>')
    write("controls/lesson-pointer", (40, 82),
          f'{SHINE}<g transform="translate(20 79)"><g fill="url(#brass)" {inked(3)}>'
          '<path d="M0 0L-17-27L-6-25V-62H6V-25L17-27Z"/><circle cy="-66" r="10"/></g>'
          f'<circle cy="-66" r="3.4" fill="{INK}"/></g>')


def window_icon():
    point = "M0-60L12-18L0 0L-12-18Z"
    points = "".join(f'<path transform="rotate({45 * i})" d="{point}" fill="{(PORCELAIN, BRASS)[i % 2]}"/>'
                     for i in range(8))
    write("window-icon", around((256, 256)),
          f'{SHINE}<rect x="-124" y="-124" width="248" height="248" rx="56" fill="{LACQUER}" {inked(8)}/>'
          f'<path d="{gear(0, 0, 90, 106, 16)}" fill="url(#brass)" {inked(7)}/>'
          f'<circle r="68" fill="{INK}"/>{points}')


if __name__ == "__main__":
    for draw in (engraving, faint_wheel, ring, pointer, arrow_head, timer, rail, clock, hands, lock, key, shutter, slider_knob,
                 spinner, ribbons, tips, window_icon):
        draw()
