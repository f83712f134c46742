/*
 * Checks what a player reads at an online table while her opponent has yet to come or has gone
 * again, and that the key cue keeps clear of the chat button. SitDown begins the game on the
 * service, takes her seat and runs to her first choice. The ID it returns serves to seat the
 * opponent and to bring her back to the same table.
 */
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Matches;
using Vesk.utils.ids;

namespace Tests;

/// <summary>Mira has asked Bobby for a game, and sits at its table. He hasn't come yet.</summary>
public sealed class FirstCardTests : OnlineGamesTest
{
    [Test]
    public void She_reads_that_he_has_been_asked()
    {
        SitDown();
        Game.RunUntil(() => Words.Contains("Bobby has been asked. Lead any card"));
        Game.Answer(Game.Playable[0]);
        Game.RunUntil(() => Words.Contains("Bobby has been asked. You may leave: the game waits"));
    }

    /// <summary>He takes the first trick and leads the next, which is still the same turn. She may sit down anew, and not have seen him.</summary>
    [TestCase(false, false)]
    [TestCase(true, false)]
    [TestCase(true, true)]
    public void Once_he_has_been_there_she_reads_that_he_isnt(bool hasPlayed, bool hasSheLeft)
    {
        var game = SitDown();
        Game.Answer(Game.Playable[1]);
        // His seat holds each request open until the test answers it, so he can leave at a chosen
        // point: before his first card, or after it with the next lead pending.
        using var seat = Bobby.Play(game, answersAtOnce: false);
        Game.RunUntil(() => seat.Request is not null);
        if (hasPlayed)
        {
            seat.Answer();
            Game.RunUntil(() => seat.Request is not null);
        }
        seat.Leave();
        if (hasSheLeft)
        {
            Game.Leave();
            Game.Run(new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType));
        }
        Host.RunSeconds(10);
        Assert.That(Words, Does.Contain("Bobby isn't here. You may leave: the game waits"));
    }

    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    public void The_keys_are_named_beside_the_button_of_the_chat(int width, int height)
    {
        SitDown();
        Host.Screen.Resize(width, height, fullScreen: false);
        Host.Press(Key.Right);
        Host.RunSeconds(1);
        SavePicture("online-key-cue");

        var cue = Scenes.Find<KeyCue>()!.gameObject.GetAllBelow<Label>().Select(AreaOf);
        // The right edge of the rightmost label counts, measured on the screen, so that both sizes
        // are held to the same rule.
        Assert.That(cue.Max(static word => word.Right), Is.LessThan(AreaOf(Control("Chat")).Left));

        static Rect AreaOf(Component piece) => ((RectangleTransform)piece.transform).ScreenArea;
    }

    private GameID SitDown()
    {
        LogIn();
        // The fixed seed repeats the deal, on which the trick he takes from her second playable
        // card depends.
        var game = Services.BeginGame(Mirabelle, Bobby.Account, new() { ["FriendGame"] = "True" }, seed: 7).GameID!;
        Game.Run(new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType));
        Assert.That(Game.RunToChoice());
        return game;
    }
}
