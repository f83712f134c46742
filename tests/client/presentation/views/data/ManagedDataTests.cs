/*
 * Checks the path of a change from an entity through a managed model to an observer. CardCount
 * counts the children of a pile, and CountLabel records each new count it is told to show, or
 * "clean" when it has none to show. ShowCount binds a view to Hand and uses up the first "2", so
 * each test sees only later changes.
 */
using marro;
using Stage;
using zyv.core;
using zyv.core.match;

namespace Tests;

public sealed class ManagedDataTests : TableTest
{
    private EntityView view = null!;
    private CardCount count = null!;
    private CountLabel label = null!;

    [SetUp]
    public void ShowCount()
    {
        MakeMirror("Hand: a b, Trick:");
        count = Mirror["Hand"].Add(new CardCount(Mirror["Hand"]));
        label = new CountLabel(Happened);
        view = new SceneObject { new ManagedDataProvider(), new SceneObject { label } }.EnterScene().Add<EntityView>();
        view.Init(Mirror["Hand"], null);
        Host.RunFrames();
        Assert.That(TakeHappened(), Is.EqualTo("2"));
    }

    [Test]
    public void A_change_reaches_the_label_in_one_pass_and_only_if_it_changes_what_is_shown()
    {
        // The report and the second binding to the same entity leave the count at 2, so the label
        // must stay silent.
        Report(Mirror["Hand"]);
        view.Init(Mirror["Hand"], null);
        Host.RunFrames();
        Assert.That(Happened, Is.Empty);

        Mirror["Trick"].AddChild(Mirror["a"]);
        Updates.Add(Mirror["Hand"]);
        // A single pass is run by hand: entity, model and label must all update within it, without
        // waiting for another frame.
        Updates.LateCoroutineUpdate();
        Assert.That(TakeHappened(), Is.EqualTo("1"));

        // Once uninitialized, the model no longer follows Hand, so the departure of b goes
        // unheard.
        count.Uninitialize();
        Mirror["Trick"].AddChild(Mirror["b"]);
        Report(Mirror["Hand"]);
        Assert.That(Happened, Is.Empty);
    }

    [Test]
    public void A_label_cleans_up_while_it_is_disabled_or_its_part_is_missing()
    {
        // Disabling gives "clean", the change while disabled gives nothing, enabling gives "2",
        // and binding to Trick, which has no CardCount, gives "clean" again.
        foreach (var change in new Action[] { () => label.enabled = false, count.MarkDirty, () => label.enabled = true, () => view.Init(Mirror["Trick"], null) })
        {
            change();
            Host.RunFrames();
        }
        Assert.That(TakeHappened(), Is.EqualTo("clean, 2, clean"));
    }

    [Test]
    public void A_model_that_outlives_its_update_manager_reports_to_the_next_and_none_is_made_without_one()
    {
        Updates.DestroyNow();
        Assert.That(() => new ManagedDataComponent(), Throws.Exception.Message.EqualTo("Could not find UpdateManager"));

        var next = new SceneObject(tag: Finder.TAG).EnterScene().Add<UpdateManager>();
        // count was made under the destroyed manager; marking it dirty must look up the new one,
        // which then lists one object.
        count.MarkDirty();
        Assert.That(next.GetStatistics(), Does.Contain("\nObjects:1"));
    }

    private sealed class CardCount(EntityComponent pile) : ManagedEntityDataComponent(pile)
    {
        private int cards;

        public int Cards => cards;

        /// <summary>
        /// SetProperty compares with the stored number, so an unchanged count does not wake the
        /// label.
        /// </summary>
        public override void DirtyUpdate() => SetProperty(ref cards, data.Children.Count);
    }

    private sealed class CountLabel(List<string> heard) : ManagedDataObserver<CardCount>
    {
        protected override void dirtyUpdate() => heard.Add($"{Model!.Cards}");

        protected override void cleanup() => heard.Add("clean");
    }
}
