using offlineChallenges;
using offlineChallenges.events;
using Vesk.utils.localization;
using vorn.src.challenges.events;
using static offlineChallenges.OfflineChallenges;

namespace vorn.src.challenges.definitions;

/// <summary>A challenge that is named by a text, with {0} for the required count.</summary>
public abstract class BaseChallengeDefinition(int id, string locKey, string icon, int required) : ChallengeDefinition(id, required)
{
    protected readonly string locKey = locKey;

    public override string Name => L.LT(locKey, Required);

    public override string Icon => icon;
}

/// <summary>Counts how often the rules praise the player with one tag.</summary>
public sealed class GeneralChallenge(int id, string locKey, string icon, string generalEvent, int required)
    : BaseChallengeDefinition(id, locKey, icon, required)
{
    protected override int scoreEvent(Event? happened) => happened is GeneralEvent { playerGained: true } praise && praise.generalEvent == generalEvent ? 1 : 0;
}

/// <summary>To win one prepared match, by whose name it is looked up. A win scores 2.</summary>
public sealed class WinCampaignGame(int id, string locKey, string icon, int required, string scenario)
    : BaseChallengeDefinition(id, locKey, icon, required)
{
    public string Scenario => scenario;

    public override string Name => Scenario;

    protected override int scoreEvent(Event? happened) => happened is CampaignGameFinishedEvent { youWon: true } game && game.scenario == Scenario ? 2 : 0;
}

/// <summary>Counts the games in which one <see cref="ComplexEvent"/> fired.</summary>
public sealed class ComplexChallenge(int id, int complexEventID, string name, string icon, int required) : ChallengeDefinition(id, required)
{
    public override string Name => name;

    public override string Icon => "ChallengeIcons/" + icon;

    protected override int scoreEvent(Event? happened) => happened is ComplexEvent complex && complex.EventID == complexEventID ? 1 : 0;
}
