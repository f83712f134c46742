/*
 * Checks the ready-made data components: what they cache, when their version moves, when they tell
 * listeners and what their clones share. Counted numbers its translations, so the text that a
 * component returns tells how often it was translated.
 */
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.data;

namespace Tests;

public sealed class StockComponentsTests
{
    [Test]
    public void A_name_follows_its_attribute_and_is_translated_once_for_each_change()
    {
        var bell = new Counted("bell");
        var attribute = new MutableAttribute<LocalizableText>(1, bell, null, null);
        var name = new NameData(attribute.AsReadOnly);
        var version = name.Version;

        // Both reads give "bell 1", so the second came from the cache; ClearCache then forces
        // translation number 2.
        Assert.That((name.Name, name.Name), Is.EqualTo(("bell 1", "bell 1")));
        name.ClearCache();
        Assert.That(name.Name, Is.EqualTo("bell 2"));

        attribute.Value = new Counted("swan");
        Assert.That(name.Version, Is.Not.EqualTo(version));
        // Setting the attribute replaced the cached text without ClearCache.
        Assert.That((name.Name, name.UnlocalizedName), Is.EqualTo(("swan 1", "swan")));
    }

    [Test]
    public void A_description_is_whatever_was_set_last()
    {
        var description = new BasicDescription("Plain");
        description.SetDescription(new Counted("key"));
        Assert.That((description.Description, description.DescriptionKey), Is.EqualTo(("key 1", "key")));

        description.SetDescriptionWithoutLocalization("Plain");
        // The version has reached 3 after the constructor and two changes.
        Assert.That((description.Description, description.DescriptionKey, description.Version), Is.EqualTo(("Plain", "", 3UL)));
    }

    [Test]
    public void Listeners_hear_of_a_new_selection_when_the_version_has_moved()
    {
        var selection = new SelectedData<int>(1);
        List<(int, ulong)> heard = [];
        selection.OnSelectionChanged += number => heard.Add((number, selection.Version));

        selection.Selected = 1;
        selection.Selected = 7;

        // Choosing 1 again is no change and stays silent. The listener reads version 2 during the
        // call, so the version must move before the event is raised.
        Assert.That(heard, Is.EqualTo(new[] { (7, 2UL) }));
    }

    [Test]
    public void Clones_share_their_animation_signals()
    {
        var signals = new AnimationSignalData();
        var clone = (AnimationSignalData)signals.Clone();

        signals.SetTrigger("Flip");
        signals.SetBool("Lit", true);
        Assert.That(clone.PendingTriggers.Concat(clone.SetBools), Is.EqualTo(new[] { "Flip", "Lit" }));

        // The sharing works both ways: what the clone consumes or resets is gone from the first
        // object too.
        clone.ConsumeTriggers();
        clone.SetBool("Lit", false);
        Assert.That(signals.PendingTriggers.Concat(signals.SetBools), Is.Empty);
    }

    private sealed class Counted(string id) : LocalizableText(id)
    {
        private int translations;

        /// <summary>
        /// Each read counts as a translation, so reading it an extra time in a test shifts the
        /// numbers expected afterwards.
        /// </summary>
        public override string DisplayText => $"{ID} {++translations}";
    }
}
