using Vesk.messages;

namespace zyv.core.match.tovarin;

/// <summary>One stop on a message's way through the <see cref="Tovarin"/>.</summary>
public interface ITovarinExecutionQueue
{
    /// <summary>It isn't done with the last message, and must not get the next.</summary>
    bool Blocking { get; }

    /// <summary>Throws where the other form reports.</summary>
    void Enqueue(IGameMessage message);

    void Enqueue(IGameMessage message, out ErrorInfo error);
}
