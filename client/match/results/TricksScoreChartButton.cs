using Stage;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace tricks.match;

/// <summary>Opens the score chart, one at a time. The match goes on behind it.</summary>
public sealed class TricksScoreChartButton : Component
{
    public const string Flavor = "ScoreChartPrompt";

    private DisplayGenericPrompt? showing;

    public void Event_ShowPrompt()
    {
        if (showing is { Completed: false })
            return;
        showing = new DisplayGenericPrompt(ModalScopes.Find().Settings, new FlavoredDismissablePrompt(new DataComposition(), Flavor));
        CommandUtil.Execute(showing);
    }

    /// <summary>For whatever is about to cover it.</summary>
    public void ClosePrompt()
    {
        if (showing?.Prompt is IDismissablePrompt { Resolved: false } chart)
            chart.Dismiss();
    }
}
