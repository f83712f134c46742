using tricks.vesk;
using tricks.vesk.networking.effects;
using tricks.vesk.RankCards;
using Vesk.attributes;
using zyv.core.data;
using zyv.core.match;

namespace tricks.match;

/// <summary>How many Treasures a player has taken in the whole game, for the challenges that ask for a number of them.</summary>
public sealed class TreasureChallengeData(EntityComponent localPlayerDataComponent, string localizedDescription) : VersionedDataComponent
{
    /// <summary>With {0} for the count.</summary>
    public string localizedDescription { get; } = localizedDescription;

    public int treasuresTakenPreviousRounds => Results.Value?.Values.Sum(round => round.treasuresTaken) ?? 0;

    /// <summary>0 once the round is scored: its results hold them then, while the cards still wait to be gathered.</summary>
    public int treasuresTakenThisRound =>
        IsRoundScored ? 0 : TakenTricks.Children.Count(card => card.GetAttribute(CoreAttributes.ArchID).Value == Treasure.archID);

    public override ulong Version => Results.Version + TakenTricks.Children.Version;

    private IAttribute<Dictionary<int, EndOfRoundEffectEntry>> Results => localPlayerDataComponent.GetAttribute(TricksAttributes.EachRoundResults);

    private EntityComponent TakenTricks => localPlayerDataComponent.GetOne<PlayerData>().TakenTricks;

    private bool IsRoundScored =>
        localPlayerDataComponent.Parent?.GetAttribute(TricksAttributes.RoundNumber).Value is { } round && Results.Value?.ContainsKey(round) == true;
}
