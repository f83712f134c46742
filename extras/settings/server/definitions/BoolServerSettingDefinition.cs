/*
 * Builds a setting that reads, stores and deletes through a translator, and takes the account's ID
 * from the same storage.
 */
namespace zyv.core.settings.serverSettings.definitions;

/// <summary>The server keeps 1 for true and 0 for false. Any other number counts as true.</summary>
public sealed class BoolServerSettingDefinition(int key, bool defaultValue, IUniqueKeyRegistry? keyRegistry)
    : ServerSettingDefinition<bool>(key, defaultValue, keyRegistry, comparer: null)
{
    protected override ServerSetting<bool> createSetting()
    {
        var storage = ServerSettingStorage.Find();
        // Throws when the scene has no live storage, so the use of storage below is reached only
        // with one.
        var translator = new ServerSettingTranslator<bool>(storage, static stored => stored != 0, static value => value ? 1 : 0);
        return new ServerSetting<bool>(
            Key, Default, translator.Load, translator.Store, translator.DeleteKey, storage!.GetAccountID, EqualityComparer<bool>.Default);
    }
}
