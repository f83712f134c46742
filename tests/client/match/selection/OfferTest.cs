/*
 * Lets a test write requests, moves and answers as short strings. Step and Asking build a request,
 * Open sends it through JSON to the Selection, Do makes the moves, and the AnswerSheet beside it
 * in the scene records what would be sent. Outcome turns that record back into letters, and After
 * joins moves and outcome in one call. The entities and the game ID are fields of the test object,
 * so requests and expectations share them.
 */
using Networking.selection.messages;
using Networking.selection.targetinformation;
using Stage;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match.selection;
using zyv.core.session;

namespace Tests;

/// <summary>A scene with the selection service, a writer that keeps its answers, and entities that are called by letters.</summary>
public abstract class OfferTest : ClientTest
{
    protected const string Unsatisfied = "Attempt to Advance while the current node was unsatisfied.";
    protected const string MayNotCancel = "May not cancel!";
    protected const string NotSelectable = "Attempted to select an entity that was not valid for selection.";
    protected const string NotSelected = "Attempted to unselect an entity that was not previously selected.";

    /// <summary>
    /// Any number would do. It goes out with the request, and Outcome checks that the answer brings
    /// the same one back.
    /// </summary>
    private const int Counter = 7;

    private readonly GameID game = new();
    private readonly Dictionary<char, EntityID> entities = "abcdefpq".ToDictionary(letter => letter, _ => new EntityID());

    protected Selection Selection { get; private set; } = null!;

    protected AnswerSheet Sheet { get; private set; } = null!;

    protected IEntityListSelection Picking => (IEntityListSelection)Selection.CurrentChoice!;

    /// <summary>"open", or the only answer: its name and its choice as they travel, without quotes and names of responses.</summary>
    protected string Outcome
    {
        get
        {
            // Ties the two states together: an open offer has sent nothing, and a closed one has
            // sent exactly one answer.
            Assert.That(Sheet.Answers, Has.Count.EqualTo(Selection.CurrentOffer is null ? 1 : 0), "answers");
            if (Sheet.Answers is not [var answer])
                return "open";

            var envelope = System.Text.Json.Nodes.JsonNode.Parse(answer)!;
            var value = envelope["value"]!.AsObject();
            Assert.That(((string?)value["gameID"], (int?)value["counter"]), Is.EqualTo(((string?)game, Counter)));
            // Once checked, both are removed, so that at most the choice itself is left. Single
            // below fails if the answer carries anything more.
            value.Remove("gameID");
            value.Remove("counter");
            // An answer without a further member gives "-", while a member that is null gives
            // "null", as when a request is passed.
            var choice = value.Count == 0 ? "-" : value.Single().Value?.ToJsonString() ?? "null";
            // IDs differ from run to run, so each is replaced by its letter. A list of the IDs of
            // c and a ends up as "entityList:[c,a]".
            foreach (var (letter, id) in entities)
                choice = choice.Replace((string)id!, $"{letter}");
            return $"{envelope["name"]} {choice}"
                .Replace("\"", "").Replace(",name:EntityListTargetResponse", "").Replace(",name:IntTargetResponse", "");
        }
    }

    [SetUp]
    public void MakeSelection() =>
        new SceneObject("Match", Finder.TAG) { (Selection = new Selection()), (Sheet = new AnswerSheet()) }.EnterScene();

    protected EntityID Id(char letter) => entities[letter];

    protected EntityID[] Ids(string letters) => [.. letters.Select(Id)];

    /// <summary>
    /// Keeps the order of the IDs, which lets tests check the order of what is offered. An ID that
    /// is not among the entities makes it throw.
    /// </summary>
    protected string Letters(IEnumerable<EntityID> ids) =>
        string.Concat(ids.Select(id => entities.Single(entity => entity.Value == id).Key));

    /// <summary>
    /// Without further arguments the step wants exactly one of the targets and cannot be skipped.
    /// </summary>
    protected EntityListTargetInformation Step(string targets, int min = 1, int max = 1, bool forced = true) =>
        new() { ValidTargets = Ids(targets), MinimumToSelect = min, NumberToSelect = max, Forced = forced };

    /// <summary>A request like those of the card game: "p" is chosen unasked, and brings these steps.</summary>
    protected SelectionWithTargetsRequired Asking(params TargetInformation[] steps) =>
        new() { IgnoreFirst = true, TargetMap = { [Id('p')] = steps } };

    /// <summary>The request as it arrives after its way over the wire.</summary>
    protected SelectionMessage Received(SelectionMessage request)
    {
        request.GameID = game;
        request.Counter = Counter;
        return (SelectionMessage)JSON.Deserialize(JSON.ToJSON(request))!;
    }

    protected void Open(SelectionMessage request) => Selection.BeginOffer(Received(request));

    /// <summary>"a" picks an entity and "-a" takes it back, "2" chooses a number, ">" advances and "&lt;" cancels.</summary>
    protected void Do(string moves)
    {
        foreach (var move in moves.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (move == ">")
                Selection.CurrentOffer!.Advance();
            else if (move == "<")
                Selection.CurrentOffer!.Cancel();
            else if (int.TryParse(move, out var number))
                ((ISingleIntegerChoice)Selection.CurrentChoice!).Select(number);
            else if (move is ['-', var letter])
                Picking.Unselect(Id(letter));
            else
                Picking.Select(Id(move.Single()));
        }
    }

    /// <summary>The outcome of these moves, or the words with which a node refused one of them.</summary>
    protected string After(string moves)
    {
        // The first refused move ends the row, and later ones are not made. A refusal must also
        // leave the offer open with nothing sent, which is checked before its message is returned.
        try
        {
            Do(moves);
            return Outcome;
        }
        catch (InvalidOperationException refusal)
        {
            Assert.That(Outcome, Is.EqualTo("open"));
            return refusal.Message;
        }
    }

    protected sealed class AnswerSheet : Component, ISessionWriter
    {
        /// <summary>As JSON.</summary>
        public List<string> Answers { get; } = [];

        public bool IsBroken { get; set; }

        /// <summary>
        /// When broken, the exception comes before Add, so a failed write leaves no answer behind.
        /// Otherwise the message becomes JSON at once, and later changes to the object do not reach
        /// the record.
        /// </summary>
        public void Write(object message) => Answers.Add(IsBroken ? throw new IOException("No connection.") : JSON.ToJSON(message));

        /// <summary>
        /// The rest of the interface throws, so a test in which the selection came to rely on it
        /// would not pass unnoticed.
        /// </summary>
        public void WriteSimpleMessage(string name) => throw new NotSupportedException();
        public void AddListener<T>(Action listener) => throw new NotSupportedException();
        public void AddListener<T>(Action<T> listener) => throw new NotSupportedException();
        public void RemoveListener<T>(Action listener) => throw new NotSupportedException();
        public void RemoveListener<T>(Action<T> listener) => throw new NotSupportedException();
    }
}
