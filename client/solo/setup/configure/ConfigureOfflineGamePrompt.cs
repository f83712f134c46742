/*
 * Turns a match set-up into editable slots and, once the player begins, turns the slots back into
 * seats. The constructor hands SlotOf to the base screen, which calls it with a slot's index. A
 * view then edits the slots and the ZOVMatchConfigData, and Resolve ends the screen: on true it
 * runs SeatPlayers, which writes into MatchData. RunConfigureOfflineMatchFlow afterwards reads
 * Result, and takes Match if it is true.
 */
using ravirorade.data;
using Stage;
using Vesk;
using Vesk.utils.localization;
using zyv.core.data;
using static ravirorade.data.PlayerTypeData;

namespace ravirorade.menus.prompts;

/// <summary>The set-up screen of a game on this device. When the player begins the game, its slots become the seats of the set-up.</summary>
public sealed class ConfigureOfflineGamePrompt(SerializedMatchComponent matchData)
    : ConfigureGamePrompt(index => SlotOf(matchData.Match, index), new BasicName(L.LT($"scenariotitle.config.{matchData.Match.scenarioName}")))
{
    private const int LevelOfPeople = -1;

    private MatchInitData? matchInitOverride;

    public SerializedMatchComponent MatchData { get; } = matchData;

    public MatchInitData Match => matchInitOverride ?? MatchData.Match;

    /// <summary>Whether the player has begun the game.</summary>
    public new bool Result { get; private set; }

    /// <summary>
    /// Off counts as unknown here and yields 0 with an error in the log, so SeatPlayers filters
    /// closed slots out before it asks.
    /// </summary>
    public static int AILevelForPlayerType(ZOVMatchConfigData config, PlayerType type)
    {
        if (type is PlayerType.Human or PlayerType.CPU)
            return type == PlayerType.CPU ? config.AILevel : LevelOfPeople;

        Log.Error($"Could not obtain AI Level for Unknown Player Type: '{type}'");
        return 0;
    }

    public void OverrideMatch(MatchInitData match) => matchInitOverride = match;

    /// <summary>The first answer stands.</summary>
    public void Resolve(bool result)
    {
        if (Resolved)
            return;
        Result = result;
        if (result)
            SeatPlayers();
        // Comes last, so that whoever waits for it finds Result and the seats already written.
        Resolved = true;
    }

    public override void Dismiss() => Resolve(false);

    private void SeatPlayers()
    {
        var config = PromptData.GetOne<ZOVMatchConfigData>();
        // Numbered after the filter, so closed slots leave no gap: Human, Off, CPU become seats 0
        // and 1.
        foreach (var (seat, slot) in PlayerSlots.Where(slot => slot.GetOne<PlayerTypeData>().Type != PlayerType.Off).Index())
        {
            var type = slot.GetOne<PlayerTypeData>().Type;
            var chosenName = slot.GetOne<OfflineMatchSlotNameData>().HumanName;
            var name = type != PlayerType.Human ? "" : chosenName != "" ? chosenName : DefaultName(Match, seat);
            MatchData.ConfigurePlayer(seat, AILevelForPlayerType(config, type), name);
        }
    }

    private static DataComposition SlotOf(MatchInitData match, int index)
    {
        var options = match.clientMatchOptions!;
        var isClosed = index >= options.MaxPlayers;
        // With MaxPlayers 4 and MaxHumanPlayers 1, slot 0 is a person, 1 to 3 are computers, and 4
        // onwards are closed and locked.
        var typeData = new PlayerTypeData(isClosed ? PlayerType.Off : index >= options.MaxHumanPlayers ? PlayerType.CPU : PlayerType.Human);
        var lockData = new PlayerSlotLockData(playerTypeLocked: isClosed);
        // The name shares these two instances with the slot, because its Version adds theirs and
        // so rises when either changes.
        return new DataComposition(new OfflineMatchSlotNameData(DefaultName(match, index), lockData, typeData), lockData, typeData);
    }

    private static string DefaultName(MatchInitData match, int seat) => match.clientMatchOptions?.DefaultNameOf(seat) ?? "";
}
