using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.RankCards;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>What the playmat says about the whole match, asked of any entity that lies on it.</summary>
internal static class MatchFacts
{
    /// <summary>As far as the screen has come, which may be long behind the rules.</summary>
    public static TricksTurnMoments? Moment(this EntityComponent entity) => Root(entity).GetAttribute(TricksAttributes.TurnMoment).Value;

    public static TricksPlayCardMoments? CardMoment(this EntityComponent entity) => Root(entity).GetAttribute(TricksAttributes.PlayCardMoment).Value;

    /// <summary>All tricks of the round but one are taken.</summary>
    public static bool IsLastTrick(this EntityComponent entity) =>
        TricksEntities.Find().Players.Sum(static player => player.GetOne<PlayerData>().Tricks) == entity.Setup().CardsPerPlayer - 1;

    public static TricksMatchInitData Setup(this EntityComponent entity) => Root(entity).GetAttribute(TricksAttributes.MatchInitData).Value!;

    public static bool HasTreasures(this TricksMatchInitData setup) => setup.DeckType.StartingDeckCards().Any(static card => card.ArchID == Treasure.archID);

    /// <summary>Of a player. It changes only once the trick is taken.</summary>
    public static bool IsLeader(this EntityComponent player) => Root(player).GetAttribute(TricksAttributes.Leader).Value == player.EntityID;

    private static EntityComponent Root(EntityComponent entity) => entity.Parent is { } parent ? Root(parent) : entity;
}
