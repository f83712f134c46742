using Tricks.Solo;
using Vesk.utils.ids;

namespace Tests;

public enum Mood
{
    Willing,
    Full,
    ReadOnly,
}

/// <summary>
/// The disk under a player's folder, which can refuse to take anything. Files are written as "NAME.new" first, and what lies in that
/// place refuses them: on a full disk a link to a device that is always full, on a read-only one a folder. Old files can still be deleted.
/// </summary>
internal sealed class ReluctantDisk(string playerFolder)
{
    private readonly string data = Stage.Folders.In(playerFolder).Persistent;

    /// <summary>A host must run.</summary>
    private readonly List<GameID> games = [Setups.Solo().gameID!, Setups.PassAndPlay().gameID!, Setups.Tutorial().gameID!, .. ChallengeLadder.All().Select(setup => setup.gameID!)];

    /// <summary>All else stays refused.</summary>
    public void TakePreferences() => File.Delete(Path.Combine(data, "preferences.json.new"));

    public Mood Mood
    {
        get;
        set
        {
            field = value;
            Directory.CreateDirectory(Path.Combine(data, "savedgames"));
            string[] files = ["game.cfg", "preferences.json", "savedgames/_GameMetaData", .. games.Select(game => $"savedgames/{game}.json")];
            foreach (var place in files.Select(file => Path.Combine(data, file + ".new")))
            {
                if (Directory.Exists(place))
                    Directory.Delete(place);
                File.Delete(place);
                if (value == Mood.Full)
                    File.CreateSymbolicLink(place, "/dev/full");
                else if (value == Mood.ReadOnly)
                    Directory.CreateDirectory(place);
            }
        }
    }
}
