/*
 * Checks three parts that have nothing to do with each other: the text of an AnimationParameter,
 * the flight of an FXFollow and the number shown by a PileCountObserver.
 */
using marro;
using Stage;
using Stage.Animation;
using Stage.UI;

namespace Tests.match.layouts;

public sealed class SmallBehavioursTests : TableTest
{
    /// <summary>
    /// The parameter holds 0.5, 3 and true all at once, and its kind picks the one to print. A
    /// trigger has no value to show.
    /// </summary>
    [TestCase(ParameterKind.Float, "param:Glow:Float value: 0.5")]
    [TestCase(ParameterKind.Int, "param:Glow:Int value: 3")]
    [TestCase(ParameterKind.Bool, "param:Glow:Bool value: True")]
    [TestCase(ParameterKind.Trigger, "param:Glow:Trigger value: no value")]
    public void A_stored_parameter_shows_the_value_of_its_kind(ParameterKind kind, string text) =>
        Assert.That(new AnimationParameter("Glow", kind, 0.5f, 3, true).ToString(), Is.EqualTo(text));

    [Test]
    public void An_effect_follows_to_its_destination_and_fades_out_there_if_it_should([Values] bool fades)
    {
        var goal = new SceneObject("Goal") { new Transform { LocalPosition = new Vector3(4, 0, 0) } };
        var pile = new SceneObject("Pile") { new Transform { LocalPosition = new Vector3(0, 6, 0) }, goal }.EnterScene();
        // Out signals 0.1 seconds after it is entered, so the signal proves that the fade was
        // triggered.
        var controller = new AnimatorController().State("Rest").State("Out", new Clip().At(0.1f).Signal("Faded")).Go("Rest", "Out", When.Triggered("Out"));
        var (unit, follow) = (new FXUnit(), new FXFollow { duration = 1, easing = Easing.Linear, transitionOutOnArrival = fades });
        new SceneObject("Spark") { new Animator { Controller = controller }, unit, follow }.EnterScene();
        unit.Init();
        unit.OnAnimationSignal.Add(Happened.Add);

        follow.Init(goal.transform);
        Host.RunSeconds(0.5f);
        // The goal is at (0, 6, 0) + (4, 0, 0) = (4, 6, 0) in the world and the spark starts at
        // the origin, so half of a linear flight of one second leads to (2, 3, 0).
        Assert.That(follow.transform.Position, Close.To(2, 3, 0));
        Assert.That(Happened, Is.Empty);

        Host.RunSeconds(1);
        // The spark ends up below the goal's parent, not below the goal. The second that was run
        // covers the rest of the flight and the delay of the signal.
        Assert.That((follow.transform.Position, follow.transform.Parent), Is.EqualTo((goal.transform.Position, pile.transform)));
        Assert.That(TakeHappened(), Is.EqualTo(fades ? "Faded" : ""));
    }

    [Test]
    public void A_piles_number_follows_the_mirror()
    {
        Lay("Deck: a, Hand:");
        var number = new Label();
        Pile("Deck").gameObject.Add(new SceneObject("Number") { number, new PileCountObserver { numberField = number } });
        Host.RunFrames();
        Assert.That(number.Text, Is.EqualTo("1"));

        Mirror["Hand"].AddChild(Mirror["a"]);
        // The mirror was changed by hand, so the change of the Deck has to be reported; the number
        // is then right without another frame.
        Report(Mirror["Deck"]);
        Assert.That(number.Text, Is.EqualTo("0"));
    }
}
