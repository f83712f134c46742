namespace Stage.Sound;

/// <summary>Makes the WAV files of a folder assets: "sounds/bell" is the file sounds/bell.wav in it.</summary>
public sealed class SoundFolder(string folder) : IAssetSource
{
    public Asset? Load(string name, Type type)
    {
        if (type != typeof(SoundClip))
            return null;

        try
        {
            var file = Path.Combine(folder, name + ".wav");
            return File.Exists(file) ? SoundClip.FromFile(file) : null;
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning(fault.Message);
            return null;
        }
    }
}
