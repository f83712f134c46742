using marro;
using Stage;
using Stage.UI;
using Tricks.Skins;
using Tricks.Table;
using zyv.core;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>Marks the card that a Woodcutter has drawn: the hand sorts it in, and any glow would look like that of the pointer.</summary>
internal static class DrawnTag
{
    /// <summary>Above the index strip, since the next card covers the rest. The caller destroys it.</summary>
    public static SceneObject? PutOn(EntityComponent card)
    {
        if (Finder.FindOrThrow<ViewManager>().TryViewFor(card.EntityID) is not CardView view)
            return null;

        var (width, height) = CardLook.Size;
        var tag = CardTag.Build("table.new").At(Place.Centre(CardTag.Width, CardTag.Height, x: 27 - width / 2, y: -4 - height / 2));
        return view.Look.Picture.gameObject.Add(tag.With(new Canvas { OverridesSorting = true, SortingOrder = TableLayers.Dragged }));
    }
}
