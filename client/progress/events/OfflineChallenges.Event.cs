using zyv.core;

namespace offlineChallenges;

public abstract partial class OfflineChallenges
{
    /// <summary>Something happened that a challenge may count.</summary>
    public abstract class Event
    {
        /// <summary>Does nothing in a match that doesn't count, such as the tutorial.</summary>
        public void Fire() => Finder.FindOrThrow<OfflineChallenges>().FireEvent(this, bypassCheck: false);

        public void FireWithoutCheck() => Finder.FindOrThrow<OfflineChallenges>().FireEvent(this, bypassCheck: true);
    }

    /// <summary>Watches the other events of one game, and fires itself when they add up to something.</summary>
    /// <remarks>Its fields with a JSON name are stored with that game.</remarks>
    public abstract class ComplexEvent(int eventID) : Event
    {
        public int EventID { get; } = eventID;

        /// <summary>It is also handed itself, when it fires.</summary>
        public abstract void Process(Event happened);

        /// <summary>Takes over the stored fields of one of its own class.</summary>
        protected internal abstract void Restore(ComplexEvent stored);
    }
}

/// <summary>Commits what the running game has brought, and saves.</summary>
public sealed class SaveProgressEvent : OfflineChallenges.Event;

/// <summary>Drops what the running game has brought.</summary>
public sealed class RevertProgressEvent : OfflineChallenges.Event;

/// <summary>Has the complex events pass their verdict.</summary>
public sealed class MatchEndedEvent : OfflineChallenges.Event;
