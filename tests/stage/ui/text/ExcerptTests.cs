/*
 * Tests how a text is cut to five characters and two lines.
 */
using Stage.UI;

namespace Tests;

public sealed class ExcerptTests
{
    /// <summary>
    /// The ellipsis counts among the five. The moon takes two characters and is dropped whole, as
    /// is a letter with its accents.
    /// </summary>
    [TestCase(null, null)]
    [TestCase("12345", "12345")]
    [TestCase("123456", "1234…")]
    [TestCase("123🌙6", "123…")]
    [TestCase("e\u0301\u0301\u0301\u0301\u0301\u0301", "…")]
    [TestCase("1\n2\n3", "1\n2…")]
    [TestCase("1\n2", "1\n2")]
    public void A_text_that_is_too_long_ends_behind_a_whole_letter_or_line(string? text, string? expected) =>
        Assert.That(Excerpt.Of(text, mostCharacters: 5, mostLines: 2), Is.EqualTo(expected));
}
