/*
 * Gives the responder tests a working scene: the services, a small entity tree for one player, and
 * a recording hinter for each card. MakeResponder builds these anew before each test. A test then
 * sets its filters, calls Offer, plays moves with Attempt and reads Hinted or the answer. Attempts
 * and frames are kept apart, since the responder may need a frame to act on what it accepted.
 */
using marro;
using ravirorade.match;
using ravirorade.match.behaviours;
using ravirorade.match.hints;
using ravirorade.match.selection;
using ravirorade.match.tutorial;
using Stage;
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;

namespace Tests;

/// <summary>A responder with its services, and a mirror in which the cards a to d lie in the player's hand and e on the table.</summary>
public abstract class ResponderTest : OfferTest
{
    private readonly Dictionary<char, Marks> marks = [];

    protected ZOVSelectionResponder Responder { get; private set; } = null!;

    protected ZOVEntities Mirror { get; private set; } = null!;

    protected SceneObject Services { get; private set; } = null!;

    /// <summary>Such as "a:Strong b:Discard+Strong".</summary>
    protected string Hinted => string.Join(' ', marks.Where(card => card.Value.Count > 0).Select(card => $"{card.Key}:{string.Join('+', card.Value)}"));

    /// <summary>
    /// The services enter the scene before the provider gets its entities, and the hinters are
    /// registered last. The closing frame lets them settle before a test begins. Each run replaces
    /// the entries in marks, so no hints carry over from an earlier test.
    /// </summary>
    [SetUp]
    public void MakeResponder()
    {
        var (hints, provider) = (new ZOVHintManager(), new ZOVEntitiesProvider());
        Responder = new ZOVSelectionResponder();
        Services = new SceneObject("Services", Finder.TAG)
        {
            provider, hints, Responder, new UpdateManager(), new PoolManager(), new NoViews(), new TutorialEffects(),
        }.EnterScene();

        // The filter entity hangs under the player, where Filter finds it. The tree and the mirror
        // share one account ID.
        var player = PlainEntities.Tree("Player", PlainEntities.Tree("SelectionFilter"), PlainEntities.Tree("Hand", [.. "abcd".Select(Card)]));
        player.OwningPlayerID = new AccountID();
        provider.Initialize(Mirror = new OnePlayer(player.OwningPlayerID, PlainEntities.Tree("Playmat", PlainEntities.Tree("Table", Card('e')), player)));
        foreach (var letter in "abcde")
            hints.RegisterHinter(Id(letter), marks[letter] = []);
        Host.RunFrames();
    }

    /// <summary>
    /// Writes the value to the active player's filter entity, as a script would. Call it before
    /// Offer if the filter should hold from the first frame.
    /// </summary>
    protected void Filter<T>(AttributeDefinition<T> definition, T value) =>
        Mirror.GetSelectionFilterForActivePlayer().ModifyAttribute(new ReadOnlyAttribute<T>(definition.Key, value, value, default));

    /// <summary>Opens it, and lets the responder see it.</summary>
    protected void Offer(Networking.selection.messages.SelectionMessage request)
    {
        Open(request);
        Host.RunFrames();
    }

    /// <summary>"a" submits a card, ">" advances, "&lt;" cancels, and "." runs a frame. Gives "y" or "n" for each attempt.</summary>
    protected string Attempt(string moves) => string.Concat(moves.Select(move =>
    {
        if (move == '.')
        {
            Host.RunFrames();
            return ".";
        }
        // The result has one character for each move, so "b." gives "y." when b is taken. It tells
        // whether the attempt was accepted, not whether an answer was written.
        var wasTaken = move switch { '>' => Responder.AttemptAdvance(), '<' => Responder.AttemptCancel(), _ => Responder.AttemptSubmitSelection(Id(move)) };
        return wasTaken ? "y" : "n";
    }));

    private SerializedEntity Card(char letter) => new() { EntityID = Id(letter), EntityName = "Playable", Attributes = new(), Children = [] };

    /// <summary>
    /// A sorted set makes Hinted independent of the order in which flavors are set, and setting one
    /// twice changes nothing.
    /// </summary>
    private sealed class Marks : SortedSet<string>, IHinter
    {
        public void SetHint(string flavor, bool value) => _ = value ? Add(flavor) : Remove(flavor);
    }

    private sealed class OnePlayer(AccountID account, SerializedEntity playmat) : ZOVEntities([account], playmat)
    {
        protected override void setActivePlayer() { }
    }

    private sealed class NoViews : ViewManager
    {
        protected override void init() { }
    }
}
