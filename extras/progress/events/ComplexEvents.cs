using Vesk.json;
using static offlineChallenges.OfflineChallenges;

namespace offlineChallenges;

/// <summary>Fires at the end of a game in which no <typeparamref name="T"/> happened.</summary>
public sealed class MatchEndedWithoutEvent<T>(int eventID) : ComplexEvent(eventID) where T : Event
{
    [JsonName("failed")] public bool failed;

    public override void Process(Event happened)
    {
        failed |= happened is T;
        if (happened is MatchEndedEvent && !failed)
            Fire();
    }

    protected internal override void Restore(ComplexEvent stored) => failed = ((MatchEndedWithoutEvent<T>)stored).failed;
}

/// <summary>Fires at the end of a game in which <typeparamref name="T"/> happened at least that often.</summary>
public sealed class NEventsInOneGameEvent<T>(int eventID, int times) : ComplexEvent(eventID) where T : Event
{
    [JsonName("numberLeft")] public int numberLeft = times;

    public override void Process(Event happened)
    {
        if (happened is T)
            numberLeft--;
        if (happened is MatchEndedEvent && numberLeft < 1)
            Fire();
    }

    protected internal override void Restore(ComplexEvent stored) => numberLeft = ((NEventsInOneGameEvent<T>)stored).numberLeft;
}
