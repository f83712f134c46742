/*
 * Checks how ConfigFile splits a line into key and value and how it looks keys up, using text
 * handed over directly and, in one test, a path where no file exists.
 */
using zyv.core;

namespace Tests.runtime.configuration;

public sealed class ConfigFileTests
{
    /// <summary>
    /// The first equals sign splits, so "a=b=c" gives "a" and "b=c". A comment mark counts only at
    /// the very start of the line: with two spaces before it, "# kept" is a key.
    /// </summary>
    [TestCase("a=b=c", "a", "b=c")]
    [TestCase("  GatewayURL = https://example.org  ", "GatewayURL", "https://example.org")]
    [TestCase("empty=", "empty", "")]
    [TestCase("  # kept=1", "# kept", "1")]
    [TestCase("#comment=1", null, null)]
    [TestCase("//comment=1", null, null)]
    [TestCase("=value", null, null)]
    [TestCase("   =value", null, null)]
    [TestCase("no value", null, null)]
    [TestCase("", null, null)]
    public void A_line_gives_a_key_and_a_value_or_nothing(string line, string? key, string? value)
    {
        Assert.That(ConfigFile.TrySplitLine(line, out var foundKey, out var foundValue), Is.EqualTo(key is not null));
        Assert.That((foundKey, foundValue), Is.EqualTo((key, value)));
    }

    [Test]
    public void The_first_value_of_a_key_counts_whatever_its_case()
    {
        // The text mixes the endings \r, \r\n and \n, each of which must end a line.
        var file = ConfigFile.FromFileContents("url=first\rURL=second\r\nother=1\nurl=third");
        Assert.That(file.Get("Url"), Is.EqualTo("first"));
        Assert.That(file.Select(pair => pair.Key), Is.EqualTo(new[] { "url", "other" }));
        Assert.That(file.Get(null), Is.Null);
    }

    [Test]
    public void A_missing_file_is_an_empty_one() =>
        Assert.That(new ConfigFile(Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString())), Is.Empty);
}
