using ravirorade.wyl;
using Stage;
using Stage.Animation;
using Stage.UI;
using tricks.match;
using Tricks.Menus;
using Tricks.Table;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// Lets the table's veil fall while the narrator speaks, and lifts above it what is spoken of. Single cards rise by their own hints.
/// It is slow to begin going, so that it doesn't flicker between two dialogs.
/// </summary>
internal sealed class LessonNight : Component, IWylDisabler
{
    private const float SecondsToFall = 0.25f;
    private const float SecondsToGo = 0.4f;

    private readonly Dictionary<Component, Lit> wishes = [];
    private Lit lit;
    private Tween? fading;

    [Authored]
    public TableLook Table { get; init; } = null!;

    private TricksScoreChartButton ChartButton => Table.GetBelow<TricksScoreChartButton>()!;

    public bool HasFallen => wishes.Count > 0;

    /// <summary>Night lasts while anybody asks for it.</summary>
    public void Fall(Component asker, Lit parts)
    {
        wishes[asker] = parts;
        Follow();
    }

    public void Release(Component asker)
    {
        if (wishes.Remove(asker) && IsActiveAndEnabled)
            Follow();
    }

    private void Follow()
    {
        fading?.Stop();
        if (wishes.Count == 0)
        {
            fading = FadeTo(0, SecondsToGo).With(Easing.In).OnArrival(() => Light(Lit.Nothing));
            return;
        }
        Light(wishes.Values.Aggregate(Lit.Trick, static (all, parts) => all | parts));
        fading = FadeTo(1, SecondsToFall).With(Easing.Out);
    }

    private Tween FadeTo(float night, float seconds) => this.Tween(() => Table.Night, value => Table.Night = value, night, seconds);

    private void Light(Lit parts)
    {
        if (parts == Lit.Nothing || (parts & (Lit.Hand | Lit.LargeView)) != 0)
            Finder.FindOrThrow<WylManager>().EnableWyl(this);
        else
            Finder.FindOrThrow<WylManager>().DisableWyl(this);

        // Its prompt would hide the lesson.
        ChartButton.Get<Button>()!.Interactable = parts == Lit.Nothing;
        if (parts != Lit.Nothing)
            ChartButton.ClosePrompt();

        // The way out never lies in the dark.
        Lift(Table.GetBelow<SettingsButton>()!, parts != Lit.Nothing);

        var changed = lit ^ parts;
        lit = parts;
        foreach (var part in Enum.GetValues<Lit>().Where(part => (changed & part) != 0))
        {
            foreach (var piece in PiecesOf(part))
                Lift(piece, parts.HasFlag(part));
        }
    }

    private IEnumerable<Component> PiecesOf(Lit part) => part switch
    {
        Lit.Trick => Enum.GetValues<TableSide>().Select(Table.PlaceOf)
            .SelectMany(static place => (Component[])[place.Anchor, place.Power, place.LeadTag.transform]),
        Lit.Hand => [Table.HandOf(TableSide.You)],
        Lit.Deck => [Table.Deck],
        Lit.Decree => [Table.Decree.Anchor, Table.Decree.Heading, Table.Decree],
        Lit.Sockets => [Table.Ring.Sockets[0].transform.Parent!],
        Lit.Scores => [Table.Scores],
        _ => [],
    };

    /// <summary>Cards are lifted by their pile. Anything flat gets a canvas of its own, which no other match has to pay for.</summary>
    private static void Lift(Component piece, bool isLifted)
    {
        if (piece is Deck deck)
        {
            deck.SortingOrder = isLifted ? TableLayers.Hinted : TableLayers.Cards;
        }
        else if (piece.Get<PileManner>() is { } pile)
        {
            pile.IsAboveVeil = isLifted;
        }
        else
        {
            var canvas = piece.gameObject.GetComponentForced<Canvas>();
            (canvas.SortingOrder, canvas.OverridesSorting) = (TableLayers.Hinted, isLifted);
        }
    }
}
