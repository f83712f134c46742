using Stage;

namespace Tricks.Look;

/// <summary>The drawings below game/art, by their path without ending.</summary>
internal static class Art
{
    public static Sprite Of(string name) => Assets.Load<Sprite>(name)
        ?? throw new KeyNotFoundException($"No drawing \"{name}\". It belongs in game/art/{name}.svg, or as a symbol in its sheet.");

    public static Sprite Icon(string name) => Of($"icons/{name}");
}
