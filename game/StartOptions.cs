using marro;
using Stage.Desktop;

namespace Tricks;

/// <summary>What can be said on the command line: <c>./play --window 1280x800 --folder /tmp/second-player</c>.</summary>
internal static class StartOptions
{
    public const string Help = """
        Thirteen Tricks
          --window 1280x800   opens a window of that size
          --folder PATH       keeps saves and preferences there, apart from the usual ones
          --link ADDRESS      follows a link that was made for this game
          --token TEXT        keeps a login that the launching program hands over
          --help              prints this
        """;

    private static readonly string[] WithValue = ["--window", "--folder", "--show", GameInit.LinkOption, "--token", "-t"];
    private static readonly string[] Switches = ["--batchmode", "-batchmode"];

    /// <summary>Takes "--link=ADDRESS" for "--link ADDRESS".</summary>
    public static string[] Separate(string[] arguments) =>
        [.. arguments.SelectMany(static argument => argument.Split('=', 2) is [var option, _] both && WithValue.Contains(option) ? both : [argument])];

    /// <summary>What the game passes over. No values are among it, as one could hold a login.</summary>
    public static IEnumerable<string> UnknownAmong(string[] arguments)
    {
        for (var index = 0; index < arguments.Length; index++)
        {
            if (WithValue.Contains(arguments[index]))
                index++;
            else if (arguments[index].StartsWith('-') && !Switches.Contains(arguments[index]))
                yield return arguments[index].Split('=')[0];
        }
    }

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
    public static string? FolderOf(string[] arguments) => ValueOf("--folder", arguments) is var path && path?.Trim() != ""
        ? path
        : throw new WrongOptionException("--folder needs the path of a folder, not an empty text.");

    /// <summary>Opens what was asked for in place of the game.</summary>
    /// <param name="showpieces">None but in the showroom.</param>
    public static Action? ShowpieceOf(string[] arguments, IReadOnlyDictionary<string, Action>? showpieces)
    {
        if (ValueOf("--show", arguments) is not { } name)
            return null;
        if (showpieces is null)
            throw new WrongOptionException("Only the showroom knows --show. Start it from the sources: ./play --show controls.");
        return showpieces.GetValueOrDefault(name)
            ?? throw new WrongOptionException($"--show knows no \"{name}\". It can show: {string.Join(", ", showpieces.Keys)}.");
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
