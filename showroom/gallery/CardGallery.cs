/*
 * Builds a scene with a grid of cards, one row to a suit, and beneath it a row of captioned pieces
 * that show the states of a card and of a card's place. Both rows of work go through Spot, which
 * places a piece in design units and shrinks it. Build makes the large view first, because the
 * cards of the grid are handed it.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk.enums;
using zyv.core.input.context;
using static tricks.vesk.enums.TricksSuits;

namespace Tricks.Gallery;

/// <summary>Every card there is, and below them every state that one can be in.</summary>
internal static class CardGallery
{
    private const float Scale = 0.66f;
    private const float ColumnWidth = 103;
    private const float RowHeight = 143;
    private const float StatesRow = 689;

    private static readonly TricksSuits[] Suits = [Bells, Keys, Moons, Hat];

    private static readonly (string Name, Action<CardLook> Set)[] States =
    [
        ("Back", static card => card.IsCovered = true),
        ("At rest", static _ => { }),
        ("Playable", static card => card.State = CardState.Playable),
        ("Hovered", static card => card.IsHovered = true),
        ("Chosen", static card => card.State = CardState.Chosen),
        ("Not playable", static card => card.State = CardState.NotPlayable),
        ("Gamepad focus", static card => card.HasFocus = true),
    ];

    public static SceneObject[] Build()
    {
        var overlay = new SceneObject("Overlay") { Design.Canvas(), ShownCard.BuildLargeView(out var largeView) };
        var sheet = new SceneObject("Cards")
        {
            TableCamera.Surface(), new CreateHeirarchicalInputContext(), Ground.Build(), Room.Frame([.. AllCards(largeView), .. AllStates()]),
        };
        return [TableCamera.Build(), sheet, overlay];
    }

    /// <summary>
    /// Columns 0 to 10 hold ranks 1 to 11, and column 11 the 7 once more as a gift. Subtracting 5.5
    /// centres the twelve, from 566.5 left of the middle to 566.5 right of it.
    /// </summary>
    private static IEnumerable<SceneObject> AllCards(LargeCard largeView) =>
        from row in Suits.Index()
        from column in Enumerable.Range(0, 12)
        let card = column < 11 ? ShownCard.Build(row.Item, column + 1, largeView) : ShownCard.Build(row.Item, 7, largeView, isGift: true)
        select Spot(Design.Size.X / 2 + (column - 5.5f) * ColumnWidth, 82 + row.Index * RowHeight, card);

    private static IEnumerable<SceneObject> AllStates()
    {
        foreach (var (column, (name, set)) in States.Index())
        {
            var card = CardLook.Build(CardPictures.Face(Keys, 5));
            set(card.Get<CardLook>()!);
            yield return Captioned(column, name, card);
        }

        foreach (var (column, (name, state)) in new[] { ("Drop target", PlaceState.Target), ("Card over it", PlaceState.CardOverIt) }.Index())
        {
            var outline = CardPlace.Build().Its(out CardPlace place);
            place.State = state;
            // Brings the outline to a card's height, whatever its own, before Spot shrinks it like
            // the cards.
            outline.transform.LocalScale = Vector3.One * (CardLook.Size.Y / ((RectangleTransform)outline.transform).Height);
            yield return Captioned(States.Length + column, name, outline);
        }
    }

    /// <summary>
    /// Nine pieces, seven card states and two of the place, put column 4 in the middle. The factor
    /// 5.5 / 4 stretches their spacing so that columns 0 and 8 line up with the ends of the grid;
    /// another state would need both numbers changed. The caption is added to the spot itself and
    /// so isn't shrunk.
    /// </summary>
    private static SceneObject Captioned(int column, string caption, SceneObject piece) =>
        Spot(Design.Size.X / 2 + (column - 4) * 5.5f / 4 * ColumnWidth, StatesRow, piece).With(
            new SceneObject("Caption") { Place.Centre(136, 28, y: 88), Texts.Fitted(caption, Letters.Text(15, FontWeight.Medium).In(Palette.Porcelain)) });

    /// <summary>
    /// The scale sits on an inner object, so it touches the piece but neither the position nor what
    /// is added to the spot later.
    /// </summary>
    private static SceneObject Spot(float x, float y, SceneObject piece) =>
        new("Spot") { Place.TopLeft(x, y, 0, 0), new SceneObject("Size") { new Transform { LocalScale = Vector3.One * Scale }, piece } };
}
