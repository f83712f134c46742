using lib.ravirorade.src.localization;
using localization;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core.input.compositeModule;
using zyv.core.platformdependent;

namespace Tests.Settings.Texts;

public sealed class DeviceLocalizerTests : StageTest
{
    [SetUp]
    public void InstallTexts() =>
        L.Localizer.SetPairs([new("go", "Go"), new("go.touch", "Tap"), new("go.mouse", "Click"), new("go.gamepad", "Press")]);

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
