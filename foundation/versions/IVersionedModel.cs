namespace Vesk.utils;

/// <summary>
/// Something whose changes are polled: a reader keeps the last <see cref="Version"/> it saw and looks again when it differs.
/// </summary>
public interface IVersionedModel
{
    ulong Version { get; }
}
