using Stage;
using Stage.UI;
using Tricks.Look;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>What both views of the log share: few labels, of which the oldest is used again, and a colour for each type.</summary>
internal static class LogLines
{
    // Pure colours are hard to read on a dark ground.
    private static readonly Colour Red = Palette.Hex(0xff8674);
    private static readonly Colour Yellow = Palette.Hex(0xffdc66);

    /// <summary>For the newest entry. The first child of the parent is never used: it may be the template.</summary>
    public static Label Next(Transform parent, Label template, int mostLines)
    {
        if (parent.Children.Count > mostLines)
        {
            var oldest = parent.Children[1];
            oldest.MoveLast();
            return oldest.GetComponentOrThrow<Label>();
        }

        var line = template.Copy(parent);
        line.IsRaw = true;
        line.transform.ToIdentityTransform();
        line.gameObject.IsActive = true;
        return line;
    }

    public static Colour ColourOf(LogType type) => type switch
    {
        LogType.Log => Colour.White,
        LogType.Warning => Yellow,
        _ => Red,
    };

    public static bool IsError(LogType type) => type is LogType.Error or LogType.Assert or LogType.Exception;
}
