/*
 * Checks that a friend code is cut off together with its plus sign while plus signs within the
 * name stay, as in "C++ fan+77", and that null stays null.
 */
using ravirorade.utils;

namespace Tests.ui.widgets.names;

public sealed class SanitizedTextUtilsTests
{
    [TestCase("Ada+1234", "Ada")]
    [TestCase("C++ fan+77", "C++ fan")]
    [TestCase("Ada", "Ada")]
    [TestCase("", "")]
    [TestCase(null, null)]
    public void A_name_is_shown_without_its_friend_code(string? name, string? shown) =>
        Assert.That(SanitizedTextUtils.SanitizedUsername(name), Is.EqualTo(shown));
}
