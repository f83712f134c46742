/*
 * Exercises ArchetypeDB against a real database file with three cards whose values are awkward to
 * store. Fill opens the store and writes the cards before each test; the tests then query,
 * replace, damage or reopen them. Open hands the store a CardTable and this class itself, which
 * serves as the factory for the archetypes read back. Results are compared as text made by Titles
 * and Describe.
 */
using System.Collections;
using System.Globalization;
using Tests.Settings.Database;
using tricks.vesk;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.archetypes;
using zyv.core.sqlite.archetypes;
using static Tests.Archetypes.CardTable;

namespace Tests.Archetypes;

/// <summary>
/// German writes 1234.5 with a comma, so a store that formats or parses numbers by the current
/// culture fails here.
/// </summary>
[SetCulture("de-DE")]
public sealed class ArchetypeDBTests : DatabaseTest, IArchetypeFactory
{
    /// <summary>
    /// The title holds both kinds of quotation mark, which breaks any SQL that is put together
    /// without escaping or parameters.
    /// </summary>
    private static readonly ArchetypeComponent swan = Card(
        1, Title.Factory("The \"o'swan\""), Rank.Factory(1), Price.Factory(1234.5), IsRare.Factory(true), Tags.Factory(["bird", "white"]));

    private static readonly ArchetypeComponent witch = Card(
        2, Title.Factory("Witch"), Rank.Factory(9), IsRare.Factory(false), Friends.Factory([swan.ArchetypeID, new(Guid.Empty)]));

    /// <summary>
    /// The sum is 0.30000000000000004, not 0.3, so the price survives only if its full precision is
    /// stored. Fox also has no rank, which matters to the queries below.
    /// </summary>
    private static readonly ArchetypeComponent fox = Card(3, Title.Factory("Fox"), Price.Factory(0.1 + 0.2), Tags.Factory(["red"]));

    private ArchetypeDB db = null!;

    [SetUp]
    public void Fill()
    {
        TricksStartUp.Run();
        db = Open();
        db.SetArchetypeData([swan, witch, fox]);
    }

    [Test]
    public void Archetypes_read_the_same_from_a_reopened_file()
    {
        db.Close();
        db = Open();

        // The number doesn't limit the result: another test passes 0 and still gets a card.
        var all = db.GetAllArchetypes(3);
        foreach (var card in (ArchetypeComponent[])[swan, witch, fox])
            Assert.That(Describe(all[card.ArchetypeID]), Is.EqualTo(Describe(card)));
        Assert.That(db.TryGetArchetype(witch.ArchetypeID, out var found), Is.True);
        Assert.That(Describe(found!), Is.EqualTo(Describe(witch)));
        Assert.That(Logged, Is.Empty);
    }

    [TestCaseSource(nameof(Queries))]
    public void A_query_finds(string titles, Func<ArchetypeDB, IEnumerable<ArchetypeComponent>> query) =>
        Assert.That(Titles(query(db)), Is.EqualTo(titles));

    /// <summary>
    /// NUnit collects these cases before Fill has run, so each query takes the store as a parameter
    /// instead of reading the field.
    /// </summary>
    private static IEnumerable Queries()
    {
        // The second title must be compared as plain text; run as SQL it would drop the table.
        yield return Query("The \"o'swan\"", db => db.GetArchetypesWithMatchingAttribute(Title, ["The \"o'swan\"", "'); DROP TABLE Cards; --"]));
        yield return Query("The \"o'swan\", Witch", db => db.GetArchetypesWithMatchingAttribute(Rank, [1, 9, 10]));
        yield return Query("The \"o'swan\", Fox", db => db.GetArchetypesWithMatchingAttribute(Price, [1234.5, 0.1 + 0.2]));
        yield return Query("Witch", db => db.GetArchetypesWithMatchingAttribute(IsRare, [false]));
        // A list matches as a whole: bird alone doesn't find the swan, bird and white together do.
        yield return Query("The \"o'swan\"", db => db.GetArchetypesWithMatchingAttribute(Tags, [["bird", "white"], ["bird"]]));
        yield return Query("Witch", db => db.GetArchetypesWithMatchingAttribute((IAttributeDefinition)Rank, ["9"]));
        yield return Query("", db => db.GetArchetypesWithMatchingAttribute(Rank, []));
        // Fox has no rank and is left out here, yet with the empty list below nothing is filtered
        // and it is found.
        yield return Query("Witch", db => db.GetArchetypesWithoutMatchingAttribute(Rank, [1]));
        yield return Query("The \"o'swan\", Witch, Fox", db => db.GetArchetypesWithoutMatchingAttribute(Rank, []));
        yield return Query("The \"o'swan\", Fox", db => db.GetArchetypesWithAttributes(Price));
        yield return Query("Fox", db => db.GetArchetypesForIDs([fox.ArchetypeID, new ArchetypeID()]));
        // The IDs passed to GetAllArchetypeIDs are those to leave out.
        yield return Query("Witch, Fox", db => db.GetArchetypesForIDs([.. db.GetAllArchetypeIDs([swan.ArchetypeID])]));

        static object[] Query(string titles, Func<ArchetypeDB, IEnumerable<ArchetypeComponent>> query) => [titles, query];
    }

