using System.Collections;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using vorn.src.menus;
using zyv.core.commands;

namespace vorn.src.match;

/// <summary>The terms of use: to be read, or to be accepted by somebody who has just signed in.</summary>
public class EulaRenderer : DialogRenderer, IOnCreated
{
    /// <summary>Its scene says when it can be used.</summary>
    [Authored] internal Button? proceedWithRequirementsButton;

    [Authored] internal Toggle? acceptTerms;
    [Authored] internal Toggle? requestUpdates;

    private bool firstShow = true;
    private bool awaitsDecision;

    /// <summary>Of the latest showing; terms that were left count as refused.</summary>
    public bool TermsAccepted { get; private set; }

    public bool UpdatesRequested { get; private set; } = true;

    public void OnCreated() => ShowLoginRequirements(false);

    public override IEnumerator Show()
    {
        yield return base.Show();
        (TermsAccepted, UpdatesRequested) = (false, true);
        if (firstShow)
            GetBelow<ScrollView>()?.VerticalPosition = 1;
        firstShow = false;
    }

    /// <summary>Ends when the player has decided.</summary>
    /// <param name="forceTop">Takes the place of the current screen, and doesn't lie over it.</param>
    public IEnumerator ShowWithLoginRequirements(bool forceTop)
    {
        ShowLoginRequirements(true);
        if (forceTop && Top is { } current && current != this)
            current.Goto(this);
        else
            CommandUtil.Execute(Show());
        yield return WaitUntilSeen();
        ShowLoginRequirements(false);
    }

    public void ShowLoginRequirements(bool show)
    {
        awaitsDecision = show;
        EulaPromptBehaviour.ShowLoginRequirements(show, proceedWithRequirementsButton, acceptTerms, requestUpdates);
    }

    public void Event_AcceptTerms()
    {
        if (proceedWithRequirementsButton is not { Interactable: true })
            return;
        (TermsAccepted, UpdatesRequested) = (acceptTerms is { IsOn: true }, requestUpdates is { IsOn: true });
        Hide();
    }

    /// <summary>Whoever has asked for the decision also knows what follows.</summary>
    protected override void reactToBackKey()
    {
        if (awaitsDecision)
            Hide();
        else
            base.reactToBackKey();
    }
}
