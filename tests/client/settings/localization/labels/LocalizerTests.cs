using lib.ravirorade.src.localization;
using localization;
using ravirorade.localization;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core.input.compositeModule;
using zyv.core.platformdependent;

namespace Tests.Settings.Texts;

public sealed class LocalizerTests : StageTest
{
    [SetUp]
    public void InstallTexts() =>
        L.Localizer.SetPairs([new("go", "Go"), new("go.touch", "Tap"), new("go.mouse", "Click"), new("go.gamepad", "Press")]);

    [Test]
    public void A_label_follows_its_key_at_once_and_the_language_when_it_next_appears()
    {
        var localizer = new SceneObject("Words") { new Label(), new GlxLocalizer { locKey = "Go" } }.Copy().Get<GlxLocalizer>()!;
        Assert.That(localizer.Label.Text, Is.EqualTo("Go"));

        localizer.LocKey = "go.touch";
        L.Localizer.SetPairs([new("go.touch", "Touchez<br>ici")]);
        Assert.That(localizer.Label.Text, Is.EqualTo("Tap"));

        localizer.gameObject.IsActive = false;
        localizer.gameObject.IsActive = true;
        Assert.That(localizer.Label.Text, Is.EqualTo("Touchez\nici"));
    }

    [Test]
    public void A_substitutor_beside_it_gets_the_trimmed_key()
    {
        var words = new SceneObject("Words") { new Label(), new GlxLocalizer { locKey = " go " }, new ForMice() }.EnterScene();
        Assert.That(words.Get<Label>()!.Text, Is.EqualTo("Click"));
    }

    [Test]
    public void A_drop_down_takes_its_texts_once_and_keeps_its_choice()
    {
        var dropDown = new DropDown { Options = ["", ""], Value = 1 };
        var piece = new SceneObject("Device") { dropDown, new GlxDropdownLocalizer { dropdownKeys = ["go.touch", "go.mouse", "go"] } }.EnterScene();

        L.Localizer.SetPairs([new("go.touch", "Touchez")]);
        piece.IsActive = false;
        piece.IsActive = true;
        Assert.That(dropDown.Options, Is.EqualTo(["Tap", "Click"]));
        Assert.That(dropDown.Value, Is.EqualTo(1));
    }

    [TestCase(1u, "Tap")]
    [TestCase(2u, "Go")]
    [TestCase(3u, "Go")]
    public void The_first_entry_for_the_device_decides_also_in_a_copy(uint platform, string text)
    {
        PlatformUtil.ProjectPlatform = new Device { CurrentPlatform = platform };
        var template = new SceneObject("Hint")
        {
            new Label(),
            new GlxPlatformLocalizer { defaultLocKey = "go", platformKeys = [new(1, "go.touch"), new(1, "go.mouse"), new(2, null), new(2, "go.mouse")] },
        };
        Assert.That(template.Copy().Get<Label>()!.Text, Is.EqualTo(text));
    }

    [TestCase("Gamepad", true, "go", "go.gamepad")]
    [TestCase("MouseOrTouch", true, "go", "go.mouse")]
    [TestCase("MouseOrTouch", false, "go", "go.touch")]
    [TestCase("Gamepad", true, "stay", "stay")]
    public void A_text_speaks_of_the_device_in_use_where_it_can(string inputType, bool hasMouse, string key, string substitute)
    {
        var input = new SceneObject("Input") { new EventSystem(), new Module(inputType), new CurrentInputModuleType() }.EnterScene();
        Host.RunFrames(1);
        Mouse.IsPresent = hasMouse;
        Assert.That(input.Add<InputTypeLocalizationSubstitutor>().Substitute(key), Is.EqualTo(substitute));
    }

    private sealed class ForMice : AbstractLocalizationSubstitutor
    {
        public override string Substitute(string key) => key + ".mouse";
    }

    private sealed class Module(string type) : InputModule, IHasInputType
    {
        public string TypeIdentifier => type;

        public override void Process()
        {
        }
    }

    private sealed class Device : IPlatformUtil
    {
        public string[] Platforms => ["Uninitialized", "Tablet", "Phone", "Desktop"];
        public uint CurrentPlatform { get; set; }
        public uint DefaultPlatform => 1;
        public string CurrentPlatformAsString => Platforms[CurrentPlatform];
    }
}
