namespace zyv.core.ui.wyl;

/// <summary>The one in a scene whom sources tell that their preview is wanted, or no longer.</summary>
public interface IWylEventHandler
{
    void OnWylStarted(IWylSource source);

    void OnWylStopped(IWylSource source);
}

public interface IWylContentFactory
{
    IWylContent? GetWylContentInstanceForSource(IWylSource source);
}
