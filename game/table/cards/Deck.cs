using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>The cards that are left, as a stack of at most four backs, with their number below it or on it.</summary>
internal sealed class Deck : Component
{
    /// <summary>Of its cards, and of the decree beside it.</summary>
    public const float CardScale = 0.905f;

    private const int MostBacks = 4;

    private static readonly Vector2 Step = new(-2.2f, 2.6f);

    [Authored] private CardRenderer[] backs = [];
    [Authored] private Label note = null!;
    [Authored] private Label number = null!;
    [Authored] private RectangleTransform hub = null!;
    private int count;

    /// <summary>A card below it has the right size, and lies where the top card of a full stack does.</summary>
    [Authored]
    public Transform Anchor { get; private init; } = null!;

    /// <summary>In a small window the number stands on the top card's hub instead of in a note.</summary>
    public bool IsCompact
    {
        get;
        set
        {
            field = value;
            Show(count, note.Text);
        }
    }

    /// <summary>Of its backs, one of <see cref="TableLayers"/>. The number on the hub stays on top of them.</summary>
    public int SortingOrder
    {
        set
        {
            Array.ForEach(backs, back => back.SortingOrder = value);
            hub.Get<Canvas>()!.SortingOrder = value + 1;
        }
    }

    public static SceneObject Build()
    {
        var deck = new Deck
        {
            Anchor = new Transform { LocalPosition = new Vector3(Step * (MostBacks - 1)), LocalScale = Vector3.One * CardScale },
            backs = [.. Enumerable.Range(0, MostBacks).Select(static index => new CardRenderer { CastsShadow = index == 0 })],
            note = Texts.Fitted("", Letters.Text(15, FontWeight.SemiBold).In(Palette.QuietOnLacquer)),
            number = Texts.Fitted("", Letters.Display(22).In(Palette.Porcelain)),
            hub = Place.Centre(38, 38),
        };
        var (width, height) = CardLook.Size * CardScale;
        return new SceneObject("Deck")
        {
            Place.Centre(width, height), deck, deck.backs.Select(Back),
            new SceneObject("Anchor") { deck.Anchor },
            new SceneObject("Note") { Place.Top(-4, height + 7, 160, 28), deck.note },
            new SceneObject("Hub", active: false)
            {
                deck.hub, new Canvas { OverridesSorting = true, SortingOrder = TableLayers.OnCards },
                Parts.Coat(Paints.Lined(Palette.Ink, Paints.Round, Paints.Line(Palette.Brass, 2))), deck.number,
            },
        };
    }

    /// <param name="words">Such as "6 cards".</param>
    public void Show(int cards, string words)
    {
        (count, note.Text, number.Text) = (cards, words, $"{cards}");
        for (var index = 0; index < backs.Length; index++)
            backs[index].gameObject.IsActive = index < cards;
        note.enabled = !IsCompact;
        hub.gameObject.IsActive = IsCompact && cards > 0;
        hub.AnchoredPosition = Step * (Math.Min(cards, MostBacks) - 1);
    }

    private static SceneObject Back(CardRenderer back, int index) =>
        new("Back", active: false) { new Transform { LocalPosition = new Vector3(Step * index), LocalScale = Vector3.One * CardScale }, back };
}
