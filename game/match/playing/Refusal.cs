using ravirorade.match.input;
using Stage;
using Stage.Animation;
using Stage.Events;
using Tricks.Motion;
using zyv.core;

namespace Tricks.Matches;

/// <summary>A card of the hand that may not be played shakes its head, and the prompt that says why calls for attention.</summary>
internal sealed class Refusal : ClickFXAnimator
{
    /// <summary>Gives the object the animator that it needs.</summary>
    public static Refusal On(SceneObject card) =>
        new() { animator = card.Add(new Animator { Controller = Motions.Shake }), tickleClickParam = Motions.Nudge };

    /// <summary>A card that was chosen answers by flying, and one on the table is touched to be read.</summary>
    public override void HandleClickEvent(EventData eventData, bool wasSelection)
    {
        if (wasSelection || Get<CardControl>() is not { IsInHand: true, Interactable: true })
            return;
        base.HandleClickEvent(eventData, wasSelection);
        Finder.FindOrThrow<TablePrompt>().Pulse();
    }
}
