/*
 * Checks that the row of a game names its length by the victory score among the game's options.
 * The renderer gets the options from the provider above it in the scene and writes into a label
 * that already holds a text, so a score it doesn't know shows as that text left alone.
 */
using ravirorade.data;
using Stage;
using Stage.UI;
using tricks.menus;
using Vesk.utils.localization;
using zyv.core.data;

namespace Tests;

public sealed class LobbyRenderersTests : LobbyTest
{
    [TestCase("16", "Short")]
    [TestCase("35", "Long")]
    [TestCase("20", "as before")]
    [TestCase("many", "as before")]
    [TestCase(null, "as before")]
    public void A_games_length_is_known_by_its_score(string? score, string expected)
    {
        L.Localizer!.SetPairs([new("configuregame.option.gamelength.short", "Short"), new("configuregame.option.gamelength.long", "Long")]);
        var label = new Label { Text = "as before" };
        // A null score means that the game has no options at all, not an entry without a value.
        Show(new GameOptionsData("Casual", score is null ? null : new Dictionary<string, string> { ["victoryScore"] = score }),
            new SceneObject("Length") { label, new TricksLobbyGameLengthRenderer { gameLengthText = label } });
        Assert.That(label.Text, Is.EqualTo(expected));
    }

    private void Show(DataComponent data, params SceneObject[] views)
    {
        new SceneObject("Game") { new SubscriptionProvider { Data = new DataComposition(data) }, views }.EnterScene();
        Host.RunFrames(2);
    }
}
