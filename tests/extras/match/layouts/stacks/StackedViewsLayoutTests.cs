/*
 * Checks a StackedViewsLayout, which shows the first card of a pile, hides the others and puts
 * their number on a badge. BuildStack starts a match, registers a badge prefab and builds the
 * stack with its pile and flavours; it has to come first, as Fill and Take work on that pile. Each
 * of these two ends with two frames, after which the tests read the badge's text, the cards'
 * scales and the badge's entity in the mirror.
 */
using marro;
using ravirorade.match.behaviours;
using ravirorade.match.obel;
using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.match;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests;

/// <summary>No pile of the table is such a stack, but its badge needs a match's mirror to make an entity in.</summary>
public sealed class StackedViewsLayoutTests : MatchTest
{
    private StackedViewsLayout stack = null!;
    private LayoutPileView pile = null!;
    private PileFlavors flavors = null!;

    private static ravirorade.match.ZOVEntities Mirror => Finder.FindOrThrow<ZOVEntitiesProvider>().ZOVEntities;

    /// <summary>
    /// The mirror holds the match's own entities as well, so those of badges are picked out by
    /// name.
    /// </summary>
    private static List<EntityComponent> BadgeEntities => [.. Mirror.All.Values.Where(entity => entity.EntityName == "StackedViewsLayout")];

    private string? Number => stack.GetBelow<Label>()?.Text;

    /// <summary>
    /// One entry for each card in the order of the pile: its scale if it is active, a dash if not.
    /// Three cards with visibleUnitScale 2 give "2 - -".
    /// </summary>
    private string Scales => string.Join(' ', pile.views.Select(card => card.gameObject.IsActive ? $"{card.t.LocalScale.X}" : "-"));

    [Test]
    public void The_first_card_shows_the_badge_counts_all_and_an_empty_stack_leaves_nothing_behind()
    {
        BuildStack(["Deck"]);
        Fill(3);
        Assert.That((Scales, Number, stack.GetStackCount()), Is.EqualTo(("2 - -", "x3", 3)));
        var first = BadgeEntities.Single();

        // The visible card itself is taken, so the next one has to appear at the same scale.
        Take(1);
        Assert.That((Scales, Number), Is.EqualTo(("2 -", "x2")));

        Take(2);
        // An empty stack reports -1, not 0, and its badge's entity has left the mirror.
        Assert.That((Number, stack.GetStackCount(), BadgeEntities.Count), Is.EqualTo(((string?)null, -1, 0)));

        Fill(1);
        Assert.That(Number, Is.EqualTo("x1"));
        // The refilled stack has a new entity; the one removed with the old badge is not used
        // again.
        Assert.That(BadgeEntities.Single(), Is.Not.SameAs(first));
    }

    [Test]
    public void A_badge_of_the_scene_is_only_hidden()
    {
        var badge = Badge();
        // A badge handed in as stackCountInstance belongs to the scene: emptying the stack
        // deactivates it but must not destroy it, and the next card shows it again.
        BuildStack([], badge);
        Fill(2);
        Take(2);
        Assert.That((badge.IsLive(), badge.IsActive), Is.EqualTo((true, false)));

        Fill(1);
        Assert.That((Number, BadgeEntities.Count), Is.EqualTo(("x1", 1)));
    }

    [Test]
    public void A_pile_gets_its_badge_when_it_gets_flavours_and_again_if_others_despawn_it()
    {
        // Without flavours no badge prefab is found, so two cards go uncounted until the pile gets
        // the flavour Deck.
        BuildStack([]);
        Fill(2);
        Assert.That(Number, Is.Null);

        flavors.metadata = new(["Deck"]);
        Host.RunFrames(3);
        Assert.That(Number, Is.EqualTo("x2"));

        // The badge is despawned behind the stack's back. It must come back with the right number,
        // and a single entity shows that the old one was not left over.
        stack.stackCountInstance!.poolable.Despawn();
        Host.RunFrames(3);
        Assert.That((Number, BadgeEntities.Count), Is.EqualTo(("x2", 1)));
    }

    private static SceneObject Badge()
    {
        var text = new Label();
        return new SceneObject("Badge")
        {
            new PrefabByFlavorMetadata(), new UnitView(), new PoolableItem(), new StackCountRenderer { text = text, format = "x{0}" }, new SceneObject("Text") { text },
        };
    }

    private void BuildStack(string[] pileFlavors, SceneObject? badge = null)
    {
        StartAtChoice(Solo());
        Assets.Register("Badges/Deck", Badge, "StackedView", "Deck");
        (stack, pile, flavors) = (new() { visibleUnitScale = 2, stackCountInstance = badge?.Get<UnitView>() }, new(), new() { metadata = new(pileFlavors) });
        var holder = new SceneObject("Stack")
        {
            flavors, new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder("Badges") }, new FlavoredUnitViewProvider(), stack, pile,
        };
        if (badge is not null)
            holder.Add(badge);
        holder.EnterScene();
        // Called by hand once all parts are in the scene, and before the first Fill adds views.
        pile.InitProperties();
    }

    private void Fill(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var card = new SceneObject("Card").EnterScene().Add<UnitView>();
            card.Init(Mirror.CreateTemporaryEntity("Token"), null);
            // The index counts from 0 in each call, so cards added to a pile that is not empty
            // would go in front of the others.
            pile.AddView(card, i);
        }
        pile.LayoutViews();
        Host.RunFrames(2);
    }

    private void Take(int count)
    {
        // Copied first, because RemoveView changes the list being read. The stack is told of the
        // same cards after they have left the pile.
        List<UnitView> taken = [.. pile.views.Take(count)];
        taken.ForEach(pile.RemoveView);
        stack.OnViewsRemoved(taken);
        Host.RunFrames(2);
    }
}
