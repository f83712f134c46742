using marro;
using Stage.Desktop;
using Tricks.Gallery;

namespace Tricks;

/// <summary>What can be said on the command line: <c>./play --window 1280x800 --folder /tmp/second-player</c>.</summary>
internal static class StartOptions
{
    public const string Help = """
        Thirteen Tricks
          --window 1280x800   opens a window of that size
          --folder PATH       keeps saves and preferences there, apart from the usual ones
          --show NAME         shows a part of the game on its own, such as "controls"
          --link ADDRESS      follows a link that was made for this game
          --token TEXT        keeps a login that the launching program hands over
          --help              prints this
        """;

    /// <summary>None leaves the window as the player left it.</summary>
    public static WindowPlace? PlaceOf(string[] arguments)
    {
        if (ValueOf("--window", arguments) is not { } size)
            return null;
        return size.Split('x') is [var first, var second] && int.TryParse(first, out var width) && int.TryParse(second, out var height)
            ? new WindowPlace(width, height, IsFullScreen: false)
            : throw new WrongOptionException($"--window needs a size such as 1280x800, not \"{size}\".");
    }

    /// <summary>Keeps the files of this run apart, so that two players can share a machine.</summary>
    public static string? FolderOf(string[] arguments) => ValueOf("--folder", arguments);

    /// <summary>None starts the game itself.</summary>
    public static string? ShowpieceOf(string[] arguments)
    {
        var name = ValueOf("--show", arguments);
        return name is null || Showpieces.Names.Contains(name)
            ? name
            : throw new WrongOptionException($"--show knows no \"{name}\". It can show: {string.Join(", ", Showpieces.Names)}.");
    }

    /// <summary>Only that there is one. What it says is the start-up's business.</summary>
    public static void CheckLink(string[] arguments) => ValueOf(GameInit.LinkOption, arguments);

    private static string? ValueOf(string option, string[] arguments)
    {
        var index = Array.IndexOf(arguments, option);
        if (index < 0)
            return null;
        return index + 1 < arguments.Length ? arguments[index + 1] : throw new WrongOptionException($"{option} needs a value behind it.");
    }
}

/// <summary>The command line says something that the game doesn't understand.</summary>
internal sealed class WrongOptionException(string message) : Exception(message);
