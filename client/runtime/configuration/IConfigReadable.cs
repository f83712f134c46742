namespace zyv.core;

/// <summary>Texts by key, in the order in which the keys were first given.</summary>
public interface IConfigReadable : IEnumerable<KeyValuePair<string, string>>
{
    /// <summary>None when there is no such key.</summary>
    string? Get(string? key);
}
