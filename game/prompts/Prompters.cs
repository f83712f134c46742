using Stage;
using Stage.Events;
using Tricks.Look;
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
    private static readonly ModalScope BehindUI = new() { Name = nameof(BehindUI), layer = 0 };
    private static readonly ModalScope Menus = new() { Name = nameof(Menus), layer = 10 };
    private static readonly ModalScope Settings = new() { Name = nameof(Settings), layer = 20 };
    private static readonly ModalScope Modal = new() { Name = nameof(Modal), layer = 30 };
    private static readonly ModalScope Curtain = new() { Name = nameof(Curtain), layer = 40 };

    /// <summary>For every scene that shows prompts. They end with it.</summary>
    public static SceneObject OfScene() => new("Prompts") { Of(Menus), Of(Settings), Of(Modal) };

    /// <summary>The scopes and the curtain, which stay while scenes change.</summary>
    public static SceneObject OfRun()
    {
        var curtain = Of(Curtain);
        curtain.Add(new ModalScopes { BehindUI = BehindUI, Menus = Menus, Settings = Settings, Modal = Modal, Curtain = Curtain });
        return curtain;
    }

    private static SceneObject Of(ModalScope scope) => new(scope.Name, Finder.TAG)
    {
        Design.Canvas(scope.layer), new CanvasRayCaster(),
        new GenericPrompter { scopes = [scope], fallbackFadeTimeSecs = 0 },
        new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder(Templates.Folder) },
    };
}
