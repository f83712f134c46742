using Vesk.attributes;
using Vesk.entities;
using Vesk.utils.ids;

namespace Vesk.actions;

/// <summary>
/// Hands the device on. The next player sees the game afresh, so that nothing of the last one's cards remains on the
/// screen.
/// </summary>
public sealed class PassToPlayerAction(PlayerEntity player, Match match, List<PlayerEntity> players) : Action(match)
{
    public override IEnumerable<Action> execute()
    {
        var playmat = Match.Playmat;
        if (playmat.GetAttributeValue(JYAttributes.PassedToPlayerID, null) == player.AccountID)
            yield break;

        SequenceHelper? sequence = null;
        if (Match.IsPassAndPlay && (!player.IsAI || player == Match.CurrentPlayer()))
        {
            sequence = new SequenceHelper("PassToPlayer", Match);
            yield return sequence.Start();
            yield return new PassToPlayer
            {
                AccountID = player.AccountID,
                Username = player.GetAttributeValue(JYAttributes.Name, null)?.DisplayText,
            }.Send(Match).WithContext(playmat);

            if (!player.IsAI)
                yield return new SerializeGameState(playmat, players.Select(each => each.AccountID), Match).WithContext(playmat);
        }

        yield return new ChangeAttribute<AccountID>(JYAttributes.PassedToPlayerID, player.AccountID, Match).WithContext(playmat);
        if (sequence is not null)
            yield return sequence.Stop();
    }
}
