/*
 * Tests how DraftProvider shows the player's drafts as TrellDraftSource receives them from the
 * server. Load connects provider and source, opens a session and waits until the spring draft with
 * one pick is there. The tests then send updates, endings and whole lists, or end the session.
 * PickingOneOfThree stands for the kind of draft state that a particular game defines.
 */
using Services;
using Vesk.utils.ids;
using zyv.core.draft;
using zyv.core.draft.messages;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

/// <summary>What a game with drafts would bring along.</summary>
public sealed class PickingOneOfThree : DraftUserState;

public sealed class TrellDraftSourceTests : SessionServerTest
{
    private static readonly DraftEntryID spring = new("00000000-0000-0000-0000-000000000001");
    private static readonly DraftEntryID autumn = new("00000000-0000-0000-0000-000000000002");
    private static readonly ArchetypeID owl = new("00000000-0000-0000-0000-00000000000a");
    private static readonly ArchetypeID fox = new("00000000-0000-0000-0000-00000000000b");

    private DraftProvider drafts = null!;
    private TrellDraftSource source = null!;
    private ServedSession served = null!;

    [SetUp]
    public void Load()
    {
        Server.On("GetActiveDrafts", (session, _) => session.Send(new ActiveDrafts { States = { [spring] = Picked(owl) } }));
        drafts = Managers.Add(new DraftProvider());
        source = new TrellDraftSource(drafts, Hub);
        drafts.SetSource(source);
        // The refused request must do no lasting harm, since the same call has to succeed once
        // FeedHub has opened a session.
        Assert.That(drafts.Request, Throws.InvalidOperationException, "There is no session yet.");

        served = FeedHub();
        drafts.Request();
        Await(() => drafts.Initialized);
    }

    [Test]
    public void Drafts_go_on_begin_and_end()
    {
        var draft = drafts.All[spring];
        var version = draft.Version;
        Assert.That(draft.DraftUserState, Is.TypeOf<PickingOneOfThree>());

        // The update replaces the picks of spring, and the ending of an unknown draft changes
        // nothing. Autumn comes last, so its appearance shows that the messages before it have
        // been handled.
        served.Send(
            new DraftStateUpdated { InstanceID = spring, State = Picked(owl, fox, owl) },
            new DraftEnded { InstanceID = new DraftEntryID(Guid.Empty) },
            new DraftStateUpdated { InstanceID = autumn, State = Picked() });
        Await(() => drafts.All.ContainsKey(autumn));
        // The picks keep their order and the repeated owl, and the draft object taken earlier
        // shows them without being fetched again.
        Assert.That(draft.Collection!.PreviousPicks, Is.EqualTo(new[] { owl, fox, owl }));
        Assert.That(draft.Version, Is.EqualTo(version + 1));

        served.Send(new DraftEnded { InstanceID = spring });
        Await(() => drafts.All.Count == 1);
        // A draft that has ended leaves the provider, and the object still held by others is
        // emptied.
        Assert.That(draft is { DraftUserState: null, Collection: null });
    }

    [Test]
    public void A_second_list_replaces_the_first()
    {
        // Spring is missing from the new list, so it must disappear, without an error in the log.
        served.Send(new ActiveDrafts { States = { [autumn] = Picked() } });
        Await(() => drafts.All.ContainsKey(autumn));

        Assert.That(drafts.All.Keys, Is.EqualTo(new[] { autumn }));
        Assert.That(Logged, Has.None.StartsWith("Error"));
    }

    [Test]
    public void They_end_with_the_session_and_come_again_with_the_next()
    {
        Hub.Terminate(DisconnectReasons.Logout);
        Await(() => !drafts.Initialized);

        FeedHub();
        // The provider is asked again after the new session has opened; the scripted answer then
        // brings spring back.
        drafts.Request();
        Await(() => drafts.Initialized);
        Assert.That(drafts.All.Keys, Is.EqualTo(new[] { spring }));
    }

    /// <summary>
    /// Pairs each card with true, as the picks of the travelling state require. Without cards it
    /// makes a draft in which nothing has been picked.
    /// </summary>
    private static PickingOneOfThree Picked(params ArchetypeID[] cards) => new() { Collection = new() { PreviousPicks = [.. cards.Select(card => (card, true))] } };
}
