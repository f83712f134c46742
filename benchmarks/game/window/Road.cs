/*
 * Plays the way once in a windowless game and notes the words and the display position of each
 * button it clicks. Survey must really click, because each next screen exists only after the click
 * before, and the steps must later be replayed in the same order. The positions hold only for a
 * display of the same size, so the host takes its size from WatchedGame.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.UI;
using Tests;
using Tricks.Menus;

namespace Benchmarks.game;

/// <summary>Where to click on the way through an evening with the game. A start without a window goes it first, and tells.</summary>
/// <param name="HandRow">Of the display. It crosses all cards of the hand, and nothing else that is white.</param>
internal sealed record Road(Road.Step[] IntoGame, Road.Step[] ThroughRules, Road.Step[] OutOfGame, int HandRow)
{
    private const int PagesTurned = 13;

    public static Road Survey()
    {
        using var game = new HeadlessGame(open: static folder =>
        {
            var host = new HeadlessHost(folder: folder);
            (host.Screen.Width, host.Screen.Height) = (WatchedGame.Width, WatchedGame.Height);
            MainScene.Load();
            return host;
        });
        var intoGame = Go("menu.solo", "Play the computer", "Begin the game");
        game.RunUntil(() => game.IsAtTable);
        // A card must be playable before its place can be asked for. Only the height of that place
        // is kept.
        game.RunToChoice();
        game.Host.RunSeconds(1);
        var handRow = WatchedGame.OnDisplay(((Spot)InputPlayer.ControlOf(game.Playable[0])).Find(game.Host)).Y;
        // With 13 pages this makes 17 steps: two to open the rules, 13 turns and two to close.
        var throughRules = Go(["Settings", "Rules", .. Enumerable.Repeat("next", PagesTurned), "close", "close"]);
        return new Road(intoGame, throughRules, Go("Settings", "Give up", "Give up"), handRow);

        // ConvertAll goes through the words in order, and each click is made before the next
        // button is sought. The spot is noted before the click, which may take the button away.
        Step[] Go(params string[] buttons) => Array.ConvertAll(buttons, words =>
        {
            game.Host.RunSeconds(3);
            // Several buttons can bear the same words, as "Give up" does on two steps running.
            // Covered ones are left out, and the last of the rest is taken.
            var button = Scenes.FindAll<Button>().FindLast(button => IsCalled(button, words) && IsUncovered(button))
                ?? throw new InvalidOperationException($"No button \"{words}\" is on the screen. Mend the way in {nameof(Road)}.");
            var step = new Step(words, WatchedGame.OnDisplay(CentreOf(button)));
            game.Host.Click(button.gameObject);
            return step;
        });
    }

    private static bool IsCalled(Button button, string words) => button.Name == words || button.gameObject.GetAllBelow<Label>().Any(label => label.Text == words);

    /// <summary>
    /// The topmost thing at the centre may be a part of the button, such as its label, which counts
    /// too. If nothing is hit there, the button counts as covered.
    /// </summary>
    private static bool IsUncovered(Button button) => RayCasters.Topmost(CentreOf(button)).Target?.transform.IsAtOrBelow(button.transform) ?? false;

    private static Vector2 CentreOf(Button button) => ((RectangleTransform)button.transform).ScreenArea.Centre;

    public readonly record struct Step(string Button, SKPointI Spot);
}
