using System.Collections;
using marro;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.match.tutorial;

/// <summary>A call to action about the entity of its view. It is registered while it is enabled, and anew when the view gets another entity.</summary>
public abstract class ObserverCallToAction : Observer, ITutorialCallToAction, IOnActivated, IOnDeactivated
{
    private string? registeredIdentifier;
    private TutorialEffects? tutorialEffects;
    private (EntityID? Entity, string? Identifier) lastNamed;

    public abstract string Identifier { get; }

    protected EntityID? observedID => parent?.EntityId();

    public abstract IEnumerator RunAction();

    public abstract Command? GetPersistentTutorialEffect();

    public bool IsRegistered() => tutorialEffects?.IsCallToActionRegistered(this) ?? false;

    public override void DirtyUpdate()
    {
        if (IsActiveAndEnabled)
            UpdateRegistration();
    }

    void IOnActivated.OnActivated() => UpdateRegistration();

    void IOnDeactivated.OnDeactivated() => Unregister();

    /// <summary>The identifier for the observed entity. It is kept, since every change of a card asks for it.</summary>
    /// <param name="format">Always the same.</param>
    protected string identifierFrom(string format)
    {
        if (lastNamed.Identifier is null || lastNamed.Entity != observedID)
            lastNamed = (observedID, string.Format(format, observedID));
        return lastNamed.Identifier;
    }

    private void UpdateRegistration()
    {
        if (registeredIdentifier == Identifier)
            return;
        Unregister();
        tutorialEffects ??= Finder.FindOrThrow<TutorialEffects>();
        tutorialEffects.RegisterCallToAction(this);
        registeredIdentifier = Identifier;
    }

    private void Unregister()
    {
        if (registeredIdentifier is not null)
            tutorialEffects!.UnregisterCallToAction(this, registeredIdentifier);
        registeredIdentifier = null;
    }
}
