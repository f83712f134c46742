using localization;
using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>Surfaces that are as large as the words on them, and grow about their pivot when those change.</summary>
internal static class Bubbles
{
    /// <summary>One line on an ivory pill. A suit in it is a chip: <see cref="Chips.InText"/>.</summary>
    public static SceneObject Prompt(string text) => new("Prompt")
    {
        Place.Centre(0, 42), Parts.Coat(Surfaces.Prompt), new ContentFitter { Width = Fit.Preferred },
        new Label(text, Letters.Name, Alignment.Centre) { Wraps = false, Margins = new Border(21, 0), BlocksRays = false },
    };

    /// <summary>What an <see cref="Explanation"/> fills in and places.</summary>
    /// <param name="width">For whole sentences. Without it, the lines break only where the text does.</param>
    public static SceneObject Tooltip(float? width = null) => new("Tooltip")
    {
        Place.Centre(width ?? 0, 0), Parts.Coat(Surfaces.Tooltip), new ContentFitter { Width = width is null ? Fit.Preferred : Fit.None, Height = Fit.Preferred },
        new Label("", Letters.Text(15).In(Palette.Porcelain), Alignment.Left) { Wraps = width is not null, Margins = new Border(14, 7), BlocksRays = false },
        new GlxLocalizer(),
    };

    /// <summary>What somebody says in a chat, as a row of a list: see <see cref="Skins.Speech.IsOwn"/>. Never read as markup.</summary>
    public static SceneObject Speech(string text, bool isOwn)
    {
        var words = new Label(text, Letters.Text(15.5f), Alignment.Left) { IsRaw = true, Margins = new Border(13, 6.5f) };
        var speech = new Speech { Row = new HorizontalLayout(), Bubble = Parts.Coat(Surfaces.Speech), IsOwn = isOwn };
        return new SceneObject("Speech") { Place.AlongTop(34), new ContentFitter { Height = Fit.Preferred }, speech.Row, speech, Bubble(speech.Bubble, words) };
    }

    private static SceneObject Bubble(Panel surface, Label words)
    {
        words.BlocksRays = false;
        return new SceneObject("Bubble") { surface, words };
    }
}

internal sealed class Speech : Component
{
    [Authored]
    public HorizontalLayout Row { get; init; } = null!;

    [Authored]
    public Panel Bubble { get; init; } = null!;

    /// <summary>The player's own stands on the right.</summary>
    public bool IsOwn
    {
        set
        {
            Row.Alignment = value ? Alignment.Right : Alignment.Left;
            Row.Padding = value ? new Border { Left = 40 } : new Border { Right = 40 };
            Bubble.Look = value ? Surfaces.OwnSpeech : Surfaces.Speech;
        }
    }
}
