namespace Stage;

/// <summary>Lines in the world that help developers. While nobody collects them they go nowhere.</summary>
public static class Gizmos
{
    private static List<GizmoLine>? collected;

    /// <summary>Of the lines that follow.</summary>
    public static Colour Colour { get; set; } = Colour.White;

    public static void Line(Vector3 from, Vector3 to) => collected?.Add(new GizmoLine(from, to, Colour));

    /// <summary>From corner to corner, and from the last back to the first.</summary>
    public static void Outline(params ReadOnlySpan<Vector3> corners)
    {
        for (var i = 0; i < corners.Length; i++)
            Line(corners[i], corners[(i + 1) % corners.Length]);
    }

    /// <summary>The lines that the action draws.</summary>
    public static List<GizmoLine> Collect(Action draw)
    {
        var outer = collected;
        (collected, Colour) = ([], Colour.White);
        try
        {
            draw();
            return collected;
        }
        finally
        {
            collected = outer;
        }
    }
}

public readonly record struct GizmoLine(Vector3 From, Vector3 To, Colour Colour);
