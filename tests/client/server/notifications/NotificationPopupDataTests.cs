/*
 * Checks how the body of a notice is chosen from numbered texts by the count of other players,
 * with the player's own screen name left out.
 */
using Vesk.attributes;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.account;
using zyv.core.notifications;

namespace Tests;

public sealed class NotificationPopupDataTests : ClientTest
{
    [SetUp]
    public void InstallTexts()
    {
        // Null drops the texts of earlier tests; the next read yields a localizer that can be
        // filled again.
        L.Localizer = null;
        L.Localizer.SetPairs([new("turn.1", "Your turn"), new("turn.3", "{0} and {1} wait"), new("turn.4", "{0}, {1} and others wait")]);
    }

    [TearDown]
    public void ForgetTexts() => L.Localizer = null;

    /// <summary>
    /// No names give turn.1, two give turn.3 and five give turn.4. In the second case Bob is
    /// trimmed and Zoe, the player's own name, is dropped, while zoe differs in case and stays.
    /// </summary>
    [TestCase("", "Your turn")]
    [TestCase(" Bob |Zoe|zoe", "Bob and zoe wait")]
    [TestCase("Ann|Bob|Cid|Dot|Eve", "Ann, Bob and others wait")]
    public void The_text_fits_the_number_of_players_and_names_the_others(string names, string body)
    {
        var attributes = new MutableAttributes();
        attributes.GetAttribute(CoreAttributes.ScreenName).Value = "Zoe";
        Managers.Add(new AccountProvider { Initialized = true }).Account = new AccountComponent(new AccountID(Guid.NewGuid()), attributes, "zoe@example.org");

        var data = new NotificationPopupData("title", "turn", names.Split('|', StringSplitOptions.RemoveEmptyEntries), gameID: null, isActionable: false);

        Assert.That(data.Body, Is.EqualTo(body));
    }
}
