using marro.src.account;
using Stage;
using Stage.UI;
using Tricks.Skins;
using vorn.src.preferences;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Menus;

/// <summary>Lets the typing begin at the first field that isn't filled in already. It must come after the form's own behaviour.</summary>
internal sealed class FirstGap : PromptBehaviour
{
    [Authored] private TextField[] fields = [];

    public static FirstGap Of(params TextField[] fields) => new() { fields = fields };

    protected override void initialize() => FocusRank.MarkFirst(Array.Find(fields, IsGap) ?? fields[^1]);

    /// <summary>Whoever is logged in and comes to such a form wants to be somebody else.</summary>
    private static bool IsGap(TextField field) => field.Text == "" || (AccountUtils.IsLoggedIn() && field.Text == Prefs.RememberedUser);
}
