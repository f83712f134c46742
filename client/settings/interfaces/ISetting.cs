using Vesk.utils;

namespace zyv.core.settings;

/// <summary>
/// A value that the player or the game's makers can choose, wherever it is stored. There are no change events: readers poll
/// the version, which grows whenever <see cref="Get"/> may answer something new.
/// </summary>
public interface ISetting : IVersionedModel
{
    object? Get();
}

/// <inheritdoc/>
public interface ISetting<T> : ISetting
{
    new T Get();
}
