using marro;
using Stage;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using Vesk.attributes;
using zyv.core.match;
using zyv.core.match.data;

namespace Tricks.Matches;

/// <summary>On the playmat's view: writes the round, the notes on the plates, their slim form, and what the sockets of the ring are worth.</summary>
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
            Table.Ring.ShowChart(setup.scoreChart, Math.Min(setup.CardsPerPlayer, TrickRing.MostTricks), IsAI(player));
        }

        var (own, opponents) = (player.GetOne<PlayerData>().Tricks, opponent.GetOne<PlayerData>().Tricks);
        Table.Ring.ShowStanding(own);

        // Before the first trick there is nothing to weigh, and after the last the summary tells what was paid.
        var isUnderWay = own + opponents > 0 && own + opponents < setup.CardsPerPlayer;
        Write(TableSide.You, player, setup, isUnderWay);
        Write(TableSide.Opponent, opponent, setup, isUnderWay);
    }

    private static bool IsAI(EntityComponent player) => player.GetAttribute(JYAttributes.IsAIPlayer).Value == true;

    private void Write(TableSide side, EntityComponent player, TricksMatchInitData setup, bool tellsStanding)
    {
        var (plate, data) = (Table.PlateOf(side), player.GetOne<PlayerData>());
        plate.Tricks = tellsStanding ? TableWords.Standing(setup.scoreChart, data.Tricks, IsAI(player)) : TableWords.Tricks(data.Tricks);
        plate.Goal = TableWords.GoalInPoints(setup.victoryScore);
        Table.SlimScores.Write(side, PlayerFigures.ColoursOf(player), data.Name, data.Tricks, data.Points);
    }

    private void Dress(TableSide side, EntityComponent player)
    {
        var colours = PlayerFigures.ColoursOf(player);
        Table.PlateOf(side).Colours = colours;
        foreach (var pip in Table.Ring.PipsOf(side))
            pip.Colours = colours;
    }
}
