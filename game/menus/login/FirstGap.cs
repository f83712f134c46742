using marro.src.account;
using Stage;
using Stage.UI;
using Tricks.Skins;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Menus;

/// <summary>
/// Lets the typing begin at the first field that isn't filled in already. Whoever is logged in wants to be somebody else, and
/// begins at the top. It must come after the form's own behaviour.
/// </summary>
internal sealed class FirstGap : PromptBehaviour
{
    [Authored] private TextField[] fields = [];

    public static FirstGap Of(params TextField[] fields) => new() { fields = fields };

    protected override void initialize() =>
        FocusRank.MarkFirst(Array.Find(fields, static field => field.Text == "" || AccountUtils.IsLoggedIn()) ?? fields[^1]);
}
