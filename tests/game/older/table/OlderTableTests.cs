/*
 * Plays at the older table up to the first choice, then tries resigning twice: once called off
 * with Escape, once confirmed.
 */
using Stage.Drawing;
using Stage.Input;
using vorn.src.menus;
using zyv.core.match;

namespace Tests;

public sealed class OlderTableTests : OlderGameTest
{
    protected override string Showpiece => "older-table";

    [SetUp]
    public void SitDown()
    {
        Launch();
        Game.RunUntil(() => Game.IsAtTable);
        // Stops with a choice open to the player, so each test begins at a point where play can go
        // on.
        Assert.That(Game.RunToChoice());
        Host.RunSeconds(1);
    }

    [Test]
    public void Whoever_gives_up_is_asked_before_and_ends_at_the_older_home()
    {
        SavePicture("older-table");
        Press("Resign", With.Keys);
        AwaitScreen<ResignDialogRenderer>();
        Host.RunSeconds(0.5f);
        SavePicture("older-resign");
        Host.Press(Key.Escape);
        // The dialog must be gone before the next move; playing on shows that calling it off left
        // the match intact.
        Game.RunUntil(() => Showing.Count == 0);
        Game.Play(1);

        Press("Resign");
        AwaitScreen<ResignDialogRenderer>();
        // The same word again, now on the dialog's own button, which confirms.
        Press("Resign");
        AwaitScreen<GameSelectMenu>();
        // Neither a saved game nor a current game ID may remain.
        Assert.That((Game.Saves.GetGames().Count, MatchModel.Find().GameID), Is.EqualTo((0, (object?)null)));
        Host.RunSeconds(1);
        SavePicture("older-after-resign");
    }
}
