using Stage;
using Stage.UI;

namespace Tricks.Menus;

/// <summary>Alerts as bands across the top, and below them page after page of news. A page fills what an alert leaves of the window.</summary>
internal sealed class NewsPages : LayoutGroup
{
    private const float Gap = 24;
    private const float AlertHeight = 84;

    /// <summary>By this a page is shorter if another one follows, of which enough is seen then to tell that there is more.</summary>
    private const float Glimpse = 28;

    /// <summary>Of the window in which the pages scroll.</summary>
    [Authored]
    public float PageHeight { get; set; }

    protected override SizeWish Measure(Axis axis)
    {
        var height = 0f;
        foreach (var place in axis == Axis.Horizontal ? [] : Places())
            height = Math.Max(height, place.Start.Y + place.Size.Y);
        return SizeWish.Exactly(height);
    }

    protected override void Arrange(Axis axis)
    {
        foreach (var (tile, start, size) in Places())
            Put(tile, axis, start.Along(axis), size.Along(axis));
    }

    private IEnumerable<Placed> Places()
    {
        var (width, top) = (RoomAlong(Axis.Horizontal), 0f);
        foreach (var alert in Members.Where(static member => TileOf(member).IsAlert))
        {
            yield return new Placed(alert, new Vector2(0, top), new Vector2(width, AlertHeight));
            top += AlertHeight + Gap;
        }

        var pages = NewsPage.Split([.. Members.Where(static member => !TileOf(member).IsAlert)], SizeOf).ToList();
        var height = PageHeight - top - (pages.Count > 1 ? Glimpse : 0);
        var step = new Vector2((width + Gap) / NewsPage.Columns, (height + Gap) / NewsPage.Rows);
        foreach (var page in pages)
        {
            var places = NewsPage.Arrange(page, SizeOf);
            for (var i = 0; i < page.Length; i++)
            {
                var start = new Vector2(places[i].Column, places[i].Row) * step + new Vector2(0, top);
                yield return new Placed(page[i], start, new Vector2(places[i].Width, places[i].Height) * step - Vector2.One * Gap);
            }
            top += NewsPage.Rows * step.Y;
        }
    }

    private static NewsTile TileOf(RectangleTransform member) => member.Get<NewsTile>()!;

    private static NewsSize SizeOf(RectangleTransform member) => TileOf(member).Size;

    /// <param name="Start">From the top left.</param>
    private sealed record Placed(RectangleTransform Tile, Vector2 Start, Vector2 Size);
}
