using Stage;
using Stage.Drawing;
using Stage.UI;

namespace Tests;

/// <summary>From anywhere to a landing menu that answers, by clicks on what the screen shows and nothing else. It throws if there is no way.</summary>
internal sealed class WayHome(HeadlessGame game)
{
    private const int MostSteps = 40;

    /// <summary>No click after that long is the second half of a double click.</summary>
    private const float SecondsBetweenSteps = 0.5f;

    // Of those on the screen, the first is taken.
    private static readonly string[] FromTheTable =
        ["settings.tutorial.leave.yes", "settings.save", "Leave the tutorial", "common.dialog.ok", "close", "Next", "Confirm", "Settings", "lesson.next"];

    private static readonly string[] FromTheMenus = ["common.dialog.ok", "close", "back"];

    private bool IsHome => game.IsAtLandingMenu && OnScreen.Control("menu.quit") is not null;

    public void Go()
    {
        List<string> pressed = [];
        for (game.Host.RunSeconds(SecondsBetweenSteps); !IsHome; game.Host.RunSeconds(SecondsBetweenSteps))
        {
            if (pressed.Count == MostSteps)
                throw Lost($"These clicks don't lead to the landing menu: {string.Join(", ", pressed)}.");

            // A click beside them closes an open list or a large card.
            var way = WayBack();
            game.Host.Click(way is null ? Vector2.One : OnScreen.CentreOf(way.gameObject));
            pressed.Add(way?.Name ?? "nothing");
        }

        if (HeadlessGame.PendingWork.Any())
            throw Lost("The landing menu stands, but something still runs.");
        RequireAnAnswer();
    }

    private Selectable? WayBack() =>
        (game.IsAtTable ? FromTheTable : FromTheMenus).Select(OnScreen.Controls.Called).FirstOrDefault(static control => control is not null);

    private void RequireAnAnswer()
    {
        foreach (var name in (string[])["menu.quit", "Stay"])
        {
            game.RunUntil(() => OnScreen.Control(name) is not null);
            game.Host.RunSeconds(SecondsBetweenSteps);
            game.Host.Click(OnScreen.Control(name)!);
        }
        game.RunUntil(() => IsHome);
    }

    private InvalidOperationException Lost(string what) => new(
        $"{what}\nThe screen says: {string.Join(" | ", OnScreen.Words)}\nRunning:\n{string.Join('\n', HeadlessGame.PendingWork)}\n"
        + $"Logged:\n{string.Join('\n', game.TakeErrors())}");
}
