namespace zyv.core;

/// <summary>Asks the system for things that only some systems have. This program runs without any of them.</summary>
public static class OSUtils
{
    /// <summary>False: there is no such cursor, and the caller has to draw its own.</summary>
    public static bool LoadCursor(string fileName, string identifier) => false;

    public static bool SetCursor(string identifier) => false;

    /// <summary>Leaves a file out of the device's backups, where there are any.</summary>
    public static void SetNoBackupFlag(string path)
    {
    }
}
