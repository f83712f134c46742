using Stage;
using Stage.UI;
using Tricks.Solo;
using Tricks.Table;
using vorn.src.level;

namespace Tricks.Matches;

/// <summary>The ground of the table in a match: behind the curtain it gets the tray that the player has chosen, or reached last.</summary>
internal static class PlayersTray
{
    public static SceneObject Build() => new("Tray")
    {
        Place.Fill(),
        new InstantiateByLevel
        {
            ZeroOutTransform = false,
            targetList = [.. Levels.All.Select(static level => new LevelInstantiator { Level = level.Level, Target = Levels.TrayOf(level).Build() })],
            defaultTarget = Tray.Harbour.Build(),
        },
    };
}
