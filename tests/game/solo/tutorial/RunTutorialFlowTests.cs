using ravirorade.match.tutorial;
using ravirorade.menus.prompts;
using Tricks.Solo;

namespace Tests;

/// <summary>The game as it is published, with its one tutorial.</summary>
public sealed class RunTutorialFlowTests : LocalPlayTest
{
    private static bool IsComplete => TutorialUtil.HasCompletedTutorial(Setups.Tutorial().scenarioName);

    [Test]
    public void It_begins_at_once_and_who_leaves_it_halfway_is_at_the_landing_menu([Values(With.Mouse, With.Touch)] With device)
    {
        Start();
        Learn(device).GoOnUntil("tutorial1.t2lead.2");

        Press("Settings", device);
        Press("Leave the tutorial", device);
        Press("Leave", device);

        ExpectOnly<LandingPrompt>();
        Assert.That(IsComplete, Is.False);
    }

    [Test]
    public void It_begins_anew_without_a_question_whatever_was_saved()
    {
        Start();
        Learn().GoOnUntil("tutorial1.t2lead.2");
        Restart();
        Assert.That(Game.Saves.GetSaveForGame(Setups.Tutorial().gameID!), Is.Not.Null);

        var learner = Learn();
        learner.Step();

        Assert.That(learner.Read, Is.EqualTo(["tutorial1.intro"]));
    }

    [Test]
    public void Its_end_leads_to_the_landing_menu_and_is_remembered([Values] bool playsOn)
    {
        Start();
        var learner = Learn();
        learner.GoOnUntil(Learner.LastQuestion);

        learner.Press(Learner.ButtonOf(playsOn ? "lesson.playon" : "lesson.leave")!);
        if (playsOn)
            FinishTheGame();

        ExpectOnly<LandingPrompt>();
        Restart();
        Assert.That(IsComplete);
    }

    private Learner Learn(With device = With.Mouse)
    {
        Game.WhileWaiting = static _ => { };
        Press("Tutorial", device);
        Game.RunUntil(() => Game.IsAtTable);
        return new Learner(Game, Means.Clicks);
    }

    private void FinishTheGame()
    {
        Game.WhileWaiting = static game => game.DismissPrompts();
        Game.Play();
        Game.ConfirmResults();
    }
}
