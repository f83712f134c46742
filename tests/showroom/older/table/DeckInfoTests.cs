/*
 * Holds the mouse on the deck at the table and checks that its info text appears, then that it
 * goes away when the button is released.
 */
using Stage;
using Stage.Drawing;
using Tricks.Table;
using vorn.src.menus;

namespace Tests;

public sealed class DeckInfoTests : OlderGameTest
{
    protected override string Showpiece => "older-table";

    [Test]
    public void The_deck_says_what_it_is_as_long_as_it_is_held()
    {
        Launch();
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
        Host.RunSeconds(1);
        Host.MoveMouse(Scenes.Find<Deck>()!);
        Host.HoldMouse();
        Host.RunSeconds(0.5f);
        SavePicture("older-deck-info");
        // With no view in the scene the text is null, and the comparison fails instead of
        // throwing.
        Assert.That(Scenes.Find<InfoView>()?.label.Text, Is.EqualTo("Nobody holds these cards."));
        Host.ReleaseMouse();
        Host.RunSeconds(0.5f);
        Assert.That(Scenes.Find<InfoView>(), Is.Null);
    }
}
