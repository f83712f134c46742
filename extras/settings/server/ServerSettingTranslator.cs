/*
 * Joins a typed setting to storage that knows only integers. Load reads the account as it stands,
 * while Store and DeleteKey only queue a request, so Load gives a new value only once the account
 * itself has changed. The request returned is the very one queued, which lets its holder see it
 * completed.
 */
using System.Diagnostics.CodeAnalysis;
using Stage;
using zyv.core.settings.serverSettings.save;

namespace zyv.core.settings.serverSettings;

/// <summary>Turns a value into the whole number that the server keeps, and back.</summary>
public sealed class ServerSettingTranslator<T>(
    ServerSettingStorage? storage, ServerSettingTranslator<T>.FromStorage fromStorage, ServerSettingTranslator<T>.ToStorage toStorage)
{
    /// <summary>
    /// A destroyed storage is refused like a null one, when the translator is made and not at the
    /// first load.
    /// </summary>
    private readonly ServerSettingStorage storage = storage.IsLive() ? storage : throw new ArgumentNullException(nameof(storage));
    private readonly FromStorage fromStorage = fromStorage ?? throw new ArgumentNullException(nameof(fromStorage));
    private readonly ToStorage toStorage = toStorage ?? throw new ArgumentNullException(nameof(toStorage));

    public delegate T FromStorage(int stored);

    public delegate int ToStorage(T value);

    /// <summary>False when the server keeps nothing under the key.</summary>
    public bool Load(int key, [MaybeNullWhen(false)] out T value)
    {
        var exists = storage.Get(key, out var stored);
        // Without a stored number this is the type's default, not the setting's.
        value = exists ? fromStorage(stored) : default;
        return exists;
    }

    public SaveOne Store(int key, T value) => Queued(new SaveOne(key, toStorage(value)));

    public DeleteOne DeleteKey(int key) => Queued(new DeleteOne(key));

    private TRequest Queued<TRequest>(TRequest request) where TRequest : SaveRequest
    {
        storage.Save(request);
        return request;
    }
}
