using System.Diagnostics.CodeAnalysis;

namespace zyv.core.settings.playerPrefs;

/// <summary>
/// Typed values in the preferences file; every change goes to the disk at once. A value of another type than the one asked
/// for counts as missing.
/// </summary>
public static class PrefStorage
{
    private static int openBatches;

    /// <summary>The last attempt to write the file came to nothing.</summary>
    internal static bool IsFailing => ZYVPlayerPrefs.Store.IsFailing;

    public static bool TryGetBool(string key, out bool value)
    {
        var found = TryGetInt(key, out var number);
        value = number != 0;
        return found;
    }

    public static bool TryGetInt(string key, out int value) => ZYVPlayerPrefs.Store.TryGet(key, out value);

    public static bool TryGetFloat(string key, out float value) => ZYVPlayerPrefs.Store.TryGet(key, out value);

    public static bool TryGetString(string key, [MaybeNullWhen(false)] out string value)
    {
        value = ZYVPlayerPrefs.Store.TryGet(key, out string text) ? text : null;
        return value is not null;
    }

    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public static void SetInt(string key, int value)
    {
        ZYVPlayerPrefs.SetInt(key, value);
        Flush();
    }

    public static void SetFloat(string key, float value)
    {
        ZYVPlayerPrefs.SetFloat(key, value);
        Flush();
    }

    /// <summary>None is stored as the empty text.</summary>
    public static void SetString(string key, string? value)
    {
        ZYVPlayerPrefs.SetString(key, value ?? "");
        Flush();
    }

    public static void DeleteKey(string key)
    {
        ZYVPlayerPrefs.DeleteKey(key);
        Flush();
    }

    /// <summary>Whatever changes until the result is disposed reaches the disk together or not at all.</summary>
    public static Batch InOneFlush()
    {
        openBatches++;
        return new Batch(flushes: true);
    }

    /// <summary>
    /// For what changes under the player's hand, where no frame may wait for the disk. Whatever changes until the result is disposed is
    /// left to the host, which writes it meanwhile, every two seconds and at the end.
    /// </summary>
    public static Batch WithoutFlush()
    {
        openBatches++;
        return new Batch(flushes: false);
    }

    private static void Flush()
    {
        if (openBatches == 0)
            ZYVPlayerPrefs.Save();
    }

    /// <inheritdoc cref="InOneFlush"/>
    public readonly ref struct Batch(bool flushes)
    {
        public void Dispose()
        {
            openBatches--;
            if (flushes)
                Flush();
        }
    }
}
