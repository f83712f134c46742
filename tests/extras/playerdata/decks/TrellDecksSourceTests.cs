/*
 * Tests the player's decks in two ways: TrellDecksSource, which loads them and follows the
 * server's messages, and the commands that save or delete one deck and wait for its answer. LogIn
 * scripts the deck list and opens a session but loads nothing; tests that need the decks call
 * Load. The fixture is itself the error handler, and Handle collects the codes in refusals.
 * Commands run through CommandUtil or Run and are judged by Success, Completed and Status.
 */
using Services;
using Vesk.attributes;
using zyv.core;
using zyv.core.commands;
using zyv.core.deck;
using zyv.core.deck.commands;
using zyv.core.deck.messages;
using zyv.core.errorInfo;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class TrellDecksSourceTests : SessionServerTest, IHandleErrorInfo
{
    private static readonly DeckID night = new("00000000-0000-0000-0000-00000000000a");
    private static readonly DeckID day = new("00000000-0000-0000-0000-00000000000b");

    /// <summary>
    /// Emptied in LogIn, so that codes from one test do not count in the next when both run on the
    /// same fixture object.
    /// </summary>
    private readonly List<int> refusals = [];
    private TrellDecksSource source = null!;
    private ServedSession served = null!;

    private IEnumerable<string> Names => source.All.Values.Select(deck => deck.Name).Order();

    [SetUp]
    public void LogIn()
    {
        refusals.Clear();
        Server.On("GetDeckList", (session, _) => session.Send(new OnlineDecksFound { Decks = [Deck(night, "Night"), Deck(day, "Day")] }));
        source = new TrellDecksSource(Hub, new PlayerDataFactory(), this);
        served = FeedHub();
    }

    public void Handle(ErrorInfo error) => refusals.Add(error.Code);

    [Test]
    public void The_decks_follow_the_server()
    {
        Load();
        var shown = source.All[night];
        var version = shown.Version;

        // The first save renames a deck. The second has an empty outer ID, so the deck's own ID
        // counts. The third has no ID at all and is filed under the empty one. The deletion of day
        // comes last, so that its absence shows that the other messages have been handled.
        served.Send(
            new DeckSaved { DeckID = night, Deck = Deck(night, "Midnight") },
            new DeckSaved { DeckID = SerializableDeck.EMPTY_DECKID, Deck = Deck(day, "Noon") },
            new DeckSaved { DeckID = SerializableDeck.EMPTY_DECKID, Deck = Deck(null, "New") },
            new DeckPropertiesSaved { DeckID = night, Attributes = new([new ReadOnlyAttribute<string>(CoreAttributes.ScreenName.Key, "Ada", null, null)]) },
            new DeckDeleted { DeckID = day });
        Await(() => !source.All.ContainsKey(day));

        Assert.That(Names, Is.EqualTo(new[] { "Midnight", "New" }));
        // The deck object taken before the messages is updated in place. A save and a change of
        // properties both touch it, yet its Version moves by one.
        Assert.That(shown.Version, Is.EqualTo(version + 1));
        Assert.That(((ReadOnlyAttributes)shown).GetAttribute(CoreAttributes.ScreenName).Value, Is.EqualTo("Ada"));

        // The empty ID removes "New", which had arrived without an ID.
        served.Send(new DecksDeleted { DeckIDs = [night, SerializableDeck.EMPTY_DECKID] });
        Await(() => source.All.Count == 0);
    }

    [Test]
    public void Another_session_loads_them_afresh()
    {
        Load();
        Hub.Terminate(DisconnectReasons.Logout);
        Await(() => !source.Initialized);
        Assert.That(source.All, Is.Empty);

        FeedHub();
        Load();
        Assert.That(Names, Is.EqualTo(new[] { "Day", "Night" }));
    }

    [Test]
    public void After_a_refusal_it_asks_again()
    {
        // This replaces the answer set up in LogIn: first a refusal, then an empty list.
        var answers = new Queue<object>([new DeckRetrievalFailed(), new OnlineDecksFound()]);
        Server.On("GetDeckList", (session, _) => session.Send(answers.Dequeue()));

        source.Request();
        // The first request is still waiting, so this one must not be sent. It would use up the
        // second answer and leave none for Load.
        source.Request();
        Await(() => refusals.Count > 0);
        Load();

        Assert.That(refusals, Is.EqualTo(new[] { DeckErrorCodes.DECK_RETRIEVAL_FAILED }));
        Assert.That(answers, Is.Empty);
    }

    [Test]
    public void Without_a_session_a_request_fails_but_can_be_repeated()
    {
        Hub.Terminate(DisconnectReasons.Logout);
        Await(() => !Hub.Initialized);
        // The failed request must not leave the source believing that an answer is on its way, or
        // Load would wait in vain.
        Assert.That(source.Request, Throws.InvalidOperationException.With.Message.EqualTo("Session not initialized."));

        FeedHub();
        Load();
    }

    [Test]
    public void Of_two_saves_each_takes_its_own_answer()
    {
        // Both saves are under way at once, and the answers come in reverse order, so only the
        // deck's ID can tell which save an answer belongs to.
        var (first, second) = (new SaveDeckToServer(Deck(night, "Night")), new SaveDeckToServer(Deck(day, "Day")));
        CommandUtil.Execute(first);
        CommandUtil.Execute(second);

        served.Send(new DeckSaved { DeckID = day, Deck = Deck(day, "Day"), Validation = [new() { FormatName = "Duel", Valid = false }] });
        Await(() => second.Completed);
        Assert.That(second is { Success: true, SavedDeck.Name: "Day", Validation: [{ FormatName: "Duel" }] });
        Assert.That(first.Completed, Is.False);

        // A refused save completes without a deck or validation. Its code appears both in the
        // command's status and at the error handler.
        served.Send(new DeckSaveFailed { DeckID = night });
        Await(() => first.Completed);
        Assert.That(first is { SavedDeck: null, Validation: null } && first.Status().Code == DeckErrorCodes.DECK_SAVE_FAILED);
        Assert.That(refusals, Is.EqualTo(new[] { DeckErrorCodes.DECK_SAVE_FAILED }));
    }

    /// <summary>A new deck gets its ID only with the answer, and some answers lack it.</summary>
    [TestCase(null, "00000000-0000-0000-0000-00000000000a")]
    [TestCase("00000000-0000-0000-0000-00000000000a", null)]
    [TestCase("00000000-0000-0000-0000-00000000000a", "00000000-0000-0000-0000-000000000000")]
    public void An_answer_counts_unless_it_names_another_deck(string? asked, string? answered)
    {
        // A missing or empty ID in the answer fits any save, and a save without an ID accepts the
        // ID that the answer brings. The deck inside the answer has no ID in any of the cases.
        Server.On("SaveDeck", (session, _) => session.Send(new DeckSaved { DeckID = answered is null ? null : new(answered), Deck = Deck(null, "Kept") }));

        var save = Run(new SaveDeckToServer(Deck(asked is null ? null : new(asked), "Night")));

        Assert.That(save is { Success: true, SavedDeck.Name: "Kept" });
    }

    [Test]
    public void A_deck_is_deleted_or_not()
    {
        // The same deletion runs twice: the first is confirmed, the second refused.
        var answers = new Queue<object>([new DeckDeleted { DeckID = night }, new DeleteDeckFailed { DeckID = night }]);
        Server.On("DeleteDeck", (session, _) => session.Send(answers.Dequeue()));

        Assert.That(Run(new DeleteDeckFromServer(night)).Success);
        Assert.That(Run(new DeleteDeckFromServer(night)).Status().Code, Is.EqualTo(DeckErrorCodes.DECK_DELETE_FAILED));
    }

    [Test]
    public void Without_a_session_nothing_waits_for_an_answer()
    {
        var deletion = new DeleteDeckFromServer(night);
        CommandUtil.Execute(deletion);
        // Some frames pass first, so that the command is already waiting when the session ends.
        // The server has no answer for "DeleteDeck" here, so only the logout can complete it.
        Host.RunFrames(3);
        Hub.Terminate(DisconnectReasons.Logout);

        Await(() => deletion.Completed);

        Assert.That(deletion.Status().Exception!.Message, Does.Contain("Logout"));
        // Started without a session, the command fails with another message than one that loses
        // its session while waiting.
        Assert.That(Run(new DeleteDeckFromServer(night)).Status().Exception!.Message, Is.EqualTo("Session not initialized."));
    }

    private static SerializableDeck Deck(DeckID? id, string name) => new() { DeckID = id, Name = name };

    /// <summary>
    /// Needs an open session, because Request throws without one.
    /// </summary>
    private void Load()
    {
        source.Request();
        Await(() => source.Initialized);
    }
}
