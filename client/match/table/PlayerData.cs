using marro;
using tricks.vesk;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.match;

namespace tricks.match;

/// <summary>A player's name, score and piles.</summary>
public sealed class PlayerData(EntityComponent player) : ManagedEntityDataComponent(player)
{
    private readonly IAttribute<int?> points = player.GetAttribute(TricksAttributes.Points);
    private readonly IAttribute<int?> tricks = player.GetAttribute(TricksAttributes.Tricks);
    private readonly IAttribute<string> screenName = player.GetAttribute(JYAttributes.ScreenName);

    /// <summary>Of the whole game.</summary>
    public int Points => points.Value ?? 0;

    /// <summary>Of this round.</summary>
    public int Tricks => tricks.Value ?? 0;

    /// <summary>A computer's is translated. A person's is as it was typed: escape it before it meets markup.</summary>
    public string Name => screenName.Value.AsPlayerName() ?? "";

    // The rules make a player's piles in this order.
    public EntityComponent Hand => data.Children[0];
    public EntityComponent PlayArea => data.Children[1];
    public EntityComponent TakenTricks => data.Children[2];

    public override void DirtyUpdate() => MarkDirty();
}
