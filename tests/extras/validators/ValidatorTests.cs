/*
 * Checks validators, which answer yes or no about the scene, and resolvers, which gather the
 * answers on their own object and switch other things by them. The resolver tests put Answer
 * components on a judge object, so the test sets each answer itself. The validator tests change
 * the scene, let frames pass and read Valid. Changes made by the test are usually followed by a
 * frame or two, because answers and switches are brought up to date as frames run.
 */
using lib.validators.validationResolvers;
using Stage;
using Stage.Events;
using Stage.UI;
using validators;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.util;

namespace Tests.validators;

public class ValidatorTests : ClientTest
{
    /// <summary>
    /// With no answers at all, All holds and Any does not. A type that is neither of the two counts
    /// as no, even when the answer is yes.
    /// </summary>
    [TestCase(ResolveType.All, "", true)]
    [TestCase(ResolveType.Any, "", false)]
    [TestCase(ResolveType.All, "yes no", false)]
    [TestCase(ResolveType.Any, "yes no", true)]
    [TestCase((ResolveType)7, "yes", false)]
    public void Everything_is_switched_by_the_outcome(ResolveType type, string answers, bool isOn)
    {
        var (first, second, component, button, events) = (New("First"), New("Second"), new Answer(), new Button(), new EventsOnValidationResolver { resolveOn = type });
        New("Button").Add(button);
        // This Answer is only something to switch. It sits outside the judge, so its own Valid is
        // not counted.
        first.Add(component);
        // Both begin as the opposite of what is expected, so a resolver that did nothing would be
        // caught.
        component.enabled = button.Interactable = !isOn;
        events.onModuleActiveStateChange.Add(valid => Happened.Add($"{valid}"));
        events.onModuleActiveStateChangeInvert.Add(valid => Happened.Add($"not {valid}"));
        var judge = New("Judge");
        foreach (var answer in answers.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            judge.Add(new Answer { Valid = answer == "yes" });
        // Single target and list are served together, and the null entry in the list must be
        // passed over.
        judge.Add(new ActiveValidationResolver { resolveOn = type, validatable = first, validatables = [null, second] });
        judge.Add(new EnableValidationResolver { resolveOn = type, enableBehaviours = [component, null] });
        judge.Add(new SelectableValidationResolver { resolveOn = type, validatable = button });
        judge.Add(events);

        Host.RunFrames(3);

        Assert.That(new[] { first.IsActive, second.IsActive, component.enabled, button.Interactable, events.Valid }, Is.All.EqualTo(isOn));
        // Three frames have run, yet each event came once: they tell of the outcome, not of every
        // frame.
        Assert.That(TakeHappened(), Is.EqualTo($"{isOn}, not {!isOn}"));
    }

    [Test]
    public void What_others_switch_stays_until_the_outcome_changes()
    {
        var (shown, answer) = (New("Shown"), new Answer { Valid = true });
        var judge = New("Judge");
        judge.Add(answer);
        judge.Add(new ActiveValidationResolver { validatable = shown });
        bool After(bool valid)
        {
            answer.Valid = valid;
            Host.RunFrames();
            return shown.IsActive;
        }

        Assert.That(After(true));
        // Somebody else switches the object off. The resolver leaves it so while the answer stays
        // yes, and shows it again only after a no and a new yes.
        shown.IsActive = false;
        Assert.That(After(true), Is.False);
        Assert.That((After(false), After(true)), Is.EqualTo((false, true)));
    }

    [Test]
    public void A_place_among_siblings_is_followed_and_past_the_end_means_the_last()
    {
        var parent = new SceneObject("Parent") { new VersionedParentTransform() }.EnterScene();
        ChildIndexValidator Child(uint wanted)
        {
            var validator = new ChildIndexValidator { validIndex = wanted };
            parent.Add(new SceneObject("Child") { validator });
            return validator;
        }
        // The places are 0, 1 and 2. The first child is where it wants to be, the second is not,
        // and the third wants 9, which is past the end and so means the last.
        ChildIndexValidator[] children = [Child(0), Child(0), Child(9)];
        string States()
        {
            Host.RunFrames(2);
            return string.Join(" ", children.Select(child => child.Valid));
        }

        Assert.That(States(), Is.EqualTo("True False True"));
        // The third child now stands at 0 and pushes the others to 1 and 2, so none is in its
        // wanted place.
        children[2].transform.MoveFirst();
        Assert.That(States(), Is.EqualTo("False False False"));
        children[0].gameObject.Destroy();
        children[2].transform.MoveLast();
        // The destroyed first child is left out of account. The second has moved up to 0 and the
        // third is last again.
        Assert.That(States(), Does.EndWith("True True"));
    }

    [Test]
    public void The_way_to_play_and_the_selected_object_are_followed()
    {
        var (events, input, selected) = (new EventSystem(), new InputModuleValidator(), new SelectedObjectValidator());
        new SceneObject("Events", Finder.TAG) { events, new CurrentInputModuleType(), new PlainInputModule() }.EnterScene();
        Host.RunFrames();
        // The type is read from the running scene, so the validator begins by wanting the very
        // module that is in use.
        input.inputModuleType = events.Get<CurrentInputModuleType>()!.CurrentType;
        var thing = New("Thing");
        thing.Add(input);
        thing.Add(selected);

        Host.RunFrames();
        Assert.That((input.Valid, selected.Valid), Is.EqualTo((true, false)));

        events.Select(thing);
        // With its only module disabled the event system no longer has the wanted type, while the
        // selection made just before must still be seen.
        events.Get<PlainInputModule>()!.enabled = false;
        Host.RunFrames(2);
        Assert.That((input.Valid, selected.Valid), Is.EqualTo((false, true)));
    }

    [TestCase(RuntimePlatform.Linux, "Desktop")]
    [TestCase(RuntimePlatform.Android, "Mobile")]
    [TestCase(RuntimePlatform.Switch, "NintendoSwitch")]
    public void Each_platform_has_its_flag(RuntimePlatform platform, string flag)
    {
        ZYVApplication.PretendedPlatform = platform;
        PlatformValidator[] validators =
        [
            new(), new() { Desktop = true }, new() { Mobile = true }, new() { NintendoSwitch = true }, new() { Playstation = true, XBOX = true },
        ];
        // The platform has been set by now, before any validator enters the scene.
        foreach (var validator in validators)
            New("Thing").Add(validator);

        // The names stand in the order of the validators, so just one may be valid. The first has
        // no flag set and stays invalid in all cases.
        Assert.That(validators.Select(validator => validator.Valid), Is.EqualTo(new[] { "Editor", "Desktop", "Mobile", "NintendoSwitch", "XBOX" }.Select(name => name == flag)));
    }

    [Test]
    public void An_object_counts_as_seen_while_its_box_reaches_into_the_view()
    {
        new SceneObject("Camera", tag: Camera.MainTag) { new Transform { LocalPosition = new Vector3(0, 0, -10) }, new Camera() }.EnterScene();
        var (seen, blind, other) = (new OnScreenValidator(), new OnScreenValidator(), new WhileActiveValidator { activeObject = New("Other") });
        var thing = new SceneObject("Thing") { new BoxCollider(), seen, other }.EnterScene();
        // This validator has no collider beside it, so it must answer no and log the lack just
        // once.
        New("Blind").Add(blind);

        Host.RunFrames();
        Assert.That((seen.Valid, blind.Valid, other.Valid), Is.EqualTo((true, false, true)));
        Assert.That(Logged.Single(), Does.Contain("No Collider set"));

        // Far to the side of the camera, which looks on from ten units away, the box is out of
        // view.
        thing.transform.Position = new Vector3(100, 0, 0);
        // A destroyed object has to count as inactive instead of causing an error.
        other.activeObject!.Destroy();
        Host.RunFrames(2);
        Assert.That((seen.Valid, other.Valid), Is.EqualTo((false, false)));
    }

    /// <summary>
    /// The object enters the scene empty, so components added later join a scene that is already
    /// live.
    /// </summary>
    private static SceneObject New(string name) => new SceneObject(name).EnterScene();

    private sealed class Answer : Component, IValidator
    {
        public bool Valid { get; set; }
    }
}
