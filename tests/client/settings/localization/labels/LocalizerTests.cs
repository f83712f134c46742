/*
 * Checks the components that put localized texts into labels and drop-downs. Each test builds a
 * scene object with the control and its localizer side by side, then changes the key, the texts or
 * the active state and reads the control. Labels look their text up again when they reappear,
 * while drop-downs keep what they got the first time.
 */
using lib.ravirorade.src.localization;
using localization;
using ravirorade.localization;
using Stage;
using Stage.UI;
using Vesk.utils.localization;

namespace Tests.Settings.Texts;

public sealed class LocalizerTests : StageTest
{
    [SetUp]
    public void InstallTexts() =>
        L.Localizer.SetPairs([new("go", "Go"), new("go.touch", "Tap"), new("go.mouse", "Click")]);

    [Test]
    public void A_label_follows_its_key_at_once_and_the_language_when_it_next_appears()
    {
        var localizer = new SceneObject("Words") { new Label(), new GlxLocalizer { locKey = "Go" } }.Copy().Get<GlxLocalizer>()!;
        Assert.That(localizer.Label.Text, Is.EqualTo("Go"));

        localizer.LocKey = "go.touch";
        // New texts do not reach a label that is already showing, so it still reads "Tap" from the
        // key set just before.
        L.Localizer.SetPairs([new("go.touch", "Touchez<br>ici")]);
        Assert.That(localizer.Label.Text, Is.EqualTo("Tap"));

        // Switching the object off and on makes the label look its key up again; the break tag
        // arrives as a line feed.
        localizer.gameObject.IsActive = false;
        localizer.gameObject.IsActive = true;
        Assert.That(localizer.Label.Text, Is.EqualTo("Touchez\nici"));
    }

    [Test]
    public void A_substitutor_beside_it_gets_the_trimmed_key()
    {
        // The substitutor appends to what it is given: "go" becomes "go.mouse" and finds "Click",
        // while an untrimmed key would give " go .mouse" and find nothing.
        var words = new SceneObject("Words") { new Label(), new GlxLocalizer { locKey = " go " }, new ForMice() }.EnterScene();
        Assert.That(words.Get<Label>()!.Text, Is.EqualTo("Click"));
    }

    [Test]
    public void A_drop_down_takes_its_texts_once_and_keeps_its_choice()
    {
        // Two options face three keys, so the third key is left over and must not add an option.
        var dropDown = new DropDown { Options = ["", ""], Value = 1 };
        var piece = new SceneObject("Device") { dropDown, new GlxDropdownLocalizer { dropdownKeys = ["go.touch", "go.mouse", "go"] } }.EnterScene();

        L.Localizer.SetPairs([new("go.touch", "Touchez")]);
        // The same off and on that refreshes a label leaves the options at "Tap", and the choice
        // stays at index 1.
        piece.IsActive = false;
        piece.IsActive = true;
        Assert.That(dropDown.Options, Is.EqualTo(["Tap", "Click"]));
        Assert.That(dropDown.Value, Is.EqualTo(1));
    }

    private sealed class ForMice : AbstractLocalizationSubstitutor
    {
        public override string Substitute(string key) => key + ".mouse";
    }
}
