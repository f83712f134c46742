using Stage.Events;

namespace Stage.UI;

/// <summary>Finds the control that a player means by an arrow, from where the controls are on the screen.</summary>
internal static class Neighbours
{
    // A step aside costs so many steps ahead: the next in the same row or column is meant, even if another is a little nearer.
    private const float AsideWeight = 4;

    // Of several in line, the one whose middle is nearest wins.
    private const float OffCentreWeight = 0.01f;

    /// <summary>Where somebody begins to read: the highest, and of those the leftmost.</summary>
    public static Selectable? First() => Selectable.All
        .Where(CanBeReached)
        .MinBy(control => ScreenPlaces.AreaOf(control.gameObject) is var area ? (-MathF.Round(area.Top), area.Left) : default);

    public static Selectable? Find(Selectable from, MoveDirection direction)
    {
        var ahead = direction.ToVector();

        // The next row of a list may be scrolled out of sight, behind a button below the list. It comes first all the same.
        var list = from.GetAbove<ScrollView>()?.Content;
        return (list is null ? null : Best(from, ahead, list, wraps: false))
            ?? Best(from, ahead, null, wraps: false)
            ?? (from.Navigation.WrapsAround ? Best(from, ahead, null, wraps: true) : null);
    }

    private static bool CanBeReached(Selectable control) =>
        control.Navigation.Mode != NavigationMode.None && control.IsUsable && !CanvasGroup.Hides(control.transform);

    private static Selectable? Best(Selectable from, Vector2 ahead, Transform? within, bool wraps)
    {
        var start = ScreenPlaces.AreaOf(from.gameObject);
        var aside = new Vector2(ahead.Y, ahead.X);
        var (best, lowestCost) = ((Selectable?)null, float.PositiveInfinity);
        foreach (var control in Selectable.All)
        {
            if (control == from || !CanBeReached(control))
                continue;
            var area = ScreenPlaces.AreaOf(control.gameObject);
            if (within is null ? !wraps && control.ScrolledAwayIn is not null : !control.transform.IsAtOrBelow(within))
                continue;

            var (way, reach) = (area.Centre - start.Centre, (area.Size + start.Size) * 0.5f);
            var forward = Vector2.Dot(way, ahead);
            var gapAhead = forward - MathF.Abs(Vector2.Dot(reach, ahead));
            var offCentre = MathF.Abs(Vector2.Dot(way, aside));
            var gapAside = MathF.Max(0, offCentre - MathF.Abs(Vector2.Dot(reach, aside)));

            // A row and a button within it overlap wholly: there the middles tell the way. The row comes after its other buttons.
            var encloses = from.transform.IsAtOrBelow(control.transform);
            var isNested = encloses || control.transform.IsAtOrBelow(from.transform);
            if (wraps ? forward >= 0 : !LiesAhead(gapAhead, start, area, ahead) && !(isNested && forward > offCentre))
                continue;

            var cost = (encloses ? forward : gapAhead) + gapAside * AsideWeight + offCentre * OffCentreWeight;
            if (cost < lowestCost)
                (best, lowestCost) = (control, cost);
        }
        return best;
    }

    /// <summary>Cards in a fan overlap and are neighbours; a wider button in the next line is not to the right.</summary>
    private static bool LiesAhead(float gap, Rect start, Rect area, Vector2 ahead) =>
        -gap < MathF.Abs(Vector2.Dot(Vector2.Min(start.Size, area.Size), ahead)) - 0.5f;
}
