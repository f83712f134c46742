using Vesk.messages;

namespace zyv.core.match.tovarin;

/// <summary>Follows the match as its messages are fed, before any of them is shown.</summary>
public interface ISelectionModel
{
    bool Initialized { get; }

    void Initialize(SerializedGameState state);

    void Apply(IGameMessage message);
}

/// <summary>For a table whose choices wait for their sequences, and so need no model beside the mirror.</summary>
public sealed class NoopTimelineMatchData : ISelectionModel
{
    public bool Initialized => true;

    public void Initialize(SerializedGameState state) { }

    public void Apply(IGameMessage message) { }
}
