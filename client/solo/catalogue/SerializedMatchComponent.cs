using marro.src.account;
using Vesk;
using zyv.core.data;
using static ravirorade.vesk.data.ZOVMatchTypes;

namespace ravirorade.data;

/// <summary>Carries a set-up to a menu's control. It holds a clone, so what the player chooses never reaches the catalogue.</summary>
public sealed class SerializedMatchComponent(MatchInitData setup) : VersionedDataComponent
{
    public MatchInitData Match { get; } = setup.Clone();

    /// <summary>Whether the set-up screen comes before the game.</summary>
    public bool IsClientConfigurable => Match is { clientMatchOptions: not null, gameType: not (ChallengeType or TutorialType or AdvancedTutorialType) };

    /// <summary>Seats the computer at that level, or a person for a level below 0.</summary>
    public void ConfigurePlayer(int slot, int aiLevel, string? name)
    {
        while (Match.players.Count <= slot)
            Match.AddPlayer(new PlayerMatchInitData());

        var player = Match.players[slot];
        player.name = name ?? "";
        player.isHuman = aiLevel < 0;
        if (!player.isHuman)
            player.aiLevel = aiLevel;
        player.accountID = slot == 0 ? AccountUtils.GetLocalAccountID() : AccountUtils.GetPlayerAccountID(slot);
    }

    public override string ToString() => $"SerializedMatchComponent: ScenarioName: {Match.scenarioName}";
}
