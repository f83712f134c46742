/*
 * Checks the parts of the interface that change with the kind of input the player uses.
 * TakeGamepad and NudgeMouse switch between the two kinds, and the tests read what the components
 * have done to objects, controls, labels and pictures. The services of the set-up must be in place
 * before a component under test is added.
 */
using lib.src.input.context;
using localization;
using marro;
using ravirorade.ui;
using Stage;
using Stage.Drawing;
using Stage.UI;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.input.compositeModule.inputDetection;
using zyv.core.input.ui;
using zyv.core.loader;

namespace Tests.ui.input;

public class InputCueTests : ModuleTest
{
    [SetUp]
    public void AddServices() => Managers.Add(new SceneObject("Services", Finder.TAG) { Loader.OverResources(), new UpdateManager(), new InputModuleTypeNotifier() });

    [Test]
    public void Objects_controls_and_pictures_are_on_for_their_input_type_only()
    {
        var (hint, button, image, own) = (Screen.Add(new SceneObject("Hint")), new Button(), new Image(), new InputModuleButton());
        // The null in front of the hint must be skipped without losing the hint behind it. The
        // button named own has no helper beside it and follows the input type by itself.
        Screen.Add(new SceneObject("Followers")
        {
            new RectangleTransform(), button, image,
            new ActivateOnInputModuleType { inputModuleType = Steering, objectsToActivate = [null, hint] },
            new SetInteractableOnInputModuleType { inputModuleType = Steering },
            new ImageEnabledOnInputModuleType { inputModuleType = Steering },
            new SceneObject("Own") { own },
        });
        // A function and not a stored array, so that each call reads the present state.
        bool[] States() => [hint.IsActive, button.Interactable, image.enabled, own.Interactable];

        Host.RunFrames();
        Assert.That(States(), Is.All.False);
        TakeGamepad();
        Assert.That(States(), Is.All.True);
        NudgeMouse();
        Assert.That(States(), Is.All.False);
    }

    [Test]
    public void The_event_comes_at_the_start_and_once_for_each_change([Values] bool isNotified)
    {
        var raised = isNotified
            ? Screen.Add(new NotifiedEventsForInputModuleActivation()).onModuleActiveStateChange
            : Screen.Add(new EventsForInputModuleActivation { inputModuleType = Steering }).onModuleActiveStateChange;
        // Added before the first frame, in time for the event that tells the state at the start.
        // The second TakeGamepad changes nothing and must raise nothing.
        raised.Add(isOn => Happened.Add($"{isOn}"));

        Host.RunFrames(3);
        TakeGamepad();
        TakeGamepad();
        NudgeMouse();

        Assert.That(TakeHappened(), Is.EqualTo("False, True, False"));
    }

    [Test]
    public void A_label_speaks_of_what_the_player_holds()
    {
        var words = new GlxLocalizer();
        Screen.Add(new SceneObject("Hint") { new Label(), words, new NotifiedInputTypeLocSwapper { mouseOrTouchLoc = "hint.click", gamepadLoc = "hint.press" } });
        Host.RunFrames();
        // The key is compared and not the shown text, so no translation has to exist.
        Assert.That(words.LocKey, Is.EqualTo("hint.click"));
        TakeGamepad();
        Assert.That(words.LocKey, Is.EqualTo("hint.press"));
    }

    /// <summary>
    /// The two components look in different places: one adds "_switch" to the name on that
    /// platform, the other goes through a "switch/" folder.
    /// </summary>
    [TestCase(false, RuntimePlatform.Linux, "gamepadIcon_B")]
    [TestCase(false, RuntimePlatform.Switch, "gamepadIcon_B_switch")]
    [TestCase(true, RuntimePlatform.Linux, "InputDeviceIcons/gamepadIcon_B")]
    [TestCase(true, RuntimePlatform.Switch, "InputDeviceIcons/switch/gamepadIcon_B")]
    public void A_cue_shows_a_gamepad_the_first_icon_that_exists(bool isNotified, RuntimePlatform platform, string name)
    {
        ZYVApplication.PretendedPlatform = platform;
        // Only this one sprite is registered. The detector names "Circle" first, which has no
        // picture, so the cue must go on to "B".
        Assets.Register(name, static () => new Sprite(PictureLoader.Shared.FromPixels("Icon", 2, 1, [default, default])));
        var image = Add("Cue", 100, 100, new Image());
        image.gameObject.Add(isNotified ? (Component)new InputImageCue() : new ImageInputCue());

        TakeGamepad();
        // The image starts at 100 by 100 and has to take the sprite's own size of 2 by 1.
        Assert.That((image.enabled, image.Sprite, image.Rectangle.Size), Is.EqualTo((true, Assets.Require<Sprite>(name), new Vector2(2, 1))));
        NudgeMouse();
        Assert.That(image.enabled, Is.False);
    }

    protected override TamsaInputDetector MakeDetector() => new DetectorWithNames();

    private sealed class DetectorWithNames : TamsaInputDetector
    {
        /// <summary>
        /// Gives two names for the device whatever the id, and null for keys and mouse.
        /// </summary>
        public override (List<string>? Keys, List<string>? Mouse, List<string>? Device) GetBindingStringFromId(string id) => (null, null, ["Circle", "B"]);
    }
}
