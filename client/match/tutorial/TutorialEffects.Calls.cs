using System.Collections;
using marro;
using Stage;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;

namespace ravirorade.match.tutorial;

// The steps that wait for the player to do something, and who knows when that is done.
public sealed partial class TutorialEffects
{
    private readonly Dictionary<string, ITutorialCallToAction> registeredCallsToAction = [];
    private readonly List<string> activelyRunningCallsToAction = [];

    /// <summary>The command ends when the player has done it.</summary>
    /// <param name="fxName">The identifier of the call.</param>
    public Command CallToAction(int tutorialID, string fxName) => RunCallToAction(tutorialID, fxName).AsCommand();

    /// <summary>It takes the place of another one with its identifier.</summary>
    public void RegisterCallToAction(ITutorialCallToAction callToAction) => registeredCallsToAction[callToAction.Identifier] = callToAction;

    /// <summary>One that has taken its place stays: a card's new view may come before the old one goes.</summary>
    /// <param name="overrideIdentifier">For a call whose identifier has changed since it was registered.</param>
    public void UnregisterCallToAction(ITutorialCallToAction callToAction, string? overrideIdentifier = null)
    {
        var identifier = string.IsNullOrEmpty(overrideIdentifier) ? callToAction.Identifier : overrideIdentifier;
        if (registeredCallsToAction.GetValueOrDefault(identifier) == callToAction)
            registeredCallsToAction.Remove(identifier);
    }

    public bool IsCallToActionRegistered(ITutorialCallToAction callToAction) => registeredCallsToAction.ContainsKey(callToAction.Identifier);

    /// <param name="identifier">A part of it is enough, such as the kind without the entity.</param>
    public bool IsCallToActionRunning(string identifier) => activelyRunningCallsToAction.Exists(running => running.Contains(identifier));

    private IEnumerator RunCallToAction(int tutorialID, string identifier)
    {
        Version++;
        if (!registeredCallsToAction.TryGetValue(identifier, out var call))
        {
            Log.Error($"Attempted to trigger call to action {identifier} but couldn't because none is registered");
            yield break;
        }

        activelyRunningCallsToAction.Add(identifier);
        try
        {
            yield return call.RunAction();
        }
        finally
        {
            activelyRunningCallsToAction.Remove(identifier);
        }

        switch (call.GetPersistentTutorialEffect())
        {
            case DisplayGenericPrompt dialog:
                Keep(tutorialID, dialog);
                break;
            case IPersistentEffectCommand effect:
                Keep(tutorialID, effect);
                break;
        }
    }
}
