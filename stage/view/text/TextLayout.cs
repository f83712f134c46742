namespace Stage;

/// <summary>
/// A text whose every letter has its place. The frame's top left corner is the origin and y points up, so all of it
/// lies below 0. Characters are counted over all runs.
/// </summary>
public sealed class TextLayout
{
    /// <summary>What the text covers: its widest line and all lines below each other.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Where that lies in the frame.</summary>
    public Rect Bounds { get; init; }

    public required IReadOnlyList<TextLine> Lines { get; init; }

    /// <summary>Less than 1 when the text had to shrink to fit.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>The end is missing because the frame was too small.</summary>
    public bool IsTruncated { get; init; }

    public IReadOnlyList<PlacedIcon> Icons { get; init; } = [];
    public IReadOnlyList<PlacedPlate> Plates { get; init; } = [];
    public IReadOnlyList<PlacedLink> Links { get; init; } = [];

    /// <summary>The letters as the typesetter's own painter wants them.</summary>
    internal IReadOnlyList<PlacedLetters> Letters { get; init; } = [];

    public string? LinkAt(Vector2 point)
    {
        foreach (var link in Links)
            if (link.Area.Contains(point))
                return link.Name;
        return null;
    }

    /// <summary>The gap between characters that is nearest to the point: where a click puts the caret.</summary>
    public int CaretAt(Vector2 point)
    {
        var line = LineAt(point.Y);
        var nearest = 0;
        for (var stop = 1; stop < line.Stops.Count; stop++)
            if (Math.Abs(line.Stops[stop] - point.X) < Math.Abs(line.Stops[nearest] - point.X))
                nearest = stop;
        return line.Start + nearest;
    }

    /// <summary>Above the text its first line, below it its last.</summary>
    public TextLine LineAt(float y) => Lines.LastOrDefault(line => y < line.Top, Lines[0]);

    public TextLine LineOf(int caret)
    {
        for (var index = Lines.Count - 1; index > 0; index--)
            if (caret >= Lines[index].Start)
                return Lines[index];
        return Lines[0];
    }

    /// <summary>The foot of the caret before the given character, on the baseline.</summary>
    public Vector2 PlaceOf(int caret)
    {
        var line = LineOf(caret);
        return new Vector2(line.Stops[Math.Clamp(caret - line.Start, 0, line.Stops.Count - 1)], line.Baseline);
    }
}

/// <summary>
/// One line: its height, and <see cref="Stops"/>, the places before, between and behind its characters. <see cref="Ends"/> has the far
/// side of each, which isn't where the next one begins if the two are read in different directions.
/// </summary>
public sealed record TextLine(int Start, float Top, float Baseline, float Bottom, IReadOnlyList<float> Stops, IReadOnlyList<float> Ends)
{
    // More than rounding leaves between two words, and less than any letter.
    private const float SmallestGap = 0.01f;

    public int Length => Ends.Count;

    /// <summary>Behind all that stands in it, blanks included.</summary>
    public float Right => Stops.Concat(Ends).Max();

    /// <summary>What some of its characters cover: one stretch for all that follow each other in one direction.</summary>
    public IEnumerable<(float Left, float Right)> StretchesOf(int first, int end)
    {
        for (int next; first < end; first = next)
        {
            next = first + 1;
            while (next < end && Math.Abs(Stops[next] - Ends[next - 1]) < SmallestGap)
                next++;
            var (from, to) = (Stops[first], Ends[next - 1]);
            yield return (Math.Min(from, to), Math.Max(from, to));
        }
    }
}

public readonly record struct PlacedIcon(Sprite Sprite, Rect Area, Colour Tint);

public readonly record struct PlacedPlate(PanelLook Look, Rect Area);

public readonly record struct PlacedLink(string Name, Rect Area);

/// <summary>Letters of one colour.</summary>
internal abstract class PlacedLetters(Colour colour)
{
    public Colour Colour => colour;
}
