namespace offlineChallenges;

/// <summary>One thing to achieve: what counts for it, how often that must happen, and how far the player has come.</summary>
public abstract class ChallengeDefinition(int id, int required)
{
    private readonly List<string> tags = [];
    private ChallengeModel model = new() { ChallengeID = id };

    public int ChallengeID
    {
        get => model.ChallengeID;
        set => model.ChallengeID = value;
    }

    public int Required { get; } = required;

    /// <summary>What the running game has brought. It is never stored.</summary>
    public int TurnProgress { get; internal set; }

    /// <summary>It may pass <see cref="Required"/>.</summary>
    public int Progress => model.Progress;

    /// <inheritdoc cref="ChallengeModel.LastCheckedProgress"/>
    public int LastCheckedProgress => model.LastCheckedProgress;

    /// <inheritdoc cref="ChallengeModel.LastSyncedProgress"/>
    public int LastSyncedProgress => model.LastSyncedProgress;

    public bool Completed => Progress >= Required;

    /// <summary>This is what ticks a challenge and counts for the level.</summary>
    public bool LastCheckedProgressCompleted => LastCheckedProgress >= Required;

    public bool HasBeenChecked => LastCheckedProgress >= Progress;

    /// <summary>What it is looked up by.</summary>
    public abstract string Name { get; }

    /// <summary>The path of a resource.</summary>
    public abstract string Icon { get; }

    public ChallengeDefinition TaggedAs(string tag)
    {
        tags.Add(tag);
        return this;
    }

    public bool HasTag(string tag) => tags.Contains(tag);

    /// <summary>Empty if it is no achievement there.</summary>
    public string GetGooglePlayID() =>
        tags.Find(tag => tag.StartsWith(OfflineChallenges.GooglePlayPrefix, StringComparison.Ordinal))?[OfflineChallenges.GooglePlayPrefix.Length..] ?? "";

    public void Process(OfflineChallenges.Event? happened) => TurnProgress += scoreEvent(happened);

    /// <summary>Commits the turn progress.</summary>
    public void Save()
    {
        model.Progress += TurnProgress;
        TurnProgress = 0;
    }

    public void Revert() => TurnProgress = 0;

    public void MarkProgressAsChecked() => model.LastCheckedProgress = Progress;

    public void MarkProgressAsSynced() => model.LastSyncedProgress = Progress;

    /// <summary>The record is replaced whenever the store loads, so don't hold on to it.</summary>
    public ChallengeModel GetModel() => model;

    public void LoadProgress(int progress) => model.Progress = progress;

    public void Load(int progress, int lastChecked, int lastSynced) =>
        (model.Progress, model.LastCheckedProgress, model.LastSyncedProgress) = (progress, lastChecked, lastSynced);

    public void Load(ChallengeModel stored) => model = AugmentModelOnLoad(stored);

    public void CombineProgress(int other) => model.Progress = MergedProgress(other);

    /// <summary>Our progress, and what that total has gained since the last sync; never less than that total.</summary>
    public virtual int MergedProgress(int otherProgress) => Math.Max(otherProgress, Math.Max(0, otherProgress - LastSyncedProgress) + Progress);

    public override string ToString() =>
        $"[{GetType().FullName}, ChallengeID={ChallengeID}, Progress={Progress}, LastCheckedProgress={LastCheckedProgress}, LastSyncedProgress={LastSyncedProgress}]";

    /// <summary>With a new record, so that whoever holds the old one keeps its counts.</summary>
    internal void Reset() => (model, TurnProgress) = (new ChallengeModel { ChallengeID = ChallengeID }, 0);

    /// <summary>How much that event adds: 0 if it has nothing to do with this challenge.</summary>
    protected abstract int scoreEvent(OfflineChallenges.Event? happened);

    /// <summary>The record to adopt for a stored one.</summary>
    protected virtual ChallengeModel AugmentModelOnLoad(ChallengeModel stored) => stored;
}
