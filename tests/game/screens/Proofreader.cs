using System.Text.RegularExpressions;
using Stage;
using Stage.UI;
using Tricks.Table;

namespace Tests;

/// <summary>Finds what is wrong with the words on the screen, as far as that can be measured.</summary>
internal static partial class Proofreader
{
    private const float SmallestLetters = 13;

    /// <summary>In pixels: what rounding may add or take.</summary>
    private const float Slack = 0.1f;

    /// <summary>A key, a place for a value, or a line break as the file of texts spells it.</summary>
    [GeneratedRegex(@"(?<![\w@.])[a-z][a-z0-9]+(\.[a-z0-9]+)+(?![\w@])|\{\d+\}|\\n")]
    private static partial Regex NotWords { get; }

    public static IEnumerable<string> Faults() =>
        from label in Scenes.FindAll<Label>()
        where label.enabled && label.Text.Length > 0 && label.Colour.A * CanvasGroup.AlphaAt(label.transform) > 0
        from fault in FaultsOf(label)
        select $"\"{label.Text}\" {fault}";

    private static IEnumerable<string> FaultsOf(Label label)
    {
        var (layout, place) = (label.Layout, (RectangleTransform)label.transform);
        if (NotWords.IsMatch(Regex.Replace(label.Text, "<[^>]*>", "")))
            yield return "is not in words";
        if (layout.IsTruncated && !IsOnPlate(label))
            yield return "is cut off";
        if (layout.Size.X > place.Width + 1)
            yield return "is wider than its place";
        if (layout.Lines.Count > 1 && layout.Size.Y > place.Height + 1)
            yield return "has more lines than room";
        if (PixelsHigh(label) is < SmallestLetters - Slack and var size)
            yield return $"has letters of {size:0.0} px";

        var letters = layout.Bounds.MovedBy(label.Origin);
        var window = new Rect(Vector2.Zero, Host.Current.ScreenSize);
        var isScrolled = label.GetAbove<Mask>() is not null;
        if (!isScrolled && !new Vector2[] { new(letters.Left, letters.Top), new(letters.Right, letters.Bottom) }.Select(place.LocalToScreen).All(window.Contains))
            yield return "reaches out of the window";
    }

    /// <summary>At the table, the beginning of a very long name will do.</summary>
    private static bool IsOnPlate(Label name) => name.GetAbove<PlayerPlate>()?.PlayerName == name;

    private static float PixelsHigh(Label label)
    {
        var (place, canvas) = ((RectangleTransform)label.transform, label.Canvas!.Root);
        var size = Math.Max(label.FontSize, canvas.SmallestTextSize / canvas.ApparentScale) * label.Layout.Scale;
        return Vector2.Distance(place.LocalToScreen(Vector2.Zero), place.LocalToScreen(new Vector2(0, size)));
    }
}
