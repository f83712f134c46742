using zyv.core.data;
using zyv.core.draft.messages;
using zyv.core.session;

namespace zyv.core.draft;

/// <summary>Has the drafts from the game server, as long as the session lasts.</summary>
/// <remarks>It hears only while somebody holds it: hand it to <see cref="DraftProvider.SetSource"/>.</remarks>
public sealed class TrellDraftSource : TrellSource, IDraftSource
{
    private readonly DraftProvider draftProvider;
    private bool isStarted;

    public TrellDraftSource(DraftProvider draftProvider, SessionProvider sessionProvider) : base(sessionProvider)
    {
        this.draftProvider = draftProvider;
        sessionProvider.AddListener<SessionProvider.Disconnected>(onDisconnected);
    }

    /// <summary>Asks once in each session.</summary>
    public override void Initialize()
    {
        if (isStarted)
            return;
        sessionProvider.AddListener<ActiveDrafts>(onActiveDrafts);
        sessionProvider.AddListener<DraftStateUpdated>(onDraftStateUpdated);
        sessionProvider.AddListener<DraftEnded>(draftProvider.DraftEnded);
        sessionProvider.Write(new GetActiveDrafts());
        isStarted = true;
    }

    public void Request() => Initialize();

    private void onDisconnected()
    {
        draftProvider.Clear();
        isStarted = false;
    }

    /// <summary>A second list replaces the first.</summary>
    private void onActiveDrafts(ActiveDrafts message)
    {
        draftProvider.Clear();
        draftProvider.Initialize(message.States.ToDictionary(static draft => draft.Key, static draft => ModelOf(draft.Key, draft.Value)));
    }

    private void onDraftStateUpdated(DraftStateUpdated message) => draftProvider.UpdateState(message.InstanceID!, message.State);

    private static DraftVersionModel ModelOf(DraftEntryID id, DraftUserState? state)
    {
        var model = new DraftVersionModel(id);
        model.UpdateState(state);
        return model;
    }
}
