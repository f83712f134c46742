using Stage;
using Tricks.Skins;
using zyv.core.prefabs.implementations.byflavor;
using zyv.core.ui.prompt.prompts;

namespace Tricks.Prompts;

/// <summary>Says what a prompt looks like. A prompter knows the templates that were filed before it was built.</summary>
internal static class Templates
{
    public const string Folder = "Prompts";

    /// <summary>
    /// Files a template for the prompts of exactly this class that have all of the tags. Of several that suit, the one with the
    /// most tags wins. It is built when it is first needed.
    /// </summary>
    /// <param name="build">Returns one of the <see cref="Frames"/>.</param>
    /// <param name="tags">Never a platform: every window is a "Tablet".</param>
    public static void For<TPrompt>(Func<SceneObject> build, params string[] tags) where TPrompt : IPrompt
    {
        string[] allTags = [typeof(TPrompt).Name, .. tags];
        var name = string.Join(' ', allTags);
        Assets.Register($"{Folder}/{name}", () => build().Named(name).With(new PrefabByFlavorMetadata()), allTags);
    }
}
