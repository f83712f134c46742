/*
 * Checks the text helpers: joining, shortening, cleaning, converting, comparing and sorting. The
 * simple conversions stand as pairs of actual and expected text in one table; those that can
 * throw, share instances or need several steps have tests of their own.
 */
using Utils;

namespace Tests.utilities.text;

public class StringUtilTests
{
    private static readonly TestCaseData[] texts =
    [
        new(new object?[] { 1, null, 3 }.mkString("[", null, "]"), "[1,,3]"),
        new(((string[]?)null).mkString("[", null, "]"), "[]"),
        new(new[] { "a", "b" }.JoinString("; "), "a; b"),
        new("abcde".Ellipsify(5, "…"), "abcde"),
        new("abcde".Ellipsify(4, "…"), "abcd…"),
        new("Señor Élan".RemoveDiacritics(), "Senor Elan"),
        new("\uFEFF\u200Ea\u200Eb".RemoveUnicodeFormatting(), "a\u200Eb"),
        new(@"a\nb<br>c".ParseNewLines(), "a\nb\nc"),
        new(StringUtil.IntToString(1024), "1024"),
        new(StringUtil.IntToString(-5), "-5"),
        new(StringUtil.GetString(StringUtil.GetBytes("a\uD800ß")), "a\uD800ß"),
        new(Convert.ToHexString(StringUtil.HexStringToBytes("0aFF 7")), "0AFF07"),
    ];

    [TestCaseSource(nameof(texts))]
    public void Texts_come_out_as_expected(string actual, string expected) => Assert.That(actual, Is.EqualTo(expected));

    /// <summary>
    /// Either text may be the beginning of the other, so only the shorter length is compared and an
    /// empty text matches anything.
    /// </summary>
    [TestCase("abc", "ab", true)]
    [TestCase("ab", "abc", true)]
    [TestCase("", "abc", true)]
    [TestCase("abc", "abd", false)]
    public void The_fast_start_works_both_ways(string a, string b, bool starts)
    {
        Assert.That(a.FastStartsWith(b), Is.EqualTo(starts));
        // Reversing both texts turns a common start into a common end, so the same cases serve
        // FastEndsWith.
        Assert.That(Reverse(a).FastEndsWith(Reverse(b)), Is.EqualTo(starts));
    }

    /// <summary>
    /// SameAs asks for the very same string instance, here even across the int and ulong overloads.
    /// </summary>
    [Test]
    public void Small_numbers_share_their_text() => Assert.That(StringUtil.IntToString(1023), Is.SameAs(StringUtil.IntToString(1023ul)));

    [Test]
    public void Broken_hexadecimal_texts_are_refused()
    {
        // Three digits don't form whole bytes, "xy" has the right length but no hexadecimal
        // digits, and a single byte is only half a char.
        Assert.That(() => StringUtil.HexStringToBytes("abc"), Throws.InvalidOperationException);
        Assert.That(() => StringUtil.HexStringToBytes("xy"), Throws.TypeOf<FormatException>());
        Assert.That(() => StringUtil.GetString([1]), Throws.ArgumentException);
    }

    [Test]
    public void Titles_sort_without_their_articles()
    {
        string[] titles = ["The Witch", "A Bell", "Another Day", "The"];

        // The titles sort as if they were "", "Another Day", "Bell" and "Witch": "Another" is not
        // treated as an article, and a lone "The" comes first.
        Assert.That(titles.Order(new StringUtil.NonSortArticleComparer()), Is.EqualTo(new[] { "The", "Another Day", "A Bell", "The Witch" }));
    }

    private static string Reverse(string text) => string.Concat(text.Reverse());
}
