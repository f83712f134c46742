using Vesk.attributes;
using Vesk.entities;

namespace Vesk.actions;

/// <summary>
/// Hands the device on. The next player sees the game afresh, so that nothing of the last one's cards remains on the
/// screen.
/// </summary>
public sealed class PassToPlayerAction(PlayerEntity player, Match match, List<PlayerEntity> players) : InstantAction(match)
{
    /// <summary>Also if the player has the device already, as when the other may be looking on.</summary>
    public bool EvenToHolder { get; init; }

    protected override void Do()
    {
        var playmat = Match.Playmat;
        if (!EvenToHolder && playmat.GetAttributeValue(JYAttributes.PassedToPlayerID, null) == player.AccountID)
            return;

        var handOver = Match.IsPassAndPlay && (!player.IsAI || player == Match.CurrentPlayer()) ? BeginHandOver(playmat) : null;
        playmat.SetWithNews(JYAttributes.PassedToPlayerID, player.AccountID);
        if (handOver is not null)
            RunNow(handOver.Stop());
    }

    private SequenceHelper BeginHandOver(Entity playmat)
    {
        var sequence = new SequenceHelper("PassToPlayer", Match);
        RunNow(sequence.Start());
        RunNow(new PassToPlayer
        {
            AccountID = player.AccountID,
            Username = player.GetAttributeValue(JYAttributes.Name, null)?.DisplayText,
        }.Send(Match));

        if (!player.IsAI)
            RunNow(new SerializeGameState(playmat, players.Select(each => each.AccountID), Match));
        return sequence;
    }
}
