/*
 * Keeps each call to the engine log as one text, the level first, in the order of the calls; the
 * context is dropped and an exception leaves only its message.
 */
using Logging;

namespace Tests.logging;

/// <summary>Writes down what reaches the engine, with its level.</summary>
internal sealed class RecordingLog : IEngineLog
{
    public List<string> Entries { get; } = [];

    public void Info(string message, object? context) => Entries.Add($"info {message}");
    public void Warning(string message, object? context) => Entries.Add($"warning {message}");
    public void Error(string message, object? context) => Entries.Add($"error {message}");
    public void Exception(Exception exception, object? context) => Entries.Add($"exception {exception.Message}");
}
