/*
 * Plays the tutorial from the landing menu and checks where leaving or finishing it leads and
 * whether its completion is remembered. Learn opens it and returns a Learner that goes on to a
 * named lesson or to the last question, where the player leaves, plays on or starts a game against
 * the computer. Learn and FinishTheGame both set Game.WhileWaiting, so the order in which they are
 * called matters.
 */
using ravirorade.match.tutorial;
using ravirorade.menus.prompts;
using Stage.Drawing;
using Stage.Input;
using tricks.match;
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
        // Makes sure that there really is a save to ignore. Otherwise starting with the intro
        // would prove nothing.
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

    /// <summary>
    /// Null means that no game was saved, so no question comes. With a save the answer decides
    /// whether the old game goes on, which IsRestart tells.
    /// </summary>
    [TestCase(null, false)]
    [TestCase("New game", false)]
    [TestCase("Continue", true)]
    public void Its_end_leads_straight_to_a_game_against_an_opponent_with_a_plan_unless_one_is_saved(string? answer, bool goesOn)
    {
        Start();
        if (answer is not null)
        {
            BeginGame(Alone);
            Game.Play(3);
            Game.Leave();
        }
        var learner = Learn();
        learner.GoOnUntil(Learner.LastQuestion);

        Host.Click(Learner.ButtonOf("lesson.play")!);
        if (answer is not null)
        {
            Await<ContinueOfflineGamePrompt>();
            Host.Press(Key.Escape);
            Host.RunSeconds(1);
            Assert.That(Prompts.Single(), Is.InstanceOf<TutorialPrompt>(), "The player may stay.");
            Host.Click(Learner.ButtonOf("lesson.play")!);
            Press(answer);
        }
        // The tutorial is itself a game at the table, so AwaitChoice alone could be content with
        // it. This waits until the solo match has taken its place.
        Game.RunUntil(() => MatchOptions.TryFind() is { IsSolo: true });
        AwaitChoice();

        Assert.That((Game.Rules.IsRestart, Game.Rules.TricksMatchInitData.tricksPlayers![1].aiLevel), Is.EqualTo((goesOn, 1)));
        Assert.That(NamesOnTheTable, Is.EquivalentTo(["Player", "Computer"]));
        // One save in all: the tutorial has left none behind, and a new game has replaced the old
        // one.
        Assert.That(Game.Saves.GetGames().Select(game => game.matchType), Is.EqualTo(["Solo"]));
    }

    private Learner Learn(With device = With.Mouse)
    {
        // Does nothing while waiting, so that the tutorial's prompts stay open for the learner to
        // read and answer.
        Game.WhileWaiting = static _ => { };
        Press("Tutorial", device);
        Game.RunUntil(() => Game.IsAtTable);
        return new Learner(Game, Means.Clicks);
    }

    private void FinishTheGame()
    {
        // From here on prompts are closed while waiting, or they would hold up the rest of the
        // game.
        Game.WhileWaiting = static game => game.DismissPrompts();
        Game.Play();
        Game.ConfirmResults();
    }
}
