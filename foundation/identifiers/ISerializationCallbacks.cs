namespace Vesk.utils;

/// <summary>
/// For objects stored as part of a scene whose true state isn't in the stored fields: they copy it there and back.
/// </summary>
public interface ISerializationCallbacks
{
    void OnBeforeSerialize();
    void OnAfterDeserialize();
}
