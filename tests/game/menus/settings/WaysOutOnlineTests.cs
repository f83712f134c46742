/*
 * Covers leaving an online game while the opponent, the service or the line does something at the
 * same moment. The tests bring Mirabelle to a table, either after the first trick with
 * PlayFirstTrick or inside it with SitDownInFirstTrick, where the game can still be called off.
 * They then open the settings, let something happen from the other side and check three things:
 * what she reads, which prompts remain and whether the service still counts her as playing.
 * EndTrick decides whether her own table learns of the trick's end, as table and service may
 * disagree for a while.
 */
using marro.src.account;
using ravirorade.match.commands;
using ravirorade.settings;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using tricks.match;
using zyv.core;
using zyv.core.commands;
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
        // The focus rests on a button that is about to vanish, and the device must still be able
        // to go on from there.
        Reach(Control("Save and leave"), device);

        Opposite.Resign();
        Game.RunUntil(() => Words.Contains("This game is over.\nGo back to see how it ended."));
        Assert.That(Words, Has.None.EqualTo("Save and leave").Or.EqualTo("Give up"));
        Press("Back to the game", device);
        SeeVictory();
    }

    [Test]
    public void An_open_question_goes_away_and_the_results_come([Values] bool isAnswered)
    {
        PlayFirstTrick();
        Press("Settings");
        Press("Give up");
        Await<ConfirmOrDenyPrompt>();
        // Moves the focus to the button that gives up, so that the Enter below would be a yes.
        Reach(Control("Give up"), With.Keys);

        Opposite.Resign();
        // The game is over but the question may still stand. An Enter at this moment must not turn
        // her victory into a defeat.
        Game.RunUntil(() => ZOVExitMatch.IsTooLate);
        if (isAnswered)
            Host.Press(Key.Enter);
        SeeVictory();
        Host.RunSeconds(2);
        Assert.That(Prompts.Any(static prompt => prompt is SettingsPrompt or ConfirmOrDenyPrompt), Is.False);
    }

    /// <summary>Her table may show the cards only later, as while others fly.</summary>
    [Test]
    public void What_could_be_called_off_when_she_was_asked_is_lost_only_if_she_agrees_to_that([Values] bool agrees, [Values] bool hasSeenCards)
    {
        using var opposite = SitDownInFirstTrick();
        Press("Settings");
        Press("Call it off");
        Await<ConfirmOrDenyPrompt>();
        // The trick ends while the question is on the screen, so her next press answers something
        // that is no longer possible.
        EndTrick(opposite, hasSeenCards);

        Press("Call it off");
        // A second question takes the place of the first, as giving up costs her the game and
        // calling off did not.
        Control("Keep playing");
        Assert.That(Words, Does.Contain("Too late to call it off. Give up?").And.Some.StartsWith("The game ends, and your opponent wins."));
        Press(agrees ? "Give up" : "Keep playing");
        if (agrees)
            Read("You have given up this game.");
        else
            Await<SettingsPrompt>();
        Assert.That(Services.IsPlaying(Mirabelle), Is.EqualTo(!agrees));
    }

    [Test]
    public void Without_an_answer_nothing_is_called_off_and_the_table_stays()
    {
        using var opposite = SitDownInFirstTrick();
        Press("Settings");
        Press("Call it off");
        // The refusal is set after the question has opened, so it meets the request that her
        // answer sends.
        Services.Refuse("getgames", 503);
        Press("Call it off");
        Read("The game is still on your list.");
        Assert.That((Game.IsAtTable, Services.IsPlaying(Mirabelle)), Is.EqualTo((true, true)));
        Game.TakeErrors();
    }

    [TestCase("Bobby calls it off")]
    [TestCase("she stops waiting")]
    [TestCase("the table is laid anew")]
    public void What_happens_while_the_service_thinks_comes_first(string happens)
    {
        using var opposite = SitDownInFirstTrick();
        Press("Settings");
        Press("Call it off");
        // The answer takes eight seconds. One second after her press it is still on its way, which
        // leaves room for each of the happenings below.
        Services.Slowness = TimeSpan.FromSeconds(8);
        Services.Break(Fault.Slow, "getgames");
        Press("Call it off");
        Host.RunSeconds(1);
        switch (happens)
        {
            case "Bobby calls it off":
                opposite.Resign();
                Read("Bobby would rather not play now.");
                Game.RunUntil(() => Game.IsAtLandingMenu);
                // Bobby's own leaving has ended the game, so the check at the end, that it is
                // still played, does not apply.
                return;
            case "she stops waiting":
                Press("Stop waiting");
                Await<SettingsPrompt>();
                break;
            case "the table is laid anew":
                CommandUtil.Execute(new ZOVReloadMatch());
                break;
        }
        // Twenty seconds outlast the slow answer. When it comes at last it must neither close the
        // table nor end the game.
        Host.RunSeconds(20);
        Assert.That((Game.IsAtTable, Services.IsPlaying(Mirabelle)), Is.EqualTo((true, true)));
    }

    [Test]
    public void Who_loses_by_a_card_that_was_on_its_way_reads_so()
    {
        using var opposite = SitDownInFirstTrick();
        // The service has finished the trick while her table still lacks Bobby's card, so leaving
        // must be told as giving up and not as calling off.
        EndTrick(opposite, isSeen: false);
        CommandUtil.Execute(new ZOVExitMatch(resign: true));
        Read("You have given up this game.");
    }

    /// <summary>The lobby was open. So her login ends as soon as she is back in the first menu.</summary>
    [TestCase(false, false, "You have given up this game.", "")]
    [TestCase(false, true, "You have given up this game.", "")]
    [TestCase(true, false, "Bobby has given up,\nand the game is yours.", """{"match":{"2":1}}""")]
    public void Who_came_from_the_list_and_gives_up_reads_how_the_game_ended(bool isBobbyFirst, bool isLineDead, string words, string scores)
    {
        BeginMatch();
        Press("Play online");
        Press("Row");
        Game.RunUntil(() => Game.IsAtTable);
        Game.Play(3);
        if (isBobbyFirst)
        {
            Opposite.Resign();
            // Waits in real time until the service has taken in Bobby's resignation. Otherwise
            // hers might get there first and the outcome would vary.
            Assert.That(SpinWait.SpinUntil(() => !Services.IsPlaying(Bobby.Account), TimeSpan.FromSeconds(20)));
        }
        // Slows the line before she gives up. The resignation must still reach the service,
        // although her login ends.
        if (isLineDead)
            Services.Break(Fault.Slow, "match");

        CommandUtil.Execute(new ZOVExitMatch(resign: true));
        Read(words);
        Assert.That((AccountUtils.IsLoggedIn(), Services.IsPlaying(Mirabelle)), Is.EqualTo((false, false)));
        // A score is stored if Bobby gave up first. Her own giving up leaves none.
        Assert.That(ZYVPlayerPrefs.GetString("Scoreboard#"), Is.EqualTo(scores));
        if (isLineDead)
            Game.TakeErrors();
    }

    /// <returns>Bobby, whose card would end it.</returns>
    private PeerMatch SitDownInFirstTrick()
    {
        Start();
        BringBoth();
        var game = Services.BeginGame(Mirabelle, Bobby.Account, seed: 9);
        // Bobby holds back his card until PlayOn is called, which keeps the first trick
        // unfinished. The caller has to dispose of the match.
        var opposite = Bobby.Play(game.GameID, answersAtOnce: false);
        Game.Run(new PlayVeskOnlineMatch(game, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));

        // The seed asks her twice, and then him.
        Game.Play(1);
        Game.Answer(Game.Choice!.AvailableSelections[0]);
        Game.RunUntil(() => opposite.Request is not null);
        return opposite;
    }

    private void EndTrick(PeerMatch opposite, bool isSeen)
    {
        // The table must stop taking messages before Bobby plays, or it might show his card after
        // all.
        if (!isSeen)
            Scenes.Find<ZOVMatchMessageConsumer>()!.Suspend();
        opposite.PlayOn();
        // The service waiting for her again means that the trick is over there. Her table may
        // learn of it later, so a seen card needs the second wait.
        Game.RunUntil(() => Services.Awaits(Mirabelle));
        if (isSeen)
            Game.RunUntil(() => !CalledOffGame.IsStillPossible);
    }

    /// <summary>Before that the game would only be called off.</summary>
    private void PlayFirstTrick()
    {
        SitDown();
        Game.Play(3);
        // Switched on after the trick, so that the cards are played quickly and what the test
        // looks at runs with its animations.
        Host.SkipsAnimations = false;
    }

    private void SeeVictory()
    {
        Game.RunUntil(() => Words.Contains("Victory"));
        Assert.That(Words, Does.Contain("Bobby has given up, and the game is yours."));
    }
}
