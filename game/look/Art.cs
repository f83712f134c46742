/*
 * Loads drawings as sprites and throws if one is missing, so callers never have to check for null.
 */
using Stage;
using Stage.Drawing;

namespace Tricks.Look;

/// <summary>The drawings below game/art, by their path without ending.</summary>
internal static class Art
{
    /// <summary>
    /// If no drawing names are known at all, the message blames the pack instead of the name.
    /// </summary>
    public static Sprite Of(string name) => Assets.Load<Sprite>(name)
        ?? throw new KeyNotFoundException(PictureLoader.Shared.DrawingNames.Any()
            ? $"No drawing \"{name}\". It belongs in game/art/{name}.svg, or as a symbol in its sheet."
            : "The file art/drawings.pack is missing; install the game again.");

    public static Sprite Icon(string name) => Of($"icons/{name}");
}
