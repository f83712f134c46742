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
    private static readonly PanelLook Alert = Surfaces.Alert with { Radius = Paints.Round, Shadows = [] };

    /// <summary>Hidden at first.</summary>
    public static SceneObject Build() => OnRim(Parts.Icon("save", Palette.BrassLight), "localplay.saved", width: 92).Hidden();

    /// <summary>For a game that the disk has refused, and that can be continued all the same until the program ends. Hidden at first.</summary>
    public static SceneObject BuildUnsaved() => OnRim(Parts.Icon("save", Palette.Danger), "localplay.unsaved", width: 130, Alert, Palette.Danger).Hidden();

    /// <summary>A tag of that look, for what else waits behind a button.</summary>
    /// <param name="sign">An icon, or a number.</param>
    /// <param name="key">Of its words.</param>
    public static SceneObject OnRim(Component sign, string key, float width) => OnRim(sign, key, width, Tag, Palette.BrassLight);

    private static SceneObject OnRim(Component sign, string key, float width, PanelLook look, Colour ink) => new("Mark")
    {
        Place.TopRight(22, -15, width, 26), Parts.Coat(look),
        new SceneObject("Sign") { Place.Left(11, 0, 17, 17), sign },
        new SceneObject("Words") { Place.Fill(30, 0, 10, 0), Texts.Fitted(key, Letters.Text(14, FontWeight.SemiBold).In(ink)) },
    };

    private static SceneObject Hidden(this SceneObject mark)
    {
        mark.IsActive = false;
        return mark;
    }

    /// <summary>For a button that leads to another menu, where games of these kinds are continued.</summary>
    public static SceneObject MarkedForSavesOf(this SceneObject button, params string[] kinds)
    {
        var (saved, unsaved) = (Build(), BuildUnsaved());
        return button.With(saved, unsaved).With(new AnySave { Saved = saved, Unsaved = unsaved, Kinds = kinds });
    }

    private sealed class AnySave : Component, IOnStarted, IEveryFrame
    {
        [Authored]
        public SceneObject Saved { get; init; } = null!;

        [Authored]
        public SceneObject Unsaved { get; init; } = null!;

        [Authored]
        public string[] Kinds { get; init; } = [];

        private SaveMetaDataProvider? saves;

        public void OnStarted()
        {
            saves = Finder.TryFind<SaveMetaDataProvider>();
            Show();
        }

        /// <summary>Only what the disk has refused changes while the menu is open.</summary>
        public void EveryFrame()
        {
            if (Unsaved.IsActive)
                Show();
        }

        private void Show()
        {
            var games = saves?.GetGames().FindAll(game => Kinds.Contains(game.matchType)) ?? [];
            Unsaved.IsActive = games.Exists(game => saves!.IsUnsaved(game.gameID!));
            Saved.IsActive = games.Count > 0 && !Unsaved.IsActive;
        }
    }
}
