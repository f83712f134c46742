namespace zyv.core;

/// <summary>What only Android can tell or ask. A program for such a device gives <see cref="ZYVApplication.Android"/> one.</summary>
internal interface IAndroidSystem
{
    /// <param name="permission">As Android names it, such as "android.permission.WRITE_EXTERNAL_STORAGE".</param>
    bool IsGranted(string permission);

    /// <summary>Lets the system ask the player, and doesn't wait for the answer.</summary>
    void AskFor(string permission);

    /// <summary>How and where an application is installed.</summary>
    int FlagsOf(string packageName);
}

/// <summary>Any other device: programs may do everything, and are installed where they belong.</summary>
internal sealed class NoAndroid : IAndroidSystem
{
    public static readonly NoAndroid Instance = new();

    public bool IsGranted(string permission) => true;

    public void AskFor(string permission)
    {
    }

    public int FlagsOf(string packageName) => 0;
}
