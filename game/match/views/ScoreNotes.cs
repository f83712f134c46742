using marro;
using Stage;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using Vesk.attributes;
using zyv.core.match;
using zyv.core.match.data;

namespace Tricks.Matches;

/// <summary>On the playmat's view: writes the round, the notes on the plates, and what the sockets of the ring are worth.</summary>
internal sealed class ScoreNotes : Observer
{
    /// <summary>For whom the ring's chart was drawn, and the players are watched.</summary>
    private EntityComponent? seated;

    [Authored]
    public TableLook Table { get; init; } = null!;

    public override void DirtyUpdate()
    {
        if (parent?.data is not { } playmat)
            return;

        var entities = TricksEntities.Find();
        var (player, opponent, setup) = (entities.GetLocalPlayer(), entities.GetOpponentPlayer(), playmat.Setup());
        var hand = player.GetOne<PlayerData>().Hand;

        // The rules count on after the last round as well, so a new number waits for its cards.
        if (seated != player || hand.Children.Count > 0)
            Table.Round = TableWords.Round(playmat.GetAttribute(TricksAttributes.RoundNumber).Value ?? 1);

        if (seated != player)
        {
            seated = player;
            parent.ObserveEntity(player);
            parent.ObserveEntity(opponent);
            parent.ObserveEntity(hand);
            Dress(TableSide.You, player);
            Dress(TableSide.Opponent, opponent);
            Table.Ring.ShowChart(setup.scoreChart, Math.Min(setup.CardsPerPlayer, TrickRing.MostTricks), isAI: player.GetAttribute(JYAttributes.IsAIPlayer).Value == true);
        }

        var (own, opponents) = (player.GetOne<PlayerData>().Tricks, opponent.GetOne<PlayerData>().Tricks);
        Table.Ring.ShowStanding(own);
        Write(Table.PlateOf(TableSide.You), own, setup);
        Write(Table.PlateOf(TableSide.Opponent), opponents, setup);
    }

    private static void Write(PlayerPlate plate, int tricks, TricksMatchInitData setup) =>
        (plate.Tricks, plate.Goal) = (TableWords.Tricks(tricks), TableWords.GoalInPoints(setup.victoryScore));

    private void Dress(TableSide side, EntityComponent player)
    {
        var colours = PlayerFigures.ColoursOf(player);
        Table.PlateOf(side).Colours = colours;
        foreach (var pip in Table.Ring.PipsOf(side))
            pip.Colours = colours;
    }
}
