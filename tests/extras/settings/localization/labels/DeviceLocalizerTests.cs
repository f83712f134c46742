/*
 * A GlxPlatformLocalizer picks the text of the Label beside it by the current platform, which the
 * Device class fakes. The texts have to be installed and the platform set before the template is
 * copied, as the label is read straight after.
 */
using localization;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core.platformdependent;

namespace Tests.Settings.Texts;

public sealed class DeviceLocalizerTests : StageTest
{
    [SetUp]
    public void InstallTexts() =>
        L.Localizer.SetPairs([new("go", "Go"), new("go.touch", "Tap"), new("go.mouse", "Click"), new("go.gamepad", "Press")]);

    /// <summary>
    /// Platform 1 has two entries and takes the first, "Tap". For platform 2 the first has no key,
    /// which leads to the default "Go" and not on to "Click". Platform 3 has no entry.
    /// </summary>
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

    private sealed class Device : IPlatformUtil
    {
        public string[] Platforms => ["Uninitialized", "Tablet", "Phone", "Desktop"];
        public uint CurrentPlatform { get; set; }
        public uint DefaultPlatform => 1;
        public string CurrentPlatformAsString => Platforms[CurrentPlatform];
    }
}
