/*
 * Works out who counts as the last dealer and gives the deal to the first player who is somebody
 * else; RoundAction derives the leader from that afterwards.
 */
using Vesk.actions;

namespace tricks.vesk.actions;

/// <summary>Lets the other player deal.</summary>
public sealed class SwapDealer(TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        // In round 1 the chosen player goes before the stored dealer: with A chosen, B deals and A
        // leads.
        var lastDealer = ChosenFirstDealer() ?? TricksPlaymat.CurrentDealer() ?? Match.CurrentPlayer() as TricksPlayer;
        if (TricksMatch.FirstPlayerExcept(lastDealer) is { } dealer)
            TricksPlaymat.SetWithNews(TricksAttributes.Dealer, dealer.EntityID);
        else
            Logging.Debug.LogError($"Couldn't swap dealer, no player apart from the currentDealer {lastDealer} available.");
    }

    /// <summary>Whoever counts as the dealer before the first round.</summary>
    private TricksPlayer? ChosenFirstDealer() => TricksMatch.RoundNumber() == 1
        ? TricksMatch.Players.Find(player => player.playerInitData is { isFirstDealer: true })
        : null;
}
