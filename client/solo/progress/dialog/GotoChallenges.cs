using Stage;
using vorn.src.challenges.commands;
using zyv.core.commands;

namespace vorn.src.challenges;

/// <summary>For a control that opens the challenge dialog. A second press while that is open does nothing.</summary>
public sealed class GotoChallenges : Component
{
    private Command? showing;

    public void gotoChallenges()
    {
        if (showing is not { Completed: false })
            CommandUtil.Execute(showing = new ShowAndUpdateChallengeDialog(endOfGame: false));
    }
}
