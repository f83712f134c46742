/*
 * Compares our JSON code with the class library's on one made-up game state. Our writer makes the
 * text, and the library reads it into the plain records at the end of the class. Before anything
 * is timed, both must give back exactly that text, or the comparison would be void. After a
 * warm-up, writing and reading are measured in turn, and the worse ratio is the figure.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using tricks.vesk;
using Vesk.attributes;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace Benchmarks.foundation;

/// <summary>
/// Saves are written while the game runs, so JSON may not cost a frame. The class library's serializer sets the mark: it
/// handles the same text, with plain classes that have the same members. Ours may take twice its time.
/// </summary>
public sealed class JsonGameState : IBenchmark
{
    /// <summary>
    /// Shared out evenly among three piles: 33 / 3 = 11 cards each. A number that three doesn't
    /// divide would lose its remainder.
    /// </summary>
    private const int cards = 33;
    /// <summary>
    /// One measured action handles this many texts, and the cost is divided by it again.
    /// </summary>
    private const int texts = 20;

    private static readonly AttributeDefinition<int?>[] cardAttributes =
        [JYAttributes.Points, JYAttributes.Level, JYAttributes.Direction, JYAttributes.OnTurn, JYAttributes.TriggerPhases, JYAttributes.LogIndex];

    /// <summary>
    /// These settings make the library write as our code does: no nulls, names in camel case and
    /// few characters escaped. If our format changes, they have to follow, or Run throws.
    /// </summary>
    private static readonly JsonSerializerOptions plain = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
    };

    public string Name => "json";
    public string Summary => "writing and reading a full game state";

    public void Run()
    {
        TricksStartUp.Run();

        var state = MakeState();
        var text = JSON.ToJSON(state);
        var plainState = JsonSerializer.Deserialize<PlainEnvelope>(text, plain);
        // The first half shows that the plain records lose nothing of the text, the second that
        // our own reader and writer don't.
        if (JsonSerializer.Serialize(plainState, plain) != text || JSON.ToJSON(JSON.Deserialize(text)) != text)
            throw new InvalidOperationException("The two don't do the same work.");

        Console.WriteLine($"{text.Length} characters");
        WarmUp(state, plainState);
        var writing = Compare("writing", () => JSON.ToJSON(state), () => JsonSerializer.Serialize(plainState, plain));
        var reading = Compare("reading", () => JSON.Deserialize(text), () => JsonSerializer.Deserialize<PlainEnvelope>(text, plain));
        // The greater ratio counts, so a fast writer can't hide a slow reader: 1.40 for writing
        // and 1.80 for reading give 1.80.
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Math.Max(writing, reading):0.00} times the class library's time"));
    }

    /// <summary>The runtime compiles busy code anew while it runs, which takes seconds on a busy machine.</summary>
    private static void WarmUp(SerializedGameState state, PlainEnvelope? plainState)
    {
        for (var started = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(started) < TimeSpan.FromSeconds(4);)
        {
            // Both sides get the same warm-up, in both directions; otherwise the one measured
            // first would be at a disadvantage.
            JSON.Deserialize(JSON.ToJSON(state));
            JsonSerializer.Deserialize<PlainEnvelope>(JsonSerializer.Serialize(plainState, plain), plain);
        }
    }

    private static SerializedGameState MakeState()
    {
        var root = Entity("table", null);
        // Parents are made before their children, because each child copies its parent's EntityID.
        root.Children = [.. Enumerable.Range(0, 3).Select(pile => Entity($"pile{pile}", root))];
        foreach (var pile in root.Children)
            pile.Children = [.. Enumerable.Range(0, cards / root.Children.Length).Select(card => Entity($"card{card}", pile))];
        return new()
        {
            GameID = new GameID(),
            Entities = root,
            PlayerAccounts = [new AccountID(), new AccountID()],
            GameOptions = new() { ["aiLevel"] = "2", ["matchType"] = "Solo" },
        };
    }

    /// <summary>
    /// Without a parent, ParentID is null, as for the table. Each attribute's value comes from its
    /// key, so it is the same in every run: a key of 1234 would give 34.
    /// </summary>
    private static SerializedEntity Entity(string name, SerializedEntity? parent) => new()
    {
        EntityID = new EntityID(),
        ParentID = parent?.EntityID,
        OwningPlayerID = new AccountID(),
        EntityName = name,
        Attributes = new([.. cardAttributes.Select(definition => definition.Factory(definition.Key % 100))]),
        Children = [],
    };

    /// <summary>
    /// Prints both costs and returns our time as a multiple of the library's: 300 ns against 200 ns
    /// is 1.5. Memory is printed but not part of the ratio.
    /// </summary>
    private static double Compare(string what, Func<object?> ours, Func<object?> library)
    {
        var (our, their) = (Measure(ours), Measure(library));
        Console.WriteLine($"{what}: {our}; class library: {their}");
        return our.Nanoseconds / their.Nanoseconds;
    }

    private static Measurement Measure(Func<object?> work) => Measurement.Of(texts, () =>
    {
        for (var i = 0; i < texts; i++)
            work();
    });

    /// <summary>
    /// These records mirror our format member by member. Their order matters as well as their
    /// names, since Run compares the texts character by character.
    /// </summary>
    private sealed record PlainEnvelope(string Name, PlainState Value);

    private sealed record PlainState(
        [property: JsonPropertyName("gameID")] Guid GameID, PlainEntity Entities, Guid[] PlayerAccounts, Dictionary<string, string> GameOptions);

    private sealed record PlainEntity(
        [property: JsonPropertyName("entityID")] Guid EntityID,
        [property: JsonPropertyName("parentID")] Guid? ParentID,
        [property: JsonPropertyName("owningPlayerID")] Guid OwningPlayerID,
        string EntityName,
        PlainAttribute[] Attributes,
        PlainEntity[] Children);

    /// <summary>
    /// The numbers may be null because a null is left out of the text, and a member that is missing
    /// there is read back as null.
    /// </summary>
    private sealed record PlainAttribute(int Name, int? Value, int? ModValue, int? OriginalValue);
}
