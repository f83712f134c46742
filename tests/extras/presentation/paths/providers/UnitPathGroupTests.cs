/*
 * Checks that a ContextualUnitPathGroup rewrites the keys of a move through its overrides before
 * it looks for a row, and names each path object after its key to show which row was chosen.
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

    [TestCase("Deal", "Deal")]
    [TestCase("Missing", "Slide")]
    public void The_first_override_rewrites_each_key_that_is_tried(string insteadOfDrawHand, string expected)
    {
        UnitPathGroupOverride Override(string key, string other) => new SceneObject().Add(new UnitPathGroupOverride { keysToOverride = [new(key, other)] });
        // DrawHand becomes Deal and finds that row, or becomes Missing and finds none; then Draw
        // is tried and becomes Slide. The first match for a key counts, so the third entry is not
        // used, and null is skipped.
        List<UnitPathGroupOverride?> overrides = [null, Override("DrawHand", insteadOfDrawHand), Override("DrawHand", "Draw"), Override("Draw", "Slide")];

        UsePaths(new ContextualUnitPathGroup { paths = Rows("DrawHand Draw Deal Slide"), overrides = overrides }).AddPathToContext(move);

        Assert.That(move.Path!.Name, Is.EqualTo(expected));
    }

    private static List<UnitPath> Rows(string keys) => [.. keys.Split(' ').Select(Row)];

    private static UnitPath Row(string key) => new() { sequenceName = key, path = new SceneObject(key).Add<PathObel>() };
}
