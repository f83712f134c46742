using Stage.UI;

namespace Tricks.Skins;

/// <summary>A button within another control, for pointers only: that control keeps the selection and the keys.</summary>
internal sealed class InnerButton : Button
{
    public InnerButton() => Navigation = new Navigation(NavigationMode.None);

    protected override bool SelectsItself => false;
}
