/*
 * Tests how text is laid out: where lines break, in which direction words run, and where plates,
 * icons, links and carets lie. Most tests give the shared Typesetter a text and a frame and read
 * the layout's lines. A line's Stops hold the place before each char, so their order tells the
 * direction of reading. Others ask a FontFace directly, whose Shape measures in units of the type
 * size, and multiply by Body.Size to compare. Places count upwards, so lines further down have
 * negative ones.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;

namespace Tests;

public class TypesetterTests
{
    private static readonly TextStyle Body = new("Open Sans", 20);

    /// <summary>
    /// A bar in the expected text marks a break. The blank or hyphen stays at the end of its line,
    /// a line feed belongs to neither line, and a text that ends in one has an empty line after it.
    /// A no-break space holds its words together, and a word breaks inside when it is wider than
    /// the frame.
    /// </summary>
    [TestCase("one two three", 1000, "one two three")]
    [TestCase("one two three", 80, "one two |three")]
    [TestCase("one two three", 52, "one |two |three")]
    [TestCase("one\ntwo", 1000, "one|two")]
    [TestCase("one\n", 1000, "one|")]
    [TestCase("two-faced", 60, "two-|faced")]
    [TestCase("Bad\u00A0Luck wins", 90, "Bad\u00A0Luck |wins")]
    [TestCase("mmmmmm", 60, "mmm|mmm")]
    [TestCase("", 50, "")]
    public void Lines_break_between_words_and_within_them_only_in_need(string text, float width, string expected)
    {
        var layout = Typesetter.Shared.Layout(text, Body, new TextFrame { Width = width });

        Assert.That(string.Join('|', layout.Lines.Select(line => text.Substring(line.Start, line.Length))), Is.EqualTo(expected));
        Assert.That(layout.Size.X, Is.LessThanOrEqualTo(width + 0.1f));
        Assert.That(layout.Size.Y, Is.EqualTo(Typesetter.Shared.MetricsOf(Body).Height * layout.Lines.Count).Within(0.01));
    }

    [TestCase("m")]
    [TestCase("AVToffice,")]
    [TestCase("re\u0301sume\u0301")]
    [TestCase("שלום")]
    public void A_very_long_word_looks_as_if_it_was_shaped_at_once(string part)
    {
        var word = string.Concat(Enumerable.Repeat(part, 700 / part.Length));
        // Shape takes the 700 or so chars in one go and so gives the measure: wherever the
        // typesetter cuts a long word for its work, pairs like AV, letters like ffi and accents
        // must lie as if it hadn't.
        var expected = Regular().Shape(word).Stops;

        var line = Typesetter.Shared.Layout(word, Body).Lines.Single();

        Assert.That(line.Stops, Is.EqualTo(expected.Select(stop => stop * Body.Size)).Within(0.02));
    }

    /// <summary>Time can't be measured on a busy machine, but what is shaped again and again also fills the memory.</summary>
    [TestCase("x")]
    [TestCase("https://example.org/")]
    [TestCase("ש")]
    [TestCase("e\u0301\u0323")]
    public void The_work_for_a_word_grows_only_with_its_length(string part)
    {
        // A short word first, so that what is made once, such as caches, isn't counted.
        Lay(100);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Lay(20_000);
        // That is about 1000 bytes for each char. If each line shaped the whole rest of the word
        // again, hundreds of lines would go over thousands of letters each and pass this limit by
        // far.
        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.LessThan(20_000_000));

        void Lay(int length) => Typesetter.Shared.Layout(string.Concat(Enumerable.Repeat(part, length / part.Length)), Body, new TextFrame { Width = 300 });
    }

    /// <summary>
    /// Widths are compared: a missing letter is as wide as the replacement sign, a family of four
    /// joined people gets one sign and not four, and a missing accent or keycap adds nothing.
    /// </summary>
    [TestCase("a\uE000", "a\uFFFD")]
    [TestCase("👩‍👩‍👧‍👦", "\uFFFD")]
    [TestCase("מִרְיָ֑ם", "מִרְיָם")]
    [TestCase("1️⃣", "1")]
    public void A_letter_that_no_font_has_leaves_a_sign_and_an_accent_nothing(string text, string shown) =>
        Assert.That(Regular().Shape(text).Width, Is.EqualTo(Regular().Shape(shown).Width).Within(0.001));

    [Test]
    public void Thousands_of_accents_on_one_letter_stay_near_it()
    {
        var word = Regular().Shape("a" + new string('\u0301', 1000));
        // Stacked one above the other, a thousand accents would climb far beyond twice the type
        // size. The lower bound makes sure that they are raised at all.
        Assert.That(word.Places.Max(place => Math.Abs(place.Y)), Is.InRange(0.1f, 2f));
    }

    [Test]
    public void Words_that_are_read_from_right_to_left_follow_each_other_that_way()
    {
        var layout = Typesetter.Shared.Layout("אחת שתיים שלוש", Body, new TextFrame { Width = 100 });

        // The first two words with their blank are chars 0 to 8, and the third starts at 10 on a
        // line of its own. The blank at 9 ends the first line, so its stop is left out of the
        // check.
        Assert.That(layout.Lines.Select(line => line.Start), Is.EqualTo(new[] { 0, 10 }));
        Assert.That(layout.Lines[0].Stops.Take(9), Is.Ordered.Descending);
    }

    [Test]
    public void A_blank_parts_a_word_that_is_read_from_right_to_left_from_the_next_on_its_right()
    {
        var stops = Typesetter.Shared.Layout("שלום Ada", Body).Lines.Single().Stops;

        // The Hebrew word begins at its right edge, which is stop 0, and Ada begins at stop 5.
        // Between them lies just the blank, whose width is what "a a" has more than "aa".
        Assert.That(stops[5] - stops[0], Is.EqualTo(Width("a a") - Width("aa")).Within(0.01));
    }

    [TestCase("שלום+1003", 4)]
    [TestCase("۱۲", 0)]
    public void A_number_is_read_from_left_to_right_in_Hebrew_and_Persian_too(string word, int start)
    {
        var stops = Typesetter.Shared.Layout(word, Body).Lines.Single().Stops;

        // Start is the index where the number begins, with its plus sign; from there on the stops
        // must go to the right.
        Assert.That(stops.Skip(start), Is.Ordered.Ascending);
    }

    [TestCase("ב-3 סיבובים")]
    [TestCase("ש\u0301לום")]
    public void Neither_a_single_digit_nor_an_accent_parts_a_word_that_is_read_from_right_to_left(string text)
    {
        // A lone digit has no order of its own that could turn the stops round, as a longer number
        // would. Neighbours may be equal here, so an accent can share the place of its letter.
        Assert.That(Typesetter.Shared.Layout(text, Body).Lines.Single().Stops, Is.Ordered.Descending);
    }

    /// <summary>
    /// NKo digits run from right to left even in a number of several, unlike the two Persian digits
    /// above.
    /// </summary>
    [TestCase("۳")]
    [TestCase("߁߂")]
    public void A_single_Persian_digit_and_numbers_in_NKo_follow_their_words_from_right_to_left(string digits) =>
        Assert.That(Regular().Shape(digits).IsRightToLeft);

    [Test]
    public void Runs_of_one_word_stay_together_and_accents_join_their_letters()
    {
        TextRun[] runs = [new("one ", Body), new("tw", Body with { Weight = FontWeight.Bold }), new("o", Body)];

        // The word "two" is spread over two runs, yet the break comes before its first letter, at
        // 4 counted through all runs, and not where the look changes.
        Assert.That(Typesetter.Shared.Layout(runs, new TextFrame { Width = 60 }).Lines[1].Start, Is.EqualTo(4));
        Assert.That(Width("re\u0301sume\u0301"), Is.EqualTo(Width("résumé")));
    }

    [Test]
    public void A_word_wider_than_its_frame_breaks_between_letters_of_different_looks()
    {
        // Six runs of one letter each have to break as the single run "mmmmmm" does at this width,
        // after the third.
        var letters = Enumerable.Repeat(new TextRun("m", Body), 6).ToArray();

        Assert.That(Typesetter.Shared.Layout(letters, new TextFrame { Width = 60 }).Lines.Select(line => line.Start), Is.EqualTo([0, 3]));
    }

    [TestCase(".", 0.06f)]
    [TestCase(",", 0.06f)]
    [TestCase("s", 0.12f)]
    public void Only_punctuation_moves_up_to_the_plate_before_it(string sign, float gap)
    {
        TextRun[] runs = [new("Moons", Body with { Plate = PanelLook.Plain(Colour.White) }), new(sign, Body)];

        var layout = Typesetter.Shared.Layout(runs, new TextFrame { Width = 1000 });

        // What is left of the width without the sign is where the sign begins. From the plate's
        // right edge to there it is 0.06 * 20 = 1.2 for punctuation and 2.4 for a letter.
        Assert.That(layout.Size.X - Width(sign) - layout.Plates.Single().Area.Right, Is.EqualTo(gap * Body.Size).Within(0.01));
    }

    [Test]
    public void What_has_no_room_ends_in_dots()
    {
        var height = Typesetter.Shared.MetricsOf(Body).Height;
        var frame = new TextFrame { Width = 100, Height = height * 2, Truncates = true };

        var layout = Typesetter.Shared.Layout("one two three four five six seven", Body, frame);

        Assert.That(layout.IsTruncated);
        Assert.That(layout.Lines, Has.Count.EqualTo(2));
        Assert.That(layout.Size.X, Is.LessThanOrEqualTo(100.1f));
        // The same frame leaves a text that fits whole, so Truncates only permits a cut.
        Assert.That(Typesetter.Shared.Layout("one two", Body, frame).IsTruncated, Is.False);
    }

    [Test]
    public void A_label_shrinks_until_it_fits_its_button()
    {
        // The label is a quarter wider than its frame, so it needs a scale of 0.8, which is above
        // the smallest one allowed. A shorter label stays at 1 and isn't enlarged to fill the
        // frame.
        var frame = new TextFrame { Width = Width("Continue") * 0.8f, Height = 30, SmallestScale = 0.5f };

        var layout = Typesetter.Shared.Layout("Continue", Body, frame);

        Assert.That(layout.Scale, Is.EqualTo(0.8f).Within(0.01));
        Assert.That(layout.Lines, Has.Count.EqualTo(1));
        Assert.That(Typesetter.Shared.Layout("Go", Body, frame).Scale, Is.EqualTo(1));
    }

    [TestCase(Alignment.TopLeft, 0, 0)]
    [TestCase(Alignment.Centre, 0.5f, 0.5f)]
    [TestCase(Alignment.BottomRight, 1, 1)]
    public void Text_lies_in_its_frame_as_asked(Alignment alignment, float column, float row)
    {
        var layout = Typesetter.Shared.Layout("Moon", Body, new TextFrame { Width = 200, Height = 100, Alignment = alignment });

        // The free room is shared out by column and row. A text 60 wide would start at (200 - 60)
        // * 0.5 = 70 when centred; the top is negative because places count upwards.
        Assert.That(layout.Lines[0].Stops[0], Is.EqualTo((200 - layout.Size.X) * column).Within(0.01));
        Assert.That(layout.Lines[0].Top, Is.EqualTo(-(100 - layout.Size.Y) * row).Within(0.01));
    }

    [Test]
    public void A_caret_finds_its_place_and_back()
    {
        var layout = Typesetter.Shared.Layout("first line\nsecond office", Body);

        // Runs up to the length itself, the place behind the last letter. Carets 10 and 11 lie on
        // either side of the line feed and must stay apart, and so must those within "ffi".
        for (var caret = 0; caret <= "first line\nsecond office".Length; caret++)
            Assert.That(layout.CaretAt(layout.PlaceOf(caret)), Is.EqualTo(caret));
    }

    [Test]
    public void Icons_and_links_have_their_places_in_the_line()
    {
        var bell = new Sprite(new BlankTexture(), new Rect(0, 0, 20, 10));
        TextRun[] runs = [new("Play ", Body), TextRun.OfIcon(bell, Body), new(" now", Body) { Link = "rules" }];

        var layout = Typesetter.Shared.Layout(runs, new TextFrame());

        // The icon becomes as high as the type, 20, and keeps its shape of two to one. It takes
        // one place in the text, number 5, right behind "Play ".
        Assert.That(layout.Icons.Single().Area.Size, Is.EqualTo(new Vector2(40, 20)));
        Assert.That(layout.Icons.Single().Area.Left, Is.EqualTo(layout.PlaceOf(5).X).Within(0.01));
        Assert.That(layout.LinkAt(new Vector2(layout.Size.X - 5, -10)), Is.EqualTo("rules"));
        Assert.That(layout.LinkAt(new Vector2(5, -10)), Is.Null);
    }

    [Test]
    public void An_unknown_font_is_named() =>
        Assert.That(() => Width("x", new TextStyle("Comic", 10)), Throws.TypeOf<KeyNotFoundException>().With.Message.Contains("Comic"));

    private static FontFace Regular() => new(SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", "OpenSans-Regular.ttf")));

    private static float Width(string text, TextStyle? style = null) => Typesetter.Shared.Layout(text, style ?? Body).Size.X;

    private sealed class BlankTexture() : Texture("blank", 20, 10)
    {
        public override byte[] ToPng(float scale) => [];
    }
}
