namespace Services;

/// <summary>
/// How a test wants the frames of a websocket to travel: each may arrive late, more than once or never, and others may slip in.
/// Frames of one direction come one after the other, but from any thread.
/// </summary>
public interface IRoad
{
    /// <returns>What arrives instead of the frame, and after how much of the host's time.</returns>
    IEnumerable<(string Frame, TimeSpan Delay)> ToPlayer(string frame);

    /// <inheritdoc cref="ToPlayer"/>
    IEnumerable<(string Frame, TimeSpan Delay)> ToServices(string frame);
}
