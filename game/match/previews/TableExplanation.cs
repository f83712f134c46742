using marro;
using ravirorade.match.input;
using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Skins;
using Tricks.Table;
using vorn.match;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// Explains a thing of the table while nothing happens there, to whoever has come to it on purpose. It has a place of its own, where
/// it hides neither a card nor what the player chooses by.
/// </summary>
internal sealed class TableExplanation : Explanation
{
    private bool isByMouse;

    private MatchCommandQueue Queue => field ??= Finder.FindOrThrow<MatchCommandQueue>();

    private DragTargetManager Targets => field ??= Finder.FindOrThrow<DragTargetManager>();

    private RestingMouse RestingMouse => field ??= Finder.FindOrThrow<RestingMouse>();

    /// <summary>A power that asks for a card has signs at deck and decree.</summary>
    private bool IsPowerAsking => Targets.OfferedTarget is PointerDragTarget { isDefaultDragTarget: false };

    /// <summary>The match goes on while a card is still on its way.</summary>
    private bool IsTableStill => !Queue.Active && Scenes.Find<CardPath>() is null;

    protected override bool MayTell => IsTableStill && !IsPowerAsking && !(isByMouse && RestingMouse.IsResting);

    /// <summary>The pieces get areas that pointers can hit. A drop goes through them.</summary>
    public static void AddTo(TableLook table)
    {
        var betweenPlates = PlayerPlate.Size.X / 2;
        table.Ring.gameObject.Add(Build("table.explained.ring", new Vector2(520, -58), new SceneObject("Area") { Place.Centre(424, 424), new RightRim() }));
        table.Scores.gameObject.Add(Build("table.explained.scores", new Vector2(betweenPlates, -58), Area(PlayerPlate.Size)));
        table.PlateOf(TableSide.Opponent).gameObject.Add(Build("table.explained.plate", new Vector2(betweenPlates, 96), Area(PlayerPlate.Size)));
        table.PlateOf(TableSide.You).gameObject.Add(Build("table.explained.plate", new Vector2(betweenPlates, -40), Area(PlayerPlate.Size)));
        table.Deck.gameObject.Add(Build("table.explained.deck", new Vector2(-126, -200), Area(CardLook.Size * Deck.CardScale)));
    }

    protected override void initWyl(PointerEventData? eventData)
    {
        isByMouse = eventData is { Id: < 0 };
        base.initWyl(eventData);
    }

    private static SceneObject Area(Vector2 size) => new("Area") { Place.Centre(size.X, size.Y), new HitArea() };

    /// <param name="words">Where they begin, from the middle of the piece to the right and down. From there they open towards the screen's middle.</param>
    private static SceneObject Build(string key, Vector2 words, SceneObject area)
    {
        ((RectangleTransform)area.transform).AnchoredPosition = new Vector2(-words.X, words.Y);
        return new SceneObject("Explained") { Place.Centre(0, 0, words.X, words.Y), new TableExplanation { localizationKey = key }, area };
    }

    /// <summary>The dark band of the ring that holds its sockets.</summary>
    private sealed class RightRim : HitArea
    {
        protected override bool IsHitAt(Vector2 localPoint) => localPoint.X > 0 && localPoint.Length is > 165 and < 212;
    }
}
