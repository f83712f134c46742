/*
 * Checks where PlayFXCommand plays an effect, what data the effect's unit gets and how long the
 * command takes. The set-up gives all tests one rig, and each test starts a command for an entity
 * of the table and inspects the units in the scene. The location's view decides the place, and
 * without a view the command ends with nothing shown.
 */
using marro;
using obel.drisk;
using Stage;
using Stage.Animation;
using Vesk.attributes;
using Vesk.messages.effect;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.data;

namespace Tests;

public class PlayFXCommandTests : EffectTest
{
    /// <summary>
    /// The set-up of the base class runs first, so the table is already laid. The rig unblocks at
    /// 0.5 seconds and completes at 1, which leaves half a second in which the two can be told
    /// apart.
    /// </summary>
    [SetUp]
    public void ChooseRig() => Flights.Path = Rig(new AnimatorController().State("Play", new Clip()
        .At(0.5f).Call<ObelRenderAnimator>(static rig => rig.Event_Unblock()).At(1).Call<ObelRenderAnimator>(static rig => rig.Event_Complete())),
        new TransformBlendRootModule { positionEndBlend = 1 }, new OnRoot());

    [TestCase("a")]
    [TestCase("Trick")]
    public void It_plays_on_a_card_or_a_pile_and_waits_only_until_the_rig_unblocks(string place)
    {
        var command = Start(new PlayFXCommand(new PlayFX { FXName = "Spark", LocationID = Mirror[place].EntityID }));
        Host.RunSeconds(0.3f);
        Assert.That((command.Completed, Units.Single().t.Position), Is.EqualTo((false, Views.ViewFor(Mirror[place]).t.Position)));

        // At 0.7 seconds the rig has unblocked but not completed: the command is over while its
        // unit is still there.
        Host.RunSeconds(0.4f);
        Assert.That((command.Completed, Units.Count), Is.EqualTo((true, 1)));
    }

    [Test]
    public void The_view_names_the_anchor_and_the_unit_gets_the_text()
    {
        // The offset sets the corner apart from the card's own position, so the test fails if the
        // anchor is ignored.
        var corner = Card("a").gameObject.Add(new SceneObject("Corner") { new Transform { LocalPosition = new Vector3(20, 30, 0) } });
        corner.Add(new EntityFXLocator { driskAnchors = [new() { fxName = "Spark", driskAnchor = corner.transform }] });
        var attributes = new MutableAttributes();
        attributes.GetAttribute(CoreAttributes.GameText).Value = new LocalizableText("hurray");

        Start(new PlayFXCommand(new PlayFX { FXName = "Spark", LocationID = Mirror["a"].EntityID, Attributes = attributes }));
        Host.RunFrames(3);

        Assert.That((Units.Single().t.Position, Units.Single().data!.GetOne<BasicDescription>().DescriptionKey), Is.EqualTo((corner.transform.Position, "hurray")));
    }

    [Test]
    public void A_card_is_presented_itself_at_the_source_that_its_sequence_names()
    {
        var command = new PlayFXCommand(new PlayFX { FXName = "PresentEntity", LocationID = Mirror["a"].EntityID });
        var sequence = new MutableAttributes();
        // Maps the card to the pile it should seem to come from. The command has to be given this
        // before it starts.
        sequence.GetAttribute(CoreAttributes.AnimationSourceOverrides).Value = new() { [Mirror["a"].EntityID] = Mirror["Trick"].EntityID };
        command.HandleAttributes("Show", sequence);

        Start(command);
        Host.RunFrames(3);

        // No effect unit is made; the card itself stands at the pile.
        Assert.That((Units.Count, Card("a").t.Position), Is.EqualTo((0, Pile("Trick").t.Position)));
    }

    [Test]
    public void Without_a_view_nothing_plays([Values] bool hasLocation)
    {
        // A fresh EntityID belongs to no view, so it must end like a missing location.
        var command = Start(new PlayFXCommand(new PlayFX { FXName = "Spark", LocationID = hasLocation ? new EntityID() : null }));
        Host.RunFrames();

        Assert.That((command.Completed, Units.Count), Is.EqualTo((true, 0)));
    }
}
