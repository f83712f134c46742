/*
 * Writes the localized rules text of the selected challenge to a label, which keeps its former
 * text when the selection is empty or of another type.
 */
using Stage;
using Stage.UI;
using tricks.vesk;
using Vesk;
using Vesk.utils.localization;
using zyv.core.data;

namespace tricks.menus.challenges;

/// <summary>Says how the chosen challenge is won.</summary>
public sealed class TricksRulesDescriptionRenderer : VersionedSubscriber<SelectedData<MatchInitData>>
{
    [Authored] public Label rulesDescription = null!;

    protected override void dirtyUpdate()
    {
        if (Model.Selected is TricksMatchInitData challenge)
            rulesDescription.Text = L.LT(challenge.rulesDescription);
    }
}
