/*
 * Checks which path a UnitPathGroup puts into a move. The group builds keys from the move's
 * sequence name, its destination and the group's own suffix, and tries them from the most
 * particular to the least. If none fits, the default path or the view manager's group steps in.
 * Row names each path object after its key, so the name of the chosen path tells which row won.
 */
using marro;
using Stage;

namespace Tests;

public class UnitPathGroupTests : TableTest
{
    private MoveContext move = null!;

    [SetUp]
    public void DrawIntoHand() =>
        move = new MoveContext { sequenceName = "Draw", dest = new SceneObject().Add(new ContainerView { destinationID = "Hand" }) };

    /// <summary>
    /// The cases take away the winner one by one: DrawHand!, DrawHand, Draw!, Draw, then Hand. The
    /// rows are listed in another order, so their place in the list does not decide. A row Hand!
    /// does not win over Hand.
    /// </summary>
    [TestCase("Hand Draw Draw! DrawHand DrawHand!", "DrawHand!")]
    [TestCase("Hand Draw Draw! DrawHand", "DrawHand")]
    [TestCase("Hand Draw Draw!", "Draw!")]
    [TestCase("Hand Draw", "Draw")]
    [TestCase("Hand Hand!", "Hand")]
    [TestCase("Play", "default")]
    public void The_most_particular_row_wins(string keys, string expected)
    {
        UsePaths(new UnitPathGroup { suffix = "!", paths = Rows(keys), defaultPath = Row("default") }).AddPathToContext(move);

        Assert.That(move.Path!.Name, Is.EqualTo(expected));
    }

    [TestCase("Draw", "Draw")]
    [TestCase("Play", null)]
    public void What_a_piles_table_lacks_goes_to_the_view_managers_and_no_further(string managersKey, string? expected)
    {
        // The pile's group is empty and has no default, so the result can come from the second
        // group alone; if that has no match either, the path stays null.
        var ofPile = UsePaths(new UnitPathGroup());
        UsePaths(new UnitPathGroup { paths = Rows(managersKey) });

        ofPile.AddPathToContext(move);

        Assert.That(move.Path?.Name, Is.EqualTo(expected));
    }

    [Test]
    public void A_random_stagger_is_drawn_anew_for_every_pause()
    {
        var row = Row("Draw");
        (row.useRandomStagger, row.minStagger, row.maxStagger) = (true, 2, 3);
        // Both rows have the same key, and the later one must win, since the first has no random
        // range.
        UsePaths(new UnitPathGroup { paths = [Row("Draw"), row] }).AddPathToContext(move);

        // The set drops equal values, so more than one left after 20 draws means that the pause is
        // not fixed once for the move.
        var pauses = Enumerable.Range(0, 20).Select(_ => move.GetStagger()).ToHashSet();

        Assert.That(move.HasStagger());
        Assert.That(pauses, Has.Count.GreaterThan(1).And.All.InRange(2, 3));
    }

    [TestCase("Deal", "Deal")]
    [TestCase("Missing", "Slide")]
    public void The_first_override_rewrites_each_key_that_is_tried(string insteadOfDrawHand, string expected)
    {
        UnitPathGroupOverride Override(string key, string other) => new SceneObject().Add(new UnitPathGroupOverride { keysToOverride = [new(key, other)] });
        // DrawHand becomes Deal, which has a row. If it becomes Missing, the next key, Draw, is
        // tried and becomes Slide. The third entry must not get a turn: it would turn DrawHand
        // into Draw and that row would win. The null entry is passed over.
        List<UnitPathGroupOverride?> overrides = [null, Override("DrawHand", insteadOfDrawHand), Override("DrawHand", "Draw"), Override("Draw", "Slide")];

        UsePaths(new ContextualUnitPathGroup { paths = Rows("DrawHand Draw Deal Slide"), overrides = overrides }).AddPathToContext(move);

        Assert.That(move.Path!.Name, Is.EqualTo(expected));
    }

    private static List<UnitPath> Rows(string keys) => [.. keys.Split(' ').Select(Row)];

    private static UnitPath Row(string key) => new() { sequenceName = key, path = new SceneObject(key).Add<PathObel>() };
}
