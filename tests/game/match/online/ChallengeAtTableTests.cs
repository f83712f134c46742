/*
 * Checks how a friend's challenge reaches a player who is already at a table: as a sign that opens
 * a question only when pressed. SitDown logs in and brings a solo game to a choice, and Challenge
 * has Bobby begin a game with Mirabelle. The tests then answer, withdraw or overtake the question
 * and check the prompts, the table and whether the service still counts her as playing. The waits
 * in between give notices time to arrive.
 */
using ravirorade.match.commands;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Services;
using Stage;
using Tricks.Solo;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.data;
using zyv.core.notifications;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Mira plays the computer when Bobby asks her for a game.</summary>
public sealed class ChallengeAtTableTests : OnlineGamesTest
{
    /// <summary>
    /// The line break belongs to the text of the sign, while the prompt has the same words on one
    /// line. Checks for this exact text therefore do not match the prompt.
    /// </summary>
    private const string Sign = "Bobby\nasks you to play";

    /// <summary>
    /// "Play now" changes the table, "Not now" keeps both the table and the challenge, and
    /// "Decline" keeps the table but ends the challenge at the service.
    /// </summary>
    [TestCase("Play now", true, true)]
    [TestCase("Not now", false, true)]
    [TestCase("Decline", false, false)]
    public void Only_a_yes_leaves_the_table_and_nobody_asks_twice(string answer, bool leaves, bool goesOn)
    {
        SitDown();
        var game = Challenge();
        Host.RunSeconds(30);
        // Half a minute passes and no prompt may have opened by itself over the running game.
        Assert.That(Prompts.OfType<ConfirmOrDenyPrompt>(), Is.Empty);

        Press(Sign);
        Await<ChallengePrompt>();
        Assert.That(Words, Has.Some.Contains("Bobby asks you to play.\nUp to 16 points. Usually about three rounds.\nThe one at this table waits for you."));
        Assert.That(Proofreader.Faults(), Is.Empty);
        Press(answer);
        Host.RunSeconds(15);
        Assert.That((GameAtTable == game, Services.IsPlaying(Mirabelle)), Is.EqualTo((leaves, goesOn)));
        Assert.That(Words, Has.None.EqualTo(Sign));
        if (leaves)
            SeatBobby(game);
        Assert.That(Game.RunToChoice());

        // The menus ask about open challenges by themselves, so this shows that each of the three
        // answers counts there too.
        Game.Leave();
        Host.RunSeconds(30);
        Assert.That(Prompts.OfType<ConfirmOrDenyPrompt>(), Is.Empty);
    }

    /// <summary>
    /// Her phone takes the seat, which answers the challenge. Sign and open question must both go,
    /// while the new game lives on and the solo game can still be played.
    /// </summary>
    [Test]
    public void What_she_answers_on_another_device_is_no_longer_asked([Values] bool isQuestionOpen)
    {
        SitDown();
        var game = Challenge();
        Control(Sign);
        if (isQuestionOpen)
        {
            Press(Sign);
            Await<ChallengePrompt>();
        }
        SeatPhone(game);
        Host.RunSeconds(12);
        Assert.That(Words, Has.None.EqualTo(Sign));
        Assert.That((Prompts.OfType<ChallengePrompt>().Any(), Services.IsPlaying(Mirabelle), Game.RunToChoice()), Is.EqualTo((false, true, true)));
    }

    [Test]
    public void Declining_never_ends_a_game_that_she_has_begun_on_another_device()
    {
        SitDown();
        var game = Challenge();
        Press(Sign);
        Await<ChallengePrompt>();
        SeatPhone(game);
        // Pressed right after the phone has joined, with no time run in between, so the open
        // question is out of date. The decline must be refused and the game kept.
        Press("Decline");
        Read("You have answered on another device.");
        Assert.That((Services.IsPlaying(Mirabelle), Game.RunToChoice()), Is.EqualTo((true, true)));
    }

