/*
 * Checks what becomes of an open question about giving up when the game changes behind it, or when
 * the service refuses to end it. Ask brings each test to that question, with Bobby and her phone
 * seated at the same game. The test then lets something happen elsewhere and presses the answer,
 * which was worded for the earlier state.
 */
using Services;
using Stage.Drawing;
using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Mira is about to give up a game on the online screen while it goes on: she plays it on her phone, too.</summary>
public sealed class GivingUpTests : OnlineGamesTest
{
    private PeerMatch phone = null!;
    private PeerMatch opposite = null!;

    [Test]
    public void A_game_that_could_still_be_called_off_is_lost_only_if_she_agrees_to_that([Values] bool agrees)
    {
        Ask("Call it off");
        // Past the first trick the game can no longer be called off for nothing, but the open
        // question still offers that. Her press must lead to a second question.
        PlayPastFirstTrick(phone);
        Press("Call it off");
        Control("Keep playing");
        Assert.That(Words, Has.Some.EqualTo("Too late to call it off. Give up?").And.Some.StartsWith("Bobby wins your game of "));
        Assert.That(Proofreader.Faults(), Is.Empty);
        SavePicture("games-too-late-to-call-off");

        Press(agrees ? "Give up" : "Keep playing");
        Host.RunSeconds(2);
        // Both values follow her answer: if she agrees, she no longer plays and Bobby's row is
        // gone, otherwise both remain.
        Assert.That((Services.IsPlaying(Mirabelle), Words.Contains("Bobby")), Is.EqualTo((!agrees, !agrees)));
    }

    [Test]
    public void A_win_that_has_come_meanwhile_is_told_and_not_given_away()
    {
        // The trick is played before the screen opens, so the first question already speaks of
        // giving up.
        Ask("Give up", () => PlayPastFirstTrick(phone));
        opposite.Resign();
        Game.RunUntil(() => phone.Results is not null);
        Press("Give up");
        Read("Bobby has given up,\nand the game is yours.");
        Game.RunUntil(() => Words.Contains("No games under way"));
    }

    [Test]
    public void A_game_that_the_service_lists_but_wont_end_is_said_to_stay()
    {
        Ask("Call it off");
        // Refused only now, so that the list and the question could still come about normally.
        Services.Refuse("resignfromgame", 404);
        Press("Call it off");
        Read("The game is still on your list.");
    }

    /// <param name="agreement">The answer that ends the game.</param>
    private void Ask(string agreement, Action? beforehand = null)
    {
        LogIn();
        var game = Services.BeginGame(Bobby.Account, Mirabelle, seed: 7).GameID;
        (phone, opposite) = (SeatPhone(game), SeatBobby(game));
        // Runs when both are seated but the list isn't open yet, so the list shows its outcome.
        beforehand?.Invoke();
        Press("Play online");
        Press("Give up");
        Await<ConfirmOrDenyPrompt>();
        Control(agreement);
    }
}