    [Test]
    public void The_store_can_be_used_inside_a_loop_over_it()
    {
        List<string> pairs = [];
        foreach (var card in db.GetArchetypesWithAttributes(Title))
        {
            foreach (var id in db.GetAllArchetypeIDs([]))
            {
                if (id != card.ArchetypeID && db.TryGetArchetype(id, out var other))
                    pairs.Add(Titles([card, other]));
            }
            // Deletes the card while the outer query is still being read. The swan pairs with
            // Witch and Fox, then goes; Witch pairs with Fox, then goes; Fox finds no partner.
            db.DeleteArchetypes([card.ArchetypeID]);
        }
        Assert.That(pairs, Is.EqualTo(["The \"o'swan\", Witch", "The \"o'swan\", Fox", "Witch, Fox"]));
        Assert.That(db.DoesArchetypeIDExist(fox.ArchetypeID), Is.False);
    }

    [TestCase(true)]
    [TestCase(false)]
    public void All_can_be_replaced_by_a_choice_of_them_also_in_a_transaction_of_the_caller(bool isInTransaction)
    {
        if (isInTransaction)
            db.BeginTransaction();
        // The new content is a query on the table being replaced, so it must be read before the
        // old rows go.
        db.SetArchetypeData(db.GetArchetypesWithMatchingAttribute(Title, ["Fox"]));
        // BeginTransaction returns false if one is already open. The caller's transaction must
        // therefore have outlived SetArchetypeData, and one of the store's own must have ended.
        Assert.That(db.BeginTransaction(), Is.Not.EqualTo(isInTransaction));
        db.EndTransaction();

        Assert.That(Titles(db.GetAllArchetypes(0).Values), Is.EqualTo("Fox"));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void What_can_not_be_stored_or_read_is_named_and_the_rest_is_there()
    {
        // Card 4 has a title without a value and card 5 an attribute without a column; both fail,
        // but Witch after them must still be saved.
        db.SetArchetypeData([Card(4, Title.Factory()), Card(5, Title.Factory("Owl"), Painter.Factory("Ada")), witch]);
        Assert.That(Logged, Has.Exactly(2).Contains("Caught error trying to save"));
        Assert.That(Logged, Has.One.Contains("Cards has no column for the attribute 7"));

        // The columns are named after the attribute keys, so this spoils rank and friends. Reading
        // then drops these two values and keeps title and rarity.
        AnotherProgram("UPDATE Cards SET \"2\" = 'nine', \"6\" = 'nobody'").Dispose();
        Assert.That(Describe(db.GetAllArchetypes(1)[witch.ArchetypeID]), Is.EqualTo("1 Witch, 4 False"));
        Assert.That(Logged, Has.One.Contains("Couldn't convert nine to INTEGER for param 2"));
        Assert.That(() => db.GetArchetypesWithAttributes(Painter).Any(), Throws.Exception.Message.EqualTo("Cards has no column for the attribute 7."));
    }

    [Test]
    public void Checksums_go_when_they_are_cleared_or_the_archetypes_are_gone()
    {
        db.SetChecksums([new("spring", "a"), new("summer", "b")]);
        // Clears the checksums but not the cards, as the count of three below shows.
        db.Clear();
        db.SetChecksums([new("autumn", "c")]);
        Assert.That(db.GetChecksums(), Is.EqualTo(new Dictionary<string, string> { ["autumn"] = "c" }));
        Assert.That(db.GetAllArchetypes(3), Has.Count.EqualTo(3));

        db.Close();
        // Opening the same file with another table version must not bring autumn back.
        Assert.That(Open(version: 2).GetChecksums(), Is.Empty);
    }

    public ArchetypeComponent Create(ArchetypeID archetypeID, MutableAttributes attributes) => new(archetypeID, attributes);

    private static ArchetypeComponent Card(byte number, params List<IMutableAttribute> attributes) =>
        new(new ArchetypeID(new Guid(number, 0, 0, new byte[8])), new MutableAttributes(attributes));

    private static string Titles(IEnumerable<ArchetypeComponent> cards) => string.Join(", ", cards.Select(card => card.GetAttribute(Title.Key).Value));

    /// <summary>
    /// Formats with the invariant culture, as the expected texts would otherwise vary with the
    /// German one. Lists are joined by a plus sign, since an array would print just its type name.
    /// </summary>
    private static string Describe(ArchetypeComponent card) => string.Join(", ", card.Select(static attribute =>
    {
        var value = attribute.Value is Array list ? string.Join('+', list.Cast<object>()) : attribute.Value;
        return string.Create(CultureInfo.InvariantCulture, $"{attribute.Name} {value}");
    }));

    /// <summary>
    /// Each call opens the same file, so a test can close the store and read back what an earlier
    /// one wrote.
    /// </summary>
    private ArchetypeDB Open(int version = 1)
    {
        var opened = ClosedInTheEnd(new ArchetypeDB(new CardTable(version), this));
        opened.Init(new Config(DbFile), useExclusiveMode: false);
        return opened;
    }
}
