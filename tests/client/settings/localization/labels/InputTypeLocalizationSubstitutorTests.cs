/*
 * Checks that a text key is replaced by a variant for the input device in use, such as "go.mouse"
 * for "go". The set-up puts an event system, a fake input module and the tracker of the current
 * module type into one scene object. Tests then set the module's type or press buttons and look at
 * the key or label that results.
 */
using lib.ravirorade.src.localization;
using localization;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core.input.compositeModule;

namespace Tests.Settings.Texts;

public sealed class InputTypeLocalizationSubstitutorTests : StageTest
{
    private Module module = null!;

    /// <summary>
    /// "jump" has no text of its own, only variants, so a label showing "Space" or "South" proves
    /// that a substitute was used.
    /// </summary>
    [SetUp]
    public void InstallTexts()
    {
        L.Localizer.SetPairs([new("go", "Go"), new("go.touch", "Tap"), new("go.mouse", "Click"), new("go.gamepad", "Press"), new("jump.keys", "Space"), new("jump.gamepad", "South")]);
        new SceneObject("Input") { new EventSystem(), (module = new Module()), new CurrentInputModuleType() }.EnterScene();
    }

    /// <summary>
    /// MouseOrTouch alone does not decide; the presence of a mouse does. "stay" has no variant for
    /// a gamepad, so the key comes back unchanged.
    /// </summary>
    [TestCase("Gamepad", true, "go", "go.gamepad")]
    [TestCase("MouseOrTouch", true, "go", "go.mouse")]
    [TestCase("MouseOrTouch", false, "go", "go.touch")]
    [TestCase("Gamepad", true, "stay", "stay")]
    public void A_text_speaks_of_the_device_in_use_where_it_can(string inputType, bool hasMouse, string key, string substitute)
    {
        module.TypeIdentifier = inputType;
        // The new module type is taken up as the frame runs, so this must come before the
        // substitutor is asked.
        Host.RunFrames(1);
        Mouse.IsPresent = hasMouse;
        Assert.That(new SceneObject().Add<InputTypeLocalizationSubstitutor>().Substitute(key), Is.EqualTo(substitute));
    }

    [Test]
    public void Keys_that_steer_are_no_gamepad_and_the_words_follow_the_hand()
    {
        // The module says gamepad, but no gamepad button has been pressed yet, so the words for
        // keys are expected first.
        module.TypeIdentifier = InputTypes.Gamepad;
        Host.RunFrames(1);
        var words = new SceneObject("Words") { new Label(), new GlxLocalizer { locKey = "jump" }, new InputTypeLocalizationSubstitutor() }.EnterScene();
        Assert.That(words.Get<Label>()!.Text, Is.EqualTo("Space"));

        // The label is already on stage and its key is not touched; the press alone must change
        // its words, and the Enter key must change them back.
        Host.Press(GamepadButton.South);
        Assert.That(words.Get<Label>()!.Text, Is.EqualTo("South"));
        Host.Press(Key.Enter);
        Assert.That(words.Get<Label>()!.Text, Is.EqualTo("Space"));
    }

    private sealed class Module : InputModule, IHasInputType
    {
        public string TypeIdentifier { get; set; } = "";

        public override void Process()
        {
        }
    }
}
