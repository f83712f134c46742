using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using zyv.core;
using zyv.core.match;

namespace Tricks.Solo;

/// <summary>The tag on a button that leads to a saved game. Every button on the way has one, so that nobody thinks the game lost.</summary>
internal static class SaveMark
{
    private static readonly PanelLook Tag = Paints.Lined(Palette.Lacquer, Paints.Round, Paints.Line(Palette.Brass, 2));

    /// <summary>Hidden at first.</summary>
    public static SceneObject Build()
    {
        var mark = OnRim("save", "localplay.saved", width: 92);
        mark.IsActive = false;
        return mark;
    }

    /// <summary>A tag of that look, for what else waits behind a button.</summary>
    /// <param name="key">Of its words.</param>
    public static SceneObject OnRim(string icon, string key, float width) => new("Mark")
    {
        Place.TopRight(22, -15, width, 26), Parts.Coat(Tag),
        new SceneObject("Icon") { Place.Left(11, 0, 17, 17), Parts.Icon(icon, Palette.BrassLight) },
        new SceneObject("Words") { Place.Fill(30, 0, 10, 0), Texts.Fitted(key, Letters.Text(14, FontWeight.SemiBold).In(Palette.BrassLight)) },
    };

    /// <summary>For a button that leads to another menu, where games of these kinds are continued.</summary>
    public static SceneObject MarkedForSavesOf(this SceneObject button, params string[] kinds)
    {
        var mark = Build();
        return button.With(mark).With(new AnySave { Mark = mark, Kinds = kinds });
    }

    private sealed class AnySave : Component, IOnStarted
    {
        [Authored]
        public SceneObject Mark { get; init; } = null!;

        [Authored]
        public string[] Kinds { get; init; } = [];

        public void OnStarted() =>
            Mark.IsActive = Finder.TryFind<SaveMetaDataProvider>() is { } saves && saves.GetGames().Exists(game => Kinds.Contains(game.matchType));
    }
}
