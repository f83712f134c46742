/*
 * Checks how typed text is read as a friend's name and number, with null where it can't be.
 */
using ravirorade.menus.prompts.behaviours;

namespace Tests.Friends;

public class WantedFriendTests
{
    /// <summary>
    /// Exactly four digits must stand apart at the end: "Ada von 2000 1234" splits before 1234,
    /// while "Ada1990" has no separator and gives null. Text with an e-mail address stays as it is.
    /// </summary>
    [TestCase("Ada+1234", "Ada+1234")]
    [TestCase(" ada +1234 ", "ada+1234")]
    [TestCase("Ada 1234", "Ada+1234")]
    [TestCase("Ada+۱۲۳۴", "Ada+1234")]
    [TestCase("Ada1990", null)]
    [TestCase("Ada von 2000 1234", "Ada von 2000+1234")]
    [TestCase("ada 1234@example.org", "ada 1234@example.org")]
    [TestCase("ada@example.org1234", "ada@example.org1234")]
    [TestCase("Ada", null)]
    [TestCase("Ada 123", null)]
    [TestCase("Ada 12345", null)]
    [TestCase("1234", null)]
    [TestCase("+1234", null)]
    public void A_name_with_its_digits_is_understood_however_it_is_typed(string typed, string? friend) =>
        Assert.That(WantedFriend.Read(typed), Is.EqualTo(friend));
}
