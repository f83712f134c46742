using ravirorade.settings;
using Stage;
using Stage.UI;
using Tricks.Skins;
using zyv.core;
using zyv.core.input.context;

namespace Tricks.Menus;

/// <summary>
/// The gear. A screen carries its own, so that it comes, goes and is reached with that screen; all of them lead to the one
/// <see cref="SettingsButtonBehaviour"/> of the scene.
/// </summary>
internal sealed class SettingsButton : Component
{
    /// <summary>For every scene that has a gear or a <see cref="SettingsKey"/>.</summary>
    public static SceneObject OfScene() => new("Settings button", Finder.TAG) { new SettingsButtonBehaviour() };

    /// <summary>For a menu that fills the window and leaves its upper right corner free.</summary>
    public static SceneObject InMenu(NamePlace name = NamePlace.Left) => ButtonName.On(Gear().At(Place.TopRight(20, 20, 48, 48)), "settings.title", name);

    public static SceneObject AtTable() => ButtonName.On(Gear().At(20, 20), "settings.title");

    /// <summary>
    /// The same, for what covers the table and has a <see cref="SettingsKey"/>. Keys don't reach it, or Enter might find the focus
    /// there.
    /// </summary>
    public static SceneObject OverTable() => new("Corner") { Place.Fill(), new TerminateHeirarchicalContextTree(), AtTable() };

    private static SceneObject Gear()
    {
        var gear = new SettingsButton();
        var button = new Button().Calls(gear, static _ => Finder.FindOrThrow<SettingsButtonBehaviour>().Event_Show());
        return Buttons.RoundOnTable("settings", button).Named("Settings").With(gear);
    }
}
