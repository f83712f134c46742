using zyv.core.data;
using zyv.core.draft.messages;

namespace zyv.core.draft;

/// <summary>Asks for the drafts in which the player takes part.</summary>
public interface IDraftSource
{
    void Request();
}

/// <summary>Where a scene finds the drafts in which the player takes part.</summary>
public class DraftProvider : MapProvider<DraftEntryID, DraftVersionModel>, IAsyncData
{
    private IDraftSource? source;

    public void SetSource(IDraftSource newSource) => source = newSource;

    public void Request() => (source ?? throw new InvalidOperationException("Source not set")).Request();

    /// <summary>A draft that isn't known yet begins.</summary>
    public void UpdateState(DraftEntryID id, DraftUserState? state)
    {
        if (!writableAll.TryGetValue(id, out var draft))
            writableAll.Add(id, draft = new DraftVersionModel(id));
        draft.UpdateState(state);
    }

    /// <summary>Whoever still shows the draft sees it empty.</summary>
    public void DraftEnded(DraftEnded message)
    {
        if (message.InstanceID is not { } id || !writableAll.TryGetValue(id, out var draft))
            return;
        draft.Clear();
        writableAll.Remove(id);
    }

    /// <summary>Makes room for the drafts of another session.</summary>
    public void Clear()
    {
        writableAll.Clear();
        Initialized = false;
    }
}
