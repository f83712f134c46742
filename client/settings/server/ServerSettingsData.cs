using Vesk.attributes;
using Vesk.utils;
using zyv.core.data;

namespace zyv.core.settings.serverSettings;

/// <summary>The settings that the server keeps for an account, as numbers by key. An account may have none at all.</summary>
public sealed class ServerSettingsData(IAttribute<Dictionary<int, int>> attribute) : DataComponent, IVersionedModel
{
    public ulong Version => attribute.Version;

    public bool TryGetValue(int key, out int value)
    {
        value = 0;
        return attribute.Value?.TryGetValue(key, out value) ?? false;
    }

    /// <summary>What the map holds under other keys stays.</summary>
    public void GetAll(IDictionary<int, int> map)
    {
        foreach (var (key, value) in attribute.Value ?? [])
            map[key] = value;
    }

    public override DataComponent Clone() => new ServerSettingsData(attribute);
}
