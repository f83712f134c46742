/*
 * Opens the settings over a card, a hand-over or a summary and closes them by a double press of
 * Enter or the gamepad's South button. The second press must not reach what lies below, so IsThere
 * has to hold both before and after.
 */
using ravirorade.settings;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Tricks.Matches;

namespace Tests.Playing;

public sealed class KeysComeBackTests : WatchedTableTest
{
    [Test]
    public void Whoever_closes_the_settings_by_a_double_press_does_nothing_else_by_it(
        [Values("a card", "a hand-over", "a summary")] string below, [Values] bool isGamepad)
    {
        StartAtChoice(below == "a hand-over" ? TricksTable.Deal("K4 B8 B2", "K2 B4 M2", matchType: "PassAndPlay") : Dealt("K4 B8", "K2 B4"));
        var question = Game.Choice;
        // Keeps the waiting itself from confirming what the test wants to find open.
        Game.WhileWaiting = static _ => { };
        Animate();
        Settle();
        Press(Key.Right, GamepadButton.Right);
        if (below != "a card")
            Play("K4");
        Game.RunUntil(IsThere);

        // The 0.15 seconds make the two confirming presses a double one; the full second at the
        // end lets an unwanted effect show.
        foreach (var (key, button, seconds) in new[]
        {
            (Key.Escape, GamepadButton.Start, 1), (Key.Enter, GamepadButton.South, 0.15f), (Key.Enter, GamepadButton.South, 1),
        })
        {
            Press(key, button);
            Host.RunSeconds(seconds);
        }

        Assert.That(Scenes.Find<SettingsPromptBehaviour>(), Is.Null);
        Assert.That(IsThere());

        bool IsThere() => below switch
        {
            "a card" => Game.Choice == question,
            "a hand-over" => Game.HandOver is not null,
            _ => Scenes.Find<RoundSummary>() is { IsTelling: false },
        };

        void Press(Key key, GamepadButton button)
        {
            if (isGamepad)
                Host.Press(button);
            else
                Host.Press(key);
        }
    }
}
