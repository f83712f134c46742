using marro;
using Stage;
using Stage.UI;
using Vesk.utils.localization;

namespace vorn.src.menus;

/// <summary>The row by which a reader comes to a section. Its animator has the flag "Selected".</summary>
public sealed class TOCSectionRow : ObelView
{
    [Authored] internal Label label = null!;
    [Authored] internal Button button = null!;
    [Authored] internal Toggle? highlightToggle;

    private TOCSection data = null!;

    public void SetCurrentSection() => data.MakeCurrentSection();

    internal void Init(TOCSection section, bool isCurrent)
    {
        data = section;
        label.Text = L.LT(section.label);
        highlightToggle?.IsOn = isCurrent;
        SetBool(TableOfContentsView.Selected, isCurrent);
    }
}
