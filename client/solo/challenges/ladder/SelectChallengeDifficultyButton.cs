using ravirorade.challenges;
using ravirorade.data;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core.data;

namespace ravirorade.menus.behaviours;

/// <summary>Beside a challenge's control. A click or the focus chooses the challenge; Enter or the gamepad's button plays it.</summary>
public sealed class SelectChallengeDifficultyButton : Subscriber<ChallengeDifficultyData>, IOnClick, IOnSelected, IOnSubmit
{
    [Authored] public ChallengeBranchRenderer? challengeBranchRenderer;

    public void OnClick(PointerEventData pointer)
    {
        if (pointer.Button == PointerButton.Left)
            TryChoose();
    }

    public void OnSelected(EventData cause) => TryChoose();

    public void OnSubmit(EventData submit)
    {
        if (TryChoose())
            GetAbove<ChallengesSelectPromptBehaviour>()!.Event_Play();
    }

    /// <summary>Events also reach the object of a control that is locked.</summary>
    private bool TryChoose()
    {
        if (challengeBranchRenderer is null || Model is null || Get<Selectable>() is { IsUsable: false })
            return false;
        challengeBranchRenderer.SelectChallenge(Model.Difficulty);
        return true;
    }
}
