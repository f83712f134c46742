using ravirorade.match.commands;
using ravirorade.settings;
using Stage.Drawing;
using Stage.Input;
using zyv.core.ui.prompt.prompts;

namespace Tests.Settings;

/// <summary>Mira thinks about leaving an online game when Bobby gives it up.</summary>
public sealed class WaysOutOnlineTests : OnlineMatchTest
{
    [Test]
    public void Open_settings_lose_the_ways_out_and_keys_go_on([Values(With.Keys, With.Gamepad)] With device)
    {
        PlayFirstTrick();
        Press("Settings");
        Reach(Control("Save and leave"), device);

        Opposite.Resign();
        Game.RunUntil(() => Words.Contains("This game is over.\nGo back to see how it ended."));
        Assert.That(Words, Has.None.EqualTo("Save and leave").Or.EqualTo("Resign"));
        Press("Back to the game", device);
        SeeVictory();
    }

    [Test]
    public void An_open_question_goes_away_and_the_results_come([Values] bool isAnswered)
    {
        PlayFirstTrick();
        Press("Settings");
        Press("Resign");
        Await<ConfirmOrDenyPrompt>();
        Reach(Control("Resign"), With.Keys);

        Opposite.Resign();
        Game.RunUntil(() => ZOVExitMatch.IsTooLate);
        if (isAnswered)
            Host.Press(Key.Enter);
        SeeVictory();
        Host.RunSeconds(2);
        Assert.That(Prompts.Any(static prompt => prompt is SettingsPrompt or ConfirmOrDenyPrompt), Is.False);
    }

    /// <summary>Before that the game would only be called off.</summary>
    private void PlayFirstTrick()
    {
        SitDown();
        Game.Play(3);
        Host.SkipsAnimations = false;
    }

    private void SeeVictory()
    {
        Game.RunUntil(() => Words.Contains("Victory"));
        Assert.That(Words, Does.Contain("Bobby has given up, and the game is yours."));
    }
}
