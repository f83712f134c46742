/*
 * Measures how long it takes to read an attribute, depending on where its value lies. A card is
 * laid over a frozen archetype, and the reads find their value on the card, in the archetype or
 * nowhere. Each line includes the loop and the delegate call, which the first line shows alone.
 */
using tricks.vesk;
using Vesk.attributes;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Benchmarks.foundation;

/// <summary>The rules and the computer opponent read attributes more often than they do anything else.</summary>
public sealed class AttributeReading : IBenchmark
{
    private const int reads = 1_000_000;

    public string Name => "attributes";
    public string Summary => "reading an attribute of a card through its layers";

    public void Run()
    {
        TricksStartUp.Run();
        var card = MakeCard();

        Print("the loop around each read", Measure(() => 1));
        Print("set on the card", Measure(() => card.GetAttributeValue(JYAttributes.Points, 0)));
        Print("a text of the archetype", Measure(() => card.GetAttributeValue(CoreAttributes.Name, null)!.ID.Length));
        // Neither MakeCard's archetype nor its card sets Direction, so this read has to search in
        // vain and ends at the default 0.
        Print("set nowhere", Measure(() => card.GetAttributeValue(JYAttributes.Direction, 0)));
        Print("the attribute itself", Measure(() => card.GetAttribute(JYAttributes.Level).Value ?? 0));
        // This stands last because the last line is the benchmark's figure.
        Print("a number of the archetype", Measure(() => card.GetAttributeValue(JYAttributes.Level, 0)));
    }

    private static ObjectAttributes MakeCard()
    {
        var archetype = new ObjectAttributes()
            .Has(CoreAttributes.ArchID, new ArchetypeID())
            .Has(CoreAttributes.Name, new LocalizableText("cards.swan.name"))
            .Has(JYAttributes.Description, new LocalizableText("cards.swan.description"))
            .Has(JYAttributes.Level, 1)
            .Has(JYAttributes.TriggerPhases, 2);
        // The archetype gets all its values before it is frozen and before a card is laid over it.
        archetype.Freeze();

        var card = new ObjectAttributes(archetype);
        card.SetAttribute(JYAttributes.Points, 3);
        card.SetAttribute(JYAttributes.OnTurn, 4);
        return card;
    }

    private static Measurement Measure(Func<int> read)
    {
        // Adding up the results gives each read a use, so that it can't be dropped as dead code.
        var sum = 0;
        return Measurement.Of(reads, () =>
        {
            for (var i = 0; i < reads; i++)
                sum += read();
        });
    }

    private static void Print(string what, Measurement cost) => Console.WriteLine($"{what}: {cost}");
}
