using Stage;

namespace Tricks.Gallery;

/// <summary>Scenes that show a part of the game on its own, to those who build it: <c>./play --show controls</c>.</summary>
internal static class Showpieces
{
    private static readonly Dictionary<string, Func<SceneObject[]>> ByName = new()
    {
        ["controls"] = ControlGallery.Build,
        ["table"] = TableGallery.Build,
        ["cards"] = CardGallery.Build,
        ["room"] = RoomGallery.Menu,
        ["seats"] = RoomGallery.Seats,
        ["lock"] = RoomGallery.Lock,
        ["shutter"] = RoomGallery.Shutter,
    };

    public static IReadOnlyCollection<string> Names => ByName.Keys;

    public static void Load(string name)
    {
        Managers.Start();
        Scenes.Register(name, ByName[name]);
        Scenes.Load(name);
    }
}
