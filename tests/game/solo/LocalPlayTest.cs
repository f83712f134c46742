using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Tricks.Table;
using zyv.core.ui.prompt.behaviours;

namespace Tests;

/// <summary>The whole game, with the ways that a player takes through local play.</summary>
public abstract class LocalPlayTest : WholeGameTest
{
    protected const string Alone = "Play the computer";
    protected const string ForTwo = "Two players";
    protected const string Begin = "Begin the game";

    protected static List<string> NamesOnTheTable => [.. Scenes.FindAll<PlayerPlate>().Select(plate => plate.PlayerName.Text)];

    /// <summary>The buttons that bear a save mark.</summary>
    protected static List<string> Marked =>
        [.. Scenes.FindAll<Label>().Where(label => label.Text == "Saved").Select(label => label.transform.GetAbove<Button>()!.GetBelow<Label>()!.Text)];

    /// <summary>From the landing menu.</summary>
    protected void Choose(string kind, With device = With.Mouse)
    {
        Press("Play", device);
        Press(kind, device);
    }

    /// <summary>From the landing menu to the first choice of a new game.</summary>
    protected void BeginGame(string kind)
    {
        Choose(kind);
        Press(Begin);
        AwaitChoice();
    }

    protected void AwaitChoice()
    {
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice(), "No choice came.");
    }

    /// <summary>Waits for that menu, and for any other that may still be on its way.</summary>
    protected void ExpectOnly<TMenu>() where TMenu : ZOVTopLevelMenuPrompt
    {
        var menu = Await<TMenu>();
        Host.RunSeconds(1);
        Assert.That(Prompts, Is.EqualTo([menu]));
        Assert.That(Scenes.FindAll<VisibilityPromptAnimator>(), Has.Count.EqualTo(1), "templates on the screen");
    }
}
