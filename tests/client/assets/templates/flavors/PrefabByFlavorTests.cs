/*
 * Checks how a template is chosen by the tags asked for, from the match of a single template up to
 * the loader that returns or copies the winner. Register enters an asset with its tags and a
 * factory that notes in Happened when it runs, which shows what was really made. Context turns a
 * comma-separated text into the tags asked for. Other tests fill a lookup directly and use
 * Platform, whose tags can change between two matches.
 */
using Stage;
using zyv.core.loader;
using zyv.core.prefabs;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests;

public sealed class PrefabByFlavorTests : ClientTest
{
    [SetUp]
    public void AddLoader() => Managers.Add(Loader.OverResources());

    /// <summary>
    /// Each plain tag must be among those asked for, with the same case, and each tag with "!" must
    /// be absent. So "Phone,!Phone" can suit nobody, and the empty tag in "Phone," fails even when
    /// the same text is asked for.
    /// </summary>
    [TestCase("", "", true)]
    [TestCase("", "Phone", true)]
    [TestCase("Phone", "Phone,Hidden", true)]
    [TestCase("Phone", "phone", false)]
    [TestCase("Phone,Hidden", "Phone", false)]
    [TestCase("Phone,!Hidden", "Phone", true)]
    [TestCase("Phone,!Hidden", "Phone,Hidden", false)]
    [TestCase("Phone,!Phone", "Phone", false)]
    [TestCase("Phone,", "Phone,", false)]
    public void A_template_suits_when_each_of_its_tags_holds(string tags, string asked, bool suits) =>
        Assert.That(Context(asked).Match(new PrefabFlavorsMetaData(Split(tags))), Is.EqualTo(suits));

    /// <summary>
    /// For Phone and Gift, OpenGift has two tags that hold, as "!Hidden" counts too, and beats
    /// Small with one. For Hidden and Large, Back and Large tie at one and the earlier wins; the
    /// entry in CardsOfOld has two but lies in another folder.
    /// </summary>
    [TestCase("Tablet", "Plain")]
    [TestCase("Phone", "Small")]
    [TestCase("Phone,Hidden", "SmallBack")]
    [TestCase("Phone,Gift", "OpenGift")]
    [TestCase("Phone,Gift,Hidden", "SmallBack")]
    [TestCase("Hidden,Large", "Back")]
    public void The_template_with_the_most_tags_wins_then_the_earlier_and_no_other_is_made(string asked, string chosen)
    {
        Register("Cards/Small", "Phone");
        Register("Cards/Plain");
        Register("Cards/SmallBack", "Phone", "Hidden");
        Register("Cards/Back", "Hidden");
        Register("Cards/Large", "Large");
        Register("Cards/OpenGift", "Gift", "!Hidden");
        Register("CardsOfOld/Back", "Hidden", "Large");
        // Tagged for the Tablet case but no prefab, so it must not win over Plain.
        Assets.Register("Cards/Rules", () => new TextAsset("Rules", ""), "Tablet");

        Assert.That(LoaderOf("Cards").GetPrefab(Context(asked))!.Name, Is.EqualTo($"Cards/{chosen}"));
        Assert.That(TakeHappened(), Is.EqualTo($"made Cards/{chosen}"));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_copy_of_the_loader_copies_the_choice_or_gives_it_as_a_task()
    {
        Register("Cards/Plain");
        // The lookup has to survive the copying of its loader.
        var loader = new SceneObject { new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder("Cards") } }.Copy().Get<PrefabByFlavorLoader>()!;

        // A default context was built by no constructor and must still match the template without
        // tags.
        var copy = loader.GetAndInstantiatePrefab(default(PrefabFlavorContext), loader.transform)!;

        Assert.That(copy.transform.Parent, Is.SameAs(loader.transform));
        Assert.That(loader.GetPrefabAsync(Context("")).Result, Is.SameAs(Assets.Load<PrefabByFlavorMetadata>("Cards/Plain")));
    }

