/*
 * Flips toggles by click, key and code, alone and in a group, and compares the changes told, in
 * order, through the handler that AddToggle attaches.
 */
using Stage.Drawing;
using Stage.Input;
using Stage.UI;

namespace Tests;

public class ToggleTests : InterfaceTest
{
    [Test]
    public void Pointer_key_and_code_flip_it_alike()
    {
        var toggle = AddToggle("Music", 0, null);
        Host.Click(toggle);
        Host.Press(Key.Space);
        // The click selected the toggle, so Space turned it off again; setting false now changes
        // nothing and is not told.
        toggle.IsOn = false;
        toggle.IsOn = true;
        Assert.That((TakeHappened(), toggle.State.IsOn), Is.EqualTo(("Music True, Music False, Music True", true)));
    }

    [TestCase(false, "Easy True, Easy False, Hard True")]
    [TestCase(true, "Easy True, Easy False, Hard True, Hard False")]
    public void In_a_group_the_old_one_goes_off_first_and_the_last_only_if_allowed(bool allowsNone, string expected)
    {
        var group = Screen.Add(new ToggleGroup { AllowsNone = allowsNone });
        var (easy, hard) = (AddToggle("Easy", 0, group), AddToggle("Hard", 100, group));

        Host.Click(easy);
        Host.Click(hard);
        // Choosing Hard has turned Easy off before Hard went on. This second click turns Hard off
        // if the group allows none, and is otherwise without effect.
        Host.Click(hard);

        Assert.That((TakeHappened(), group.Chosen), Is.EqualTo((expected, allowsNone ? null : hard)));
    }

    private Toggle AddToggle(string name, float x, ToggleGroup? group)
    {
        var toggle = Add(name, Place.TopLeft(x, 0, 80, 40), new Toggle { Group = group });
        toggle.onChanged.Add(isOn => Happened.Add($"{name} {isOn}"));
        return toggle;
    }
}
