/*
 * Puts one username through five routes to the screen: the opponent's name in a saved game, the
 * friend in a challenge prompt, the name sanitizer, a notification's body and the message about a
 * declined game. The single test loads its own translations first, because names may be looked up
 * in them, and then expects the same text from every route.
 */
using ravirorade.data;
using ravirorade.menus.prompts;
using ravirorade.utils;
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
    /// <summary>
    /// The first five names match a loaded key, some only when case is ignored, and must still come
    /// out as typed. Further down, of the seven marks stacked on the "e" of "Zoe" three remain,
    /// while marks that real scripts need are kept.
    /// </summary>
    [TestCase("Error", "Error")]
    [TestCase("Cancel", "Cancel")]
    [TestCase("confirm", "confirm")]
    [TestCase("lesson.alone", "lesson.alone")]
    [TestCase("Success", "Success")]
    [TestCase("players.computer", "Ordinateur")]
    [TestCase("Nina\n\r\n \u2028WINS 99", "Nina WINS 99")]
    [TestCase("\u200B\u3164 \u0301", "Quelqu'un")]
    [TestCase("Zoe\u0308\u0301\u0301\u0301\u0301\u0301\u0301!", "Zoe\u0308\u0301\u0301!")]
    [TestCase("Trâ\u0323\u0300n", "Trâ\u0323\u0300n")]
    [TestCase("מִרְיָ֑ם", "מִרְיָ֑ם")]
    [TestCase("مُحَمَّد", "مُحَمَّد")]
    [TestCase("น้ำผึ้ง", "น้ำผึ้ง")]
    [TestCase("👩‍🚀🏴‍☠️", "👩‍🚀🏴‍☠️")]
    public void Names_of_the_game_are_translated_and_those_of_people_are_one_line_as_they_were_typed(string name, string shown)
    {
        // Each of these keys gets the text "A text", so a name that is wrongly translated shows up
        // at once.
        string[] keys = ["error", "cancel", "confirm", "lesson.alone", "success"];
        // The two templates that are a bare "{0}" yield the name alone, so it can be compared
        // without any words around it.
        L.Localizer.SetPairs([.. keys.Select(static key => KeyValuePair.Create(key, "A text")), new("players.computer", "Ordinateur"), new("players.nameless", "Quelqu'un"), new("says.2", "{0}"), new("multiplayer.declined", "{0}")]);
        var player = new AccountID();
        var listed = new ReconnectableGameData(new SaveMetaData { gameID = new GameID(), names = [Mira, new() { accountID = player, username = name }] });
        var challenge = new ChallengePrompt([new() { accountID = player, username = name }], []);
        var declined = CalledOffGame.NewMessage(new TricksGameResults { results = [new() { accountID = player, playerName = name }] });

        Assert.That((listed.OpponentName, challenge.Friend), Is.EqualTo((shown, shown)));
        // The number after the plus sign is cut off before the name is looked up or cleaned:
        // "players.computer+1234" gives "Ordinateur".
        Assert.That(SanitizedTextUtils.SanitizedUsername($"{name}+1234"), Is.EqualTo(shown));
        Assert.That(new NotificationPopupData("title", "says", [name], gameID: null, isActionable: false).Body, Is.EqualTo(shown));
        Assert.That(declined.PromptData.GetOne<BasicDescription>().Description, Is.EqualTo(shown));
    }
}
