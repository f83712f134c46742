using ravirorade.wyl;
using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>Where the name of a round button stands, clear of the buttons beside that.</summary>
internal enum NamePlace
{
    /// <summary>For the window's left corner.</summary>
    Below,

    /// <summary>For a row in its right corner.</summary>
    BelowAtRight,

    /// <summary>For a column in its right corner.</summary>
    Left,
}

/// <summary>What a round button means, in words beside it while it has the pointer or the focus. For whole sentences see <see cref="Explanation"/>.</summary>
internal sealed class ButtonName : Component, IOnControlChanged
{
    private const float Height = 26;
    private const float Gap = 11;

    private static readonly PanelLook Ground = Paints.Lined(Palette.Lacquer, Paints.Round, Paints.Line(Palette.Brass, 1.4f));

    [Authored] private SceneObject words = null!;

    public Rect ScreenArea => ((RectangleTransform)words.transform).ScreenArea;

    /// <param name="key">Of the words.</param>
    public static SceneObject On(SceneObject button, string key, NamePlace place = NamePlace.Below)
    {
        var distance = ((RectangleTransform)button.transform).Height + Gap;
        var words = new SceneObject("Name", active: false)
        {
            Hung(), Parts.Coat(Ground), new ContentFitter { Width = Fit.Preferred },
            new Label(key, Letters.Display(16).In(Palette.BrassLight), Alignment.Centre) { Wraps = false, Margins = new Border(12, 0), BlocksRays = false },
        }.Localized();
        return button.With(new ButtonName { words = words }).With(words);

        RectangleTransform Hung() => place switch
        {
            NamePlace.Below => Place.TopLeft(0, distance, 0, Height),
            NamePlace.BelowAtRight => Place.TopRight(0, distance, 0, Height),
            _ => Place.Right(distance, 0, 0, Height),
        };
    }

    public void OnControlChanged(ControlState state) => words.IsActive = (state.IsHovered || state.IsFocused) && !ZOVTooltip.AreOffForTutorial;
}
