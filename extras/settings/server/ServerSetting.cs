using System.Diagnostics.CodeAnalysis;
using Vesk.utils.ids;
using zyv.core.settings.serverSettings.save;

namespace zyv.core.settings.serverSettings;

/// <summary>
/// A setting that follows the player to other devices. A change counts at once and for the rest of the login, even if the server
/// never takes it.
/// </summary>
public sealed class ServerSetting<T>(
    int key, T defaultValue, ServerSetting<T>.Load load, ServerSetting<T>.Store store, ServerSetting<T>.DeleteKey deleteKey,
    ServerSetting<T>.GetAccountID getAccountID, IEqualityComparer<T> comparer) : CachedSetting<T, SaveRequest>(defaultValue, comparer)
{
    private static readonly SaveRequest SaveNOOP = new SaveNoop();

    private AccountID? cachedID;

    /// <summary>False when the server keeps nothing under the key.</summary>
    public delegate bool Load(int key, [MaybeNullWhen(false)] out T value);

    public delegate SaveOne Store(int key, T value);

    public delegate DeleteOne DeleteKey(int key);

    public delegate AccountID? GetAccountID();

    public override ulong Version
    {
        get
        {
            BeforeUse();
            return base.Version;
        }
    }

    public static implicit operator T(ServerSetting<T> setting) => setting.Get();

    protected override bool Read([MaybeNullWhen(false)] out T value) => load(key, out value);

    protected override SaveRequest Write(T value) => store(key, value);

    protected override SaveRequest Erase() => deleteKey(key);

    protected override SaveRequest NothingToSave() => SaveNOOP;

    protected override void BeforeUse()
    {
        var account = getAccountID();
        if (account == cachedID)
            return;
        cachedID = account;
        clearCache();
    }
}
