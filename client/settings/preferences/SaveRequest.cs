namespace zyv.core.settings.playerPrefs;

/// <summary>How the save of a preference went. It is over by the time that anybody can ask.</summary>
public sealed class SaveRequest : ISaveSettingRequest
{
    internal static readonly SaveRequest Succeeded = new(success: true);
    internal static readonly SaveRequest Failed = new(success: false);

    private SaveRequest(bool success) => Success = success;

    public bool Completed => true;

    /// <summary>False while the disk takes nothing. The value holds for this run all the same.</summary>
    public bool Success { get; }
}
