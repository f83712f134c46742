using ravirorade.data;
using tricks.match;
using tricks.vesk.networking;
using Vesk;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.notifications;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>What players read where somebody is named: the game's own names in their language, and people's as they were typed.</summary>
public sealed class PlayerNamesTests : LobbyTest
{
    [TestCase("Error", "Error")]
    [TestCase("Cancel", "Cancel")]
    [TestCase("confirm", "confirm")]
    [TestCase("lesson.alone", "lesson.alone")]
    [TestCase("Success", "Success")]
    [TestCase("players.computer", "Ordinateur")]
    public void Only_names_of_the_game_are_translated(string name, string shown)
    {
        string[] keys = ["error", "cancel", "confirm", "lesson.alone", "success"];
        L.Localizer.SetPairs([.. keys.Select(static key => KeyValuePair.Create(key, "A text")), new("players.computer", "Ordinateur"), new("says.2", "{0}"), new("multiplayer.declined", "{0}")]);
        var player = new AccountID();
        var listed = new ReconnectableGameData(new SaveMetaData { gameID = new GameID(), names = [Mira, new() { accountID = player, username = name }] });
        var declined = CalledOffGame.NewMessage(new TricksGameResults { results = [new() { accountID = player, playerName = name }] });

        Assert.That(listed.OpponentName, Is.EqualTo(shown));
        Assert.That(new NotificationPopupData("title", "says", [name], gameID: null, isActionable: false).Body, Is.EqualTo(shown));
        Assert.That(declined.PromptData.GetOne<BasicDescription>().Description, Is.EqualTo(shown));
    }
}
