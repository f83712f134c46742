/*
 * Checks how PoolManager spawns, despawns and reuses items, and what it does with children and
 * with objects placed in the scene. Item builds a template whose Diary writes "+name" on a spawn
 * and "-name" on a despawn into Happened, so a test can compare the order of events as one line.
 * Spawned copies write under the name of their template. TakeHappened is called between the steps
 * of a test so that each comparison sees only what is new.
 */
using marro;
using Stage;

namespace Tests;

public sealed class PoolManagerTests : TableTest
{
    /// <summary>
    /// A maximum of -1 keeps the instance, while 0 or no definition at all destroys it. The later
    /// definition with room for 5 changes nothing, because the first one for the prefab decides.
    /// </summary>
    [TestCase(-1, true)]
    [TestCase(0, false)]
    [TestCase(null, false)]
    public void An_instance_comes_back_as_new_if_the_first_definition_has_room_and_is_destroyed_otherwise(int? room, bool isKept)
    {
        var template = Item("Spark");
        if (room is { } most)
            Pools.PoolDefinitions.AddRange(new(), new() { Prefab = template, MaxPoolCount = most }, new() { Prefab = template, MaxPoolCount = 5 });
        var first = Pools.Spawn(template);
        // Spoils the scale, so that a kept instance must have it set back to one when it is
        // spawned again.
        first.transform.LocalScale = Vector3.Zero;

        first.Despawn();
        // The second call must have no effect. If it put the instance into the pool twice, second
        // and third would be the same object.
        first.Despawn();
        Host.RunFrames();
        var (second, third) = (Pools.Spawn(template, null, Managers.transform), Pools.Spawn(template));

        Assert.That((second == first, first.IsLive(), third == second), Is.EqualTo((isKept, isKept, false)));
        Assert.That((second.gameObject.IsActive, second.transform.Parent, second.transform.LocalScale), Is.EqualTo((true, Managers.transform, Vector3.One)));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Children_go_back_after_their_parent_has_heard_and_what_is_inside_its_template_stays_there()
    {
        var template = Item("card", Item("badge"));
        Pools.AddDefinitionFor(template);
        var card = Pools.Spawn(template);
        var badge = card.transform.Children[0].Get<PoolableItem>()!;
        Pools.Spawn(Item("glow"), card);
        Pools.Spawn(Item("number"), badge);
        Assert.That(TakeHappened(), Is.EqualTo("+card, +badge, +glow, +number"));

        card.Despawn();
        Host.RunFrames();

        // The parent is told first, then the items spawned into it, and the badge from its
        // template last. The badge stays under the card's transform, yet HasChildren no longer
        // counts it.
        Assert.That(TakeHappened(), Is.EqualTo("-card, -glow, -number, -badge"));
        Assert.That((badge.transform.Parent, badge.IsSpawned(), card.HasChildren()), Is.EqualTo((card.transform, false, false)));
        Assert.That(Pools.GetStatistics(), Does.StartWith("Spawned Items:0"));
    }

    [Test]
    public void What_was_placed_in_the_scene_hears_of_one_spawn_and_is_destroyed_by_a_despawn()
    {
        var pile = Item("pile", Item("label"));
        pile.gameObject.EnterScene();
        // Two frames, so that a spawn reported again in the second one would show up in the notes.
        Host.RunFrames(2);
        pile.gameObject.Add(Item("late").gameObject);
        Host.RunFrames();
        Assert.That(TakeHappened(), Is.EqualTo("+pile, +label, +late"));

        pile.Despawn();
        Host.RunFrames();
        Assert.That((TakeHappened(), pile.IsLive()), Is.EqualTo(("-pile, -label", false)));
    }

    [Test]
    public void Despawning_all_takes_each_once_five_in_a_frame_and_leaves_what_belongs_to_the_scene()
    {
        Lay("Hand: a");
        var child = Pools.Spawn(Item("child"));
        var items = Enumerable.Range(0, 7).Select(i => Pools.Spawn(Item($"{i}"))).ToList();
        // The child now goes along with item 1 and isn't counted among the five of a frame.
        items[1].AddChild(child);
        items[2].gameObject.DestroyNow();
        Happened.Clear();

        var steps = Pools.DespawnOverTime();
        while (steps.MoveNext())
            Happened.Add("frame");

        // Item 2 is already destroyed and is skipped, so the first five are 0, 1, 3, 4 and 5, and
        // 6 is left for the next step.
        Assert.That(TakeHappened(), Is.EqualTo("-0, -1, -child, -3, -4, -5, frame, -6"));
        Assert.That((Shown, Pools.GetStatistics().Split('\n')[0]), Is.EqualTo(("Hand: a", "Spawned Items:1")));
    }

    [Test]
    public void A_request_that_went_back_holds_on_to_nothing()
    {
        // Show and the scale are given values other than those expected after the release, so the
        // check can tell that they were reset.
        var request = Pools.positions.Get().Init(this, default, Managers.transform, MoveLayers.Moving, show: false);
        Pools.positions.Release(request);
        Assert.That((request.Requester, request.Parent, request.Show, request.Position.scale), Is.EqualTo(((object?)null, (object?)null, true, Vector3.One)));
    }

    /// <summary>A template that notes its spawns with "+" and its despawns with "-".</summary>
    private PoolableItem Item(string name, params PoolableItem[] inside)
    {
        var holder = new SceneObject(name) { inside.Select(inner => inner.gameObject) };
        var diary = holder.Add(new Diary { Write = Happened.Add });
        var item = holder.Add<PoolableItem>();
        item.OnSpawn.Call(diary, static diary => diary.Write!($"+{diary.Name}"));
        item.OnDespawn.Call(diary, static diary => diary.Write!($"-{diary.Name}"));
        return item;
    }

    private sealed class Diary : Component
    {
        /// <summary>
        /// Spawned copies need this value too, or their notes wouldn't reach the test's list.
        /// </summary>
        [Authored]
        public Action<string>? Write;
    }
}
