using ravirorade.menus;
using Stage;
using Stage.Events;
using Tricks.Look;
using Tricks.Skins;
using zyv.core;
using zyv.core.prefabs.implementations.byflavor;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tricks.Prompts;

/// <summary>
/// Where prompts appear: a canvas for each scope, sorted by the same number that orders their input contexts. None has a
/// background or a motion of its own; every template brings both in its <see cref="Frames">frame</see>.
/// </summary>
internal static class Prompters
{
    public const int AboveMenus = 15;

    private static readonly ModalScope BehindUI = new() { Name = nameof(BehindUI), layer = 0 };
    private static readonly ModalScope Menus = new() { Name = nameof(Menus), layer = 10 };
    private static readonly ModalScope Settings = new() { Name = nameof(Settings), layer = 20 };
    private static readonly ModalScope Modal = new() { Name = nameof(Modal), layer = 30 };
    public static readonly ModalScope OverModal = new() { Name = nameof(Settings), layer = 35 };
    private static readonly ModalScope Curtain = new() { Name = nameof(Curtain), layer = 40 };
    private static readonly ModalScope OverAll = new() { Name = nameof(OverAll), layer = 50 };

    /// <summary>For every scene that shows prompts. They end with it.</summary>
    public static SceneObject OfScene() => new("Prompts") { Of(Menus), Of(Settings), Of(Modal) };

    /// <summary>
    /// For the table, where the settings lie on top: nobody asks there for the narrator's dialogs or a summary, and the way out
    /// of the game must not get below them.
    /// </summary>
    public static SceneObject OfTable() => new("Prompts") { Of(Menus), Of(Modal), Of(OverModal, Settings) };

    /// <summary>The scopes and the curtain, which stay while scenes change.</summary>
    public static SceneObject OfRun()
    {
        var curtain = Of(Curtain);
        curtain.Add(new ModalScopes { BehindUI = BehindUI, Menus = Menus, Settings = Settings, Modal = Modal, Curtain = Curtain });
        return curtain;
    }

    /// <summary>For what may come at any moment, also behind the curtain, and can't wait until another prompt is answered.</summary>
    public static SceneObject OverCurtain() => Of(OverAll).With(new LossWarnings { Scope = OverAll });

    /// <param name="guests">Further scopes, whose prompts appear on this one's layer.</param>
    private static SceneObject Of(ModalScope scope, params ModalScope[] guests) => new(scope.Name, Finder.TAG)
    {
        Design.Canvas(scope.layer), new CanvasRayCaster(),
        new GenericPrompter { scopes = [scope, .. guests], fallbackFadeTimeSecs = 0 },
        new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder(Templates.Folder) },
    };
}
