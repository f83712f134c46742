/*
 * Checks how colours are read from hex text and packed into alpha, red, green and blue bytes.
 */
using Stage;
using zyv.core;

namespace Tests;

public sealed class ColorUtilTests
{
    /// <summary>
    /// Each pair of digits is read by itself: in the third case G0 is unreadable and gives 00,
    /// while the space before A is skipped and gives 0A.
    /// </summary>
    [TestCase("#FF8000", 0xFFFF8000)]
    [TestCase("ff8000", 0xFFFF8000)]
    [TestCase("G0 A10", 0xFF000A10)]
    [TestCase("#FFF", 0xFF000000)]
    [TestCase(null, 0xFF000000)]
    public void Colours_are_read_from_text_and_what_is_unreadable_is_black(string? text, uint packed) =>
        Assert.That(ColorUtil.Hex(text).ToUint(), Is.EqualTo(packed));

    [Test]
    public void Packing_rounds_and_cuts_off_where_the_byte_form_truncates_and_wraps()
    {
        var colour = new Colour(1.2f, 0.5f, -0.1f);

        Assert.That(colour.ToUint(), Is.EqualTo(0xFFFF8000));
        // 1.2 * 255 = 306 wraps to 50, 127.5 is cut to 127, and -25.5 is cut to -25 and wraps to
        // 231.
        Assert.That(colour.ToColor32(), Is.EqualTo(new ByteColour(50, 127, 231)));
        Assert.That(ColorUtil.RGB(0x11, 0x22, 0x33, 0x44).ToUint(), Is.EqualTo(0x44112233));
    }
}