    [Test]
    public void What_a_friend_takes_back_is_no_longer_offered([Values] bool isQuestionOpen)
    {
        SitDown();
        var seat = SeatBobby(Challenge());
        Control(Sign);
        if (isQuestionOpen)
        {
            Press(Sign);
            Await<ChallengePrompt>();
        }
        seat.Resign();
        // Only an open question needs an explanation. An unopened sign just goes.
        if (isQuestionOpen)
            Read("Bobby has called it off.");
        Host.RunSeconds(10);
        Assert.That(Words, Has.None.EqualTo(Sign));
        Assert.That(Game.RunToChoice());
    }

    /// <summary>
    /// The opponent resigns while the question is open. The victory must be shown first, and since
    /// the question was never answered, it opens again in the menus.
    /// </summary>
    [Test]
    public void The_end_of_the_game_at_the_table_comes_first_and_the_menus_ask_again()
    {
        LogIn();
        Finder.FindOrThrow<Notifications>().Request();
        var opposite = SeatBobby(Services.BeginGame(Mirabelle, Bobby.Account, seed: 7).GameID);
        Game.Run(new ZOVPlayTurnCommand(opposite.GameID, 0, ZOVMatchTypes.CasualType));
        Game.Play(3);
        Challenge();
        Press(Sign);
        Await<ChallengePrompt>();
        opposite.Resign();
        Game.RunUntil(() => Words.Contains("Victory"));
        Press("Back to the menu");
        Await<ChallengePrompt>();
    }

    /// <summary>Nobody has answered it, so it is asked again, here and in the menus.</summary>
    [Test]
    public void A_question_that_goes_with_its_table_is_still_open()
    {
        LogIn();
        Finder.FindOrThrow<Notifications>().Request();
        Game.Run(new ZOVPlayTurnCommand(SeatBobby(Services.BeginGame(Mirabelle, Bobby.Account, seed: 7).GameID).GameID, 0, ZOVMatchTypes.CasualType));
        Assert.That(Game.RunToChoice());
        Challenge();
        Press(Sign);
        Await<ChallengePrompt>();
        // Reloading takes the table away together with the open question. The sign must return at
        // the new table, and the question in the menus.
        Game.Run(new ZOVReloadMatch());
        Control(Sign);
        Game.Leave();
        Await<ChallengePrompt>();
    }

    [TestCase("before")]
    [TestCase("after")]
    public void Two_notices_of_one_challenge_are_one_question(string secondComes)
    {
        SitDown();
        // Built by hand for the game ID of the real challenge, so the service delivers two notices
        // about one game.
        var notice = new PBMTurnReady
        {
            GameID = Challenge(), TurnNumber = 1, playerSlots = [new() { accountID = new(Bobby.Account.ID), username = "Bobby" }],
            GameOptions = new() { ["matchType"] = "Casual", ["gameType"] = "FriendChallenge", ["FriendGame"] = "True", ["CreatorID"] = Bobby.Account.ID },
        };
        if (secondComes == "before")
            Services.Notify(Mirabelle, JSON.ToJSON(notice));
        Host.RunSeconds(30);
        Press(Sign);
        Press("Not now");
        // The second notice comes after she has answered, and must not raise the question again at
        // the table or in the menus.
        if (secondComes == "after")
            Services.Notify(Mirabelle, JSON.ToJSON(notice));
        Host.RunSeconds(30);
        Assert.That(Words, Has.None.EqualTo(Sign));
        Game.Leave();
        Host.RunSeconds(30);
        Assert.That(Prompts.OfType<ConfirmOrDenyPrompt>(), Is.Empty);
    }

    /// <summary>
    /// Leaves her logged in at a solo game with an open choice, so that what arrives next meets a
    /// table in use.
    /// </summary>
    private void SitDown()
    {
        LogIn();
        Finder.FindOrThrow<Notifications>().Request();
        Game.Start(Setups.Solo());
        Assert.That(Game.RunToChoice());
    }

    /// <summary>
    /// Bobby begins the game and Mirabelle is the one invited. The score of 16 is what the prompt
    /// reports as "Up to 16 points".
    /// </summary>
    private GameID Challenge() => Services.BeginGame(
        Bobby.Account, Mirabelle, new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True", ["victoryScore"] = "16" }, seed: 7).GameID!;
}
