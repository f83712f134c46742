/*
 * Puts lobby components on stage together with the data they draw from, and checks what they make
 * of it: a label for the length of a game, and a lock for those with a password.
 */
using ravirorade.data;
using ravirorade.menus;
using Stage;
using Stage.UI;
using tricks.menus;
using Vesk.utils.localization;

namespace Tests;

public sealed class LobbyRenderersTests : LobbyTest
{
    /// <summary>
    /// Only the scores 16 and 35 have a name here. Another number, a word or a missing option
    /// leaves the label's earlier text standing.
    /// </summary>
    [TestCase("16", "Short")]
    [TestCase("35", "Long")]
    [TestCase("20", "as before")]
    [TestCase("many", "as before")]
    [TestCase(null, "as before")]
    public void A_games_length_is_known_by_its_score(string? score, string expected)
    {
        L.Localizer!.SetPairs([new("configuregame.option.gamelength.short", "Short"), new("configuregame.option.gamelength.long", "Long")]);
        var label = new Label { Text = "as before" };
        Show(new GameOptionsData("Casual", score is null ? null : new Dictionary<string, string> { ["victoryScore"] = score }),
            new SceneObject("Length") { label, new TricksLobbyGameLengthRenderer { gameLengthText = label } });
        Assert.That(label.Text, Is.EqualTo(expected));
    }

    [Test]
    public void The_lock_follows_the_password()
    {
        var record = Record(2, 0, Corvin);
        var (game, sign) = (new PendingGameData(record), new SceneObject("Lock"));
        Show(game, sign, new SceneObject("Renderer") { new EnableForGameHasPassword { target = sign } });
        Assert.That(sign.IsActive, Is.False);

        // Changing the record isn't enough: UpdateWith carries the change into the game's data,
        // and the renderer gets a frame to react.
        record.HasPassword = true;
        game.UpdateWith(record);
        Host.RunFrames(1);
        Assert.That(sign.IsActive);
    }
}
