using Stage;

namespace zyv.core.settings.serverSettings;

/// <summary>Keeps scenes working that name the class where it used to be.</summary>
[Obsolete(Moved)]
public sealed class TrellServerSettingStorage : storage.TrellServerSettingStorage
{
    private const string Moved = "This class was moved from pomble-core to core. Please switch to using the new core version.";

    protected override void start()
    {
        base.start();
        Log.Warning(Moved);
    }
}
