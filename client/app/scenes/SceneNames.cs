using Stage;
using zyv.core;

[assembly: RunAtStart(typeof(SceneNames), nameof(SceneNames.Reset))]

namespace zyv.core;

/// <summary>The names under which a game registers its scenes. Three of them can be replaced by a platform's own.</summary>
public static class SceneNames
{
    public const string Menus_Phone = "Menus_Phone";
    public const string Playmat_Phone = "Playmat_Phone";
    public const string Playmat_Solo_Phone = "Playmat_Solo_Phone";

    /// <summary>Nearly empty: a device with little memory stops here between two scenes.</summary>
    public const string Loading = "Loading";

    /// <summary>For leaving a scene that is to be built anew.</summary>
    public const string EmptyScene = "EmptyScene";
    public const string Main = "Main";
    public const string Splash = "Splash";
    public const string PhoneExtension = "_Phone";

    public static string Menus { get; set; } = nameof(Menus);
    public static string Playmat { get; set; } = nameof(Playmat);
    public static string Playmat_Solo { get; set; } = nameof(Playmat_Solo);

    public static string SceneNameWithPhoneExtension(string name) => name + PhoneExtension;

    internal static void Reset() => (Menus, Playmat, Playmat_Solo) = (nameof(Menus), nameof(Playmat), nameof(Playmat_Solo));
}
