using System.Collections;
using ravirorade.wyl;
using Stage;
using Vesk.tutorialScripts;
using zyv.core.commands;

namespace ravirorade.match.tutorial;

/// <summary>Lets the player read the large view of its card for as long as that is open.</summary>
public sealed class StopEntityWylCallToAction : ObserverCallToAction
{
    [Authored]
    public BaseWyl? entityWyl;

    public override string Identifier => identifierFrom(TutorialConstants.StopEntityWyl);

    public override IEnumerator RunAction()
    {
        while (entityWyl.OrNone() is { WylActive: true })
            yield return null;
    }

    public override Command? GetPersistentTutorialEffect() => null;
}
