using marro;
using Stage.UI;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.utils.localization;

namespace Tricks.Matches;

/// <summary>On a view of the playmat, beside a label: where a win needs a humble round, tells whether the player has had one.</summary>
internal sealed class HumbleRoundNote : Observer
{
    public override void DirtyUpdate()
    {
        if (parent?.data is not { } playmat)
            return;

        gameObject.IsActive = playmat.Setup().tricksPlayers?.Any(static player => player.winCondition == TricksWinCondition.AlsoNeedOneHumbleRound) == true;
        var rounds = TricksEntities.Find().GetLocalPlayer().GetAttribute(TricksAttributes.EachRoundResults).Value;
        var isHad = rounds?.Values.Any(static round => AchievedAtLeastOneHumbleRound.IsHumble(round.tricksWon)) == true;
        Get<Label>()!.Text = L.LT(isHad ? "match.challenge.humble.had" : "match.challenge.humble.open");
    }
}
