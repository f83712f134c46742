using marro;
using Stage;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>On the playmat's view: writes the round, the tricks on the plates and what they pay on the table between them.</summary>
internal sealed class ScoreNotes : Observer
{
    /// <summary>For whom the chart was drawn, and the players are watched.</summary>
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
            Table.Round = LastRound.IsCertain ? L.LT("table.round.last") : TableWords.Round(playmat.GetAttribute(TricksAttributes.RoundNumber).Value ?? 1);

        if (seated != player)
        {
            seated = player;
            parent.ObserveEntity(player);
            parent.ObserveEntity(opponent);
            parent.ObserveEntity(hand);
            Dress(TableSide.You, player);
            Dress(TableSide.Opponent, opponent);
            Table.Ring.TricksInRound = setup.CardsPerPlayer;
            Table.Scores.ShowChart(PaysOf(player, setup), PaysOf(opponent, setup));
        }

        Write(TableSide.You, player, setup);
        Write(TableSide.Opponent, opponent, setup);
    }

    /// <summary>Some charts pay the computer otherwise.</summary>
    private static List<int> PaysOf(EntityComponent player, TricksMatchInitData setup)
    {
        var isAI = player.GetAttribute(JYAttributes.IsAIPlayer).Value == true;
        return [.. Enumerable.Range(0, setup.CardsPerPlayer + 1).Select(tricks => TricksScoreChartUtils.PointsPerTricks(setup.scoreChart, tricks, isAI))];
    }

    private void Write(TableSide side, EntityComponent player, TricksMatchInitData setup)
    {
        var (plate, data) = (Table.PlateOf(side), player.GetOne<PlayerData>());
        plate.Tricks = TableWords.Tricks(data.Tricks);
        Table.Scores.ShowTricks(side, data.Tricks);
        plate.Goal = TableWords.GoalInPoints(setup.victoryScore);
    }

    private void Dress(TableSide side, EntityComponent player)
    {
        var colours = PlayerFigures.ColoursOf(player);
        Table.PlateOf(side).Colours = colours;
        Table.Scores.Dress(side, colours);
        foreach (var pip in Table.Ring.PipsOf(side))
            pip.Colours = colours;
    }
}