    [Test]
    public void A_miss_is_none_with_a_warning_that_can_be_turned_off_and_a_template_without_its_mark_is_named()
    {
        // The object lacks PrefabByFlavorMetadata, so its tag matches but loading it as that type
        // fails.
        Assets.Register("Cards/Back", () => new SceneObject(), "Hidden");
        var loader = LoaderOf("Cards");

        Assert.That(loader.GetPrefab(Context("Phone,Gift")), Is.Null);
        loader.warnOnLookupFailure = false;
        Assert.That(loader.GetAndInstantiatePrefab(Context("Phone")), Is.Null);
        Assert.That(loader.GetPrefabAsync(Context("Phone")).Result, Is.Null);
        // This warning comes although warnOnLookupFailure is off, since the flag silences a
        // missing match, not a failed load.
        Assert.That(loader.GetPrefab(Context("Hidden")), Is.Null);

        Assert.That(Logged, Is.EqualTo(
        [
            "Warning: Could not find match: Phone, Gift",
            $"Warning: Could not load prefab: Cards/Back of type {typeof(PrefabByFlavorMetadata).FullName}.",
        ]));
    }

    [Test]
    public void Copies_of_a_context_share_its_tags_but_a_widened_one_does_not()
    {
        var context = new PrefabFlavorContext("a", "a", "b");
        var (copy, widened) = (context, context.WithFlavors("c"));
        // The added tag shows in context too, because both hold one collection. The widened
        // context got its own before this line, so it lacks d.
        copy.Flavors.Add("d");

        Assert.That((context.ToString(), widened.ToString()), Is.EqualTo(("a, b, d", "a, b, c")));
    }

    [Test]
    public void Providers_count_when_the_table_is_set_and_are_asked_anew_for_each_match()
    {
        var platform = new Platform { Tags = "Phone" };
        var lookup = new PrefabByFlavorLookup();
        lookup.SetEntries([(new PrefabByFlavorMetadata(), "Old")]);
        // Replaces the first table, so Old must not turn up. Small counts one tag here, through
        // its provider, and is placed before Plain.
        lookup.SetEntries([(new PrefabByFlavorMetadata(), "Plain"), (new PrefabByFlavorMetadata { metadata = new([], platform) }, "Small")]);
        List<PrefabLookupEntry<PrefabFlavorsMetaData>> matches = [];

        lookup.GetAll(Context("Phone"), matches);
        platform.Tags = "Tablet";
        lookup.GetAll(Context("Phone"), matches);
        // Small now has no tags and suits again. It still comes before Plain, since the order
        // dates from SetEntries and is not worked out anew.
        platform.Tags = "";
        lookup.GetAll(Context("Phone"), matches);

        Assert.That(matches.Select(entry => entry.ResourcePath), Is.EqualTo(["Small", "Plain", "Plain", "Small", "Plain"]));
    }

    [Test]
    public void The_tags_of_a_copy_follow_the_provider_of_that_copy()
    {
        var platform = new Platform { Tags = "Phone" };
        var copy = new SceneObject { platform, new PrefabByFlavorMetadata { metadata = new(["Gift"], platform) } }.Copy();
        copy.Get<Platform>()!.Tags = "Tablet";

        var metadata = copy.Get<PrefabByFlavorMetadata>()!.GetMetadata();
        // Matches if the copied metadata asks the copied Platform; the one it was copied from
        // still says Phone.
        Assert.That(metadata.IsMatch(["Gift", "Tablet"]));
        // Flavors lists the template's own tags, without those of its provider.
        Assert.That(metadata.Flavors, Is.EqualTo(["Gift"]));
    }

    /// <summary>
    /// Splitting an empty text would give one empty tag instead of none, hence the special case.
    /// </summary>
    private static string[] Split(string tags) => tags == "" ? [] : tags.Split(',');

    private static PrefabFlavorContext Context(string tags) => new(Split(tags));

    private PrefabByFlavorLoader LoaderOf(string folder) => Managers.Add(new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder(folder) });

    /// <summary>
    /// The tags go in beside the factory, so a match can be found without making the object.
    /// </summary>
    private void Register(string name, params string[] tags) => Assets.Register(name, () =>
    {
        Happened.Add($"made {name}");
        return new SceneObject(name) { new PrefabByFlavorMetadata() };
    }, tags);

    private sealed class Platform : FlavorProvider
    {
        [Authored] public string Tags { get; set; } = "";

        public override IEnumerable<string> GetFlavors() => Split(Tags);
    }
}
