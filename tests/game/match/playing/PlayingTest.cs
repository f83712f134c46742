using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Matches;
using Tricks.Table;
using tricks.match;
using tricks.vesk.enums;
using Vesk.utils.ids;

namespace Tests.Playing;

/// <summary>
/// The player is to lead, with every power that asks a question: the Quorl B3, the Woodcutter K5 and the Gift K7. The computer has only
/// plain Bells, so whoever leads <see cref="Loser"/> must then follow with one of the two Bells that are left.
/// </summary>
public abstract class PlayingTest : MatchTest
{
    protected const string Hand = "B1 B2 B3 K5 K7 M8";
    protected const string Loser = "B2";

    protected InputPlayer Pointing => new(Game, Means.Clicks);

    private protected TableLook Table => Scenes.Find<TableLook>()!;

    /// <summary>As the rules have it.</summary>
    protected string HandNow => Cards.In(Game.Rules.Players[0].Hand);

    /// <summary>The card that has the focus, or the name of the control.</summary>
    protected static string? Focus => EventSystem.Current!.Selected is { } selected
        ? selected.Get<CardControl>()?.Entity?.GetOne<CardData>() is { } card ? $"{$"{card.Suit}"[0]}{card.Rank}" : selected.Name
        : null;

    [SetUp]
    public void Deal()
    {
        Game.Start(TricksTable.Deal(Hand, "B4 B6 B8 B9 B10 B11", people: 1, deckType: TricksDeckType.GiftsReplaceTreasures));
        Pointing.RunToChoice();
    }

    protected EntityID Id(string card) =>
        Game.Rules.Entities.Values.Single(entity => entity is tricks.vesk.TricksEntity && Cards.Text(entity) == card).EntityID;

    protected Selectable Card(string card) => InputPlayer.ControlOf(Id(card));

    /// <summary>Plays these cards, and runs to the choice after each.</summary>
    protected void Play(string cards, InputPlayer? player = null)
    {
        foreach (var card in cards.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            (player ?? Pointing).Answer(Id(card));
            Pointing.RunToChoice();
        }
        Host.RunFrames(4);
    }

    protected void KeepPicture(string name)
    {
        Pictures.Keep(name, Host);
    }
}
