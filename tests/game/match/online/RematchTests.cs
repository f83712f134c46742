/*
 * Checks what the results screen does with a rematch that is offered, withdrawn, declined or
 * already accepted elsewhere. SeeResults plays a first game to its end, and HearWish then has
 * Bobby begin another and waits until the wish can be read. The tests end or enter that second
 * game from other seats, press a button and compare GameAtTable with the expected id. The field
 * rematch carries this id between the helpers and the tests, so HearWish has to come before End.
 */
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Services;
using tricks.match;
using Vesk.utils.ids;

namespace Tests;

/// <summary>Mira looks at the results of a game with Bobby, who has asked for another. She has a phone, too.</summary>
public sealed class RematchTests : OnlineGamesTest
{
    private const string Wish = "Bobby has asked for a rematch.";

    /// <summary>
    /// The first games and the rematches are all begun with these same options.
    /// </summary>
    private static readonly Dictionary<string, string> options = new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True", ["victoryScore"] = "1" };

    /// <summary>
    /// Set by HearWish or by the test itself. It stays unset where Mira is the one who asks.
    /// </summary>
    private GameID rematch = null!;

    [Test]
    public void What_was_taken_back_or_declined_elsewhere_is_no_longer_offered_and_may_be_asked_again([Values] bool isFriend)
    {
        HearWish();
        End(isFriend);
        Control("Ask for a rematch");
        Assert.That(Words, Has.None.EqualTo(Wish));

        // The new id replaces that of the ended game, so the wait below can't be satisfied by the
        // game that was called off or declined.
        rematch = Services.BeginGame(Bobby.Account, Mirabelle, options).GameID!;
        Press("Play the rematch");
        Game.RunUntil(() => GameAtTable == rematch);
    }

    [TestCase(true, "Bobby has called it off.")]
    [TestCase(false, "You have answered on another device.")]
    public void Who_accepts_in_that_second_is_told_and_stays_with_the_results(bool isFriend, string words)
    {
        HearWish();
        End(isFriend);
        // Pressed straight after the end, without waiting for the offer to disappear, so the
        // acceptance meets a game that is already over.
        Press("Play the rematch");
        Read(words);
        Control("Ask for a rematch");
        Assert.That((Prompts.OfType<EndOfGamePrompt>().Any(), Services.IsPlaying(Mirabelle)), Is.EqualTo((true, false)));
    }

    [Test]
    public void What_was_accepted_on_the_phone_can_go_on_here([Values] bool isFirstTrick)
    {
        HearWish();
        var phone = SeatPhone(rematch);
        SeatBobby(rematch);
        if (!isFirstTrick)
            PlayPastFirstTrick(phone);
        Host.RunSeconds(10);
        Press("Play the rematch");
        Game.RunUntil(() => GameAtTable == rematch);
    }

    [Test]
    public void Who_has_asked_on_the_phone_asks_no_second_time()
    {
        SeeResults();
        // The game is begun at the services and not by the button. The button must therefore lead
        // to this very id; a further game would never satisfy the wait.
        var asked = Services.BeginGame(Mirabelle, Bobby.Account, options).GameID;
        Host.RunSeconds(10);
        Press("Ask for a rematch");
        Game.RunUntil(() => GameAtTable == asked);
    }

    [Test]
    public void Who_was_away_at_the_end_can_ask_and_accept_as_well([Values] bool asks)
    {
        LogIn();
        Services.Befriend(Mirabelle, Bobby.Account);
        var played = Services.BeginGame(Mirabelle, Bobby.Account, options, seed: 1).GameID!;
        var phone = SeatPhone(played);
        SeatBobby(played);
        phone.PlayOn();
        Game.RunUntil(() => phone.Results is not null);
        // The phone has already seen this game's results, so what is entered here is a finished
        // game, and its end of round is shown at once instead of a choice.
        Game.Run(new EnterOnlineGame(new ZOVPlayTurnCommand(played, 0, ZOVMatchTypes.CasualType)));
        Await<EndOfRoundPrompt>();
        Game.DismissPrompts();
        if (!asks)
            rematch = Services.BeginGame(Bobby.Account, Mirabelle, options).GameID!;
        Press(asks ? "Ask for a rematch" : "Play the rematch");
        // When Mira asks, the id of the new game isn't known here, so any game but the played one
        // will do. When she accepts, it has to be Bobby's.
        Game.RunUntil(() => GameAtTable is { } game && game != played && (asks || game == rematch));
        Game.TakeErrors();
    }

    [Test]
    public void Without_an_answer_the_results_stay()
    {
        HearWish();
        Services.Refuse("isplayerstillactiveingame", 503);
        Press("Play the rematch");
        Read("The online services can't be reached.");
        // The results must outlast both the refusal and these ten seconds, or there would be no
        // button left for the second press.
        Host.RunSeconds(10);
        Services.Mend();
        Press("Play the rematch");
        Game.RunUntil(() => GameAtTable == rematch);
        Game.TakeErrors();
    }

    private void HearWish()
    {
        SeeResults();
        rematch = Services.BeginGame(Bobby.Account, Mirabelle, options, seed: 9).GameID!;
        Game.RunUntil(() => Words.Contains(Wish));
    }

    private void SeeResults()
    {
        LogIn();
        Services.Befriend(Mirabelle, Bobby.Account);
        var played = Services.BeginGame(Mirabelle, Bobby.Account, options, seed: 1);
        SeatBobby(played.GameID);
        Game.Run(new PlayVeskOnlineMatch(played, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        Game.Play();
    }

    /// <param name="isFriend">Bobby takes it back. Otherwise Mira declines on her phone.</param>
    private void End(bool isFriend)
    {
        // Who resigns decides what Mira reads: with true it is Bobby's seat and he has called it
        // off, with false it is her own phone and she has answered on another device.
        var seat = isFriend ? SeatBobby(rematch) : SeatPhone(rematch);
        seat.Resign();
        // Waiting for the results at that seat makes sure that the game is over before the test
        // goes on.
        Game.RunUntil(() => seat.Results is not null);
    }
}
