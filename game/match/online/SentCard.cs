using System.Collections;
using ravirorade.match.hints;
using Stage;
using tricks.match;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match.selection;
using static ravirorade.utils.ZOVConstants;

namespace Tricks.Matches;

/// <summary>
/// Marks the card that the player has just chosen until the server's answer moves it. Over a slow connection it would else lie in
/// the hand as if nobody had pressed it. Where the rules run on this device, it flies at once.
/// </summary>
internal sealed class SentCard : Component, IOnStarted
{
    /// <summary>In seconds. Over a good connection the card flies before anybody could miss a sign.</summary>
    private const float UsualDelay = 0.25f;

    public void OnStarted() => Selection.Get().SelectionEnded += Watch;

    private void Watch(ISelectionRoot offer)
    {
        if (MatchOptions.TryFind() is { IsOfflineMatch: false } && offer.Current is IEntityListSelection { PreviousSelections: [var card] })
            StartRoutine(MarkUntilMoved(card));
    }

    private static IEnumerator MarkUntilMoved(EntityID id)
    {
        var card = TricksEntities.Find()[id];
        var pile = card.Parent;
        yield return Wait.RealSeconds(UsualDelay);

        var hints = Finder.FindOrThrow<ZOVHintManager>();
        if (IsWaiting())
            hints.SetHint(id, ZOVHintFlavors.Discard, true);
        while (IsWaiting())
            yield return null;
        hints.SetHint(id, ZOVHintFlavors.Discard, false);

        bool IsWaiting() => card.Parent == pile && Selection.Get().CurrentOffer is null;
    }
}
