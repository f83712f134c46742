using System.Collections;
using Vesk;
using zyv.core.commands;

namespace zyv.core.match;

/// <summary>Reads all saved games of this device, one in a frame.</summary>
/// <remarks>A damaged one is left out, and its file put aside.</remarks>
public sealed class GetLocalSaveGames : FailableCommand
{
    public List<SaveData> Games { get; } = [];

    protected override IEnumerator execute()
    {
        var folder = new SaveFolder();
        foreach (var file in folder.AllFiles().Where(static file => Path.GetExtension(file) == ".json"))
        {
            if (folder.Read<SaveData>(file, static game => game.gameID is not null, out var game) == SaveFolder.Found.Readable)
                Games.Add(game!);
            yield return null;
        }
    }
}
