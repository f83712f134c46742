using Stage;
using Vesk.utils.ids;
using zyv.core.account;
using zyv.core.data;
using zyv.core.settings.serverSettings.save;

namespace zyv.core.settings.serverSettings;

/// <summary>Where server settings are read and saved: with the account of whoever is logged in.</summary>
public abstract class ServerSettingStorage : DataProvider, IOnStarted
{
    private readonly Queue<SaveRequest> pendingSaves = [];

    /// <summary>How many changes wait to be sent.</summary>
    public int PendingSaves => pendingSaves.Count;

    protected AccountProvider accountProvider => field ??= AccountProvider.Find();

    private ServerSettingsData Settings => accountProvider.Initialized
        ? accountProvider.Account.GetOne<ServerSettingsData>()
        : throw new InvalidOperationException("AccountSettings not available.");

    /// <summary>None if the scene has no such storage.</summary>
    public static ServerSettingStorage? Find() => Finder.TryFind<ServerSettingStorage>();

    public void OnStarted() => start();

    public bool Get(int key, out int value) => Settings.TryGetValue(key, out value);

    /// <inheritdoc cref="ServerSettingsData.GetAll"/>
    public void GetAll(IDictionary<int, int> map) => Settings.GetAll(map);

    public void Save(int key, int value) => Save(new SaveOne(key, value));

    /// <summary>Any thread may call it.</summary>
    public void Save(SaveRequest request)
    {
        lock (pendingSaves)
            pendingSaves.Enqueue(request);
    }

    /// <summary>None while nobody is logged in.</summary>
    public AccountID? GetAccountID() => accountProvider.Initialized ? accountProvider.Account.AccountID : null;

    protected abstract void start();

    /// <summary>Moves all that waits to the end of the list, the oldest first.</summary>
    protected void drainQueue(List<SaveRequest> list)
    {
        lock (pendingSaves)
        {
            list.AddRange(pendingSaves);
            pendingSaves.Clear();
        }
    }
}
