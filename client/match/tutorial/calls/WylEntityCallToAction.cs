using System.Collections;
using ravirorade.wyl;
using Vesk.tutorialScripts;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.match.tutorial;

/// <summary>Waits until the player opens the large view of its card. Who is reading that already needn't open it anew.</summary>
public sealed class WylEntityCallToAction : ObserverCallToAction
{
    private bool wylComplete = true;

    public override string Identifier => identifierFrom(TutorialConstants.WylEntity);

    /// <summary>False only while it waits.</summary>
    public bool WylAvailable => wylComplete;

    public override IEnumerator RunAction()
    {
        var previews = Finder.FindOrThrow<WylManager>();
        wylComplete = observedID is { } card && previews.IsShown(card);
        previews.OnWylBegin += OnWylBegin;
        while (!wylComplete)
            yield return null;
        previews.OnWylBegin -= OnWylBegin;
    }

    public override Command? GetPersistentTutorialEffect() => null;

    private void OnWylBegin(string entityId) => wylComplete |= new EntityID(entityId) == observedID;
}
