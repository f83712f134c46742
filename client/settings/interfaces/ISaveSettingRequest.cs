namespace zyv.core.settings;

/// <summary>A save on its way: to a file it is done at once, to a server later.</summary>
public interface ISaveSettingRequest
{
    bool Completed { get; }

    bool Success { get; }
}
