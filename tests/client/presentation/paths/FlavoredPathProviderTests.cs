/*
 * Tests how a provider finds a path template by its tags and passes path and stagger to a move's
 * context. RegisterPaths fills the Paths folder and adds a loader for it before it installs the
 * provider and lays the piles. The tests then call AddPathToContext on contexts of their own.
 */
using marro;
using Stage;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests;

public class FlavoredPathProviderTests : TableTest
{
    private FlavoredPathProvider provider = null!;

    [SetUp]
    public void RegisterPaths()
    {
        Assets.Register("Paths/Any", () => Path("Any"), "Move");
        Assets.Register("Paths/Proud", () => Path("Proud"), "Move", "Proud");
        // It has tags but no path component, so the sequence that picks it ends up without a path.
        Assets.Register("Paths/Broken", () => new SceneObject("Broken") { new PrefabByFlavorMetadata() }, "Move", "Break");
        Assets.Register("Paths/Deal", () => Path("Deal", new MultiMoveData { minimumStaggerDelay = 0.25f, maximumStaggerDelay = 0.25f }), "Move", "FromDeck", "ToHand");

        Views.gameObject.Add(new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder("Paths") });
        provider = UsePaths(new FlavoredPathProvider());
        Lay("Deck:, Hand:");
    }

    /// <summary>
    /// Draw from Deck to Hand fits all three tags of Deal; from Hand only "Move" fits, which leaves
    /// Any. A move without a start gets no path.
    /// </summary>
    [TestCase("Draw", "Deck", "Deal", 0.25f)]
    [TestCase("Draw", "Hand", "Any", 0)]
    [TestCase("Break", "Hand", null, 0)]
    [TestCase("Draw", null, null, 0)]
    public void The_template_with_the_most_fitting_tags_gives_path_and_stagger(string sequence, string? from, string? path, float stagger)
    {
        var move = new MoveContext { sequenceName = sequence, start = from is null ? null : Pile(from), dest = Pile("Hand") };

        provider.AddPathToContext(move);

        Assert.That((move.Path?.Name, move.GetStagger(), move.HasStagger()), Is.EqualTo((path, stagger, stagger > 0)));
    }

    [Test]
    public void Prepared_tags_serve_one_look_up()
    {
        var move = new MoveContext { start = Pile("Hand"), dest = Pile("Deck") };
        provider.PrepareMoveContextFlavors(move, ["Proud"]);
        // Tags that have not been used yet may not be replaced. The look-up below uses them up, so
        // the one after it falls back to Any.
        Assert.That(() => provider.PrepareMoveContextFlavors(move, []), Throws.ArgumentException);

        provider.AddPathToContext(move);
        Assert.That(move.Path!.Name, Is.EqualTo("Proud"));

        provider.AddPathToContext(move);
        Assert.That(move.Path!.Name, Is.EqualTo("Any"));
    }

    private static SceneObject Path(string name, MultiMoveData? staggers = null)
    {
        var path = new SceneObject(name) { new PrefabByFlavorMetadata(), new CardPath(seconds: 1) };
        if (staggers is not null)
            path.Add(staggers);
        return path;
    }
}
