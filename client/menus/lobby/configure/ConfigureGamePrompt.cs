using Networking.lobby;
using ravirorade.data;
using ravirorade.utils;
using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>The set-up screen of a lobby game. Its result is the request that creates the game, or none if the player went back.</summary>
public class ConfigureGamePrompt : ZOVTopLevelMenuPrompt, IResolvablePrompt<CreateLobbyGame>, IPromptWithData, IPromptWithPlayerSlots
{
    private const int SeatsOfPeople = 2;

    public ConfigureGamePrompt() : this(OnlineSlot) { }

    /// <param name="slotAt">Makes the seat of that index.</param>
    /// <param name="leadingData">Comes first in the prompt's data.</param>
    protected ConfigureGamePrompt(Func<int, DataComposition> slotAt, params DataComponent[] leadingData)
    {
        DataComposition[] slots = [.. Enumerable.Range(0, ZOVConstants.MaxMatchPlayers).Select(slotAt)];
        PlayerSlots = slots;
        PromptData = new DataComposition([.. leadingData, new ZOVMatchConfigData(), new SelectedData(slots[0])]);
    }

    public override string SceneName => "3dMenu_PassAndPlay";

    public override string CameraAnimName => "ConfigureGamePrompt";

    public override bool UnloadOnResolve => false;

    public virtual CreateLobbyGame? Result { get; private set; }

    public virtual DataComposition PromptData { get; }

    public virtual IReadOnlyList<DataComposition> PlayerSlots { get; }

    public virtual void Resolve(CreateLobbyGame? result)
    {
        // A menu is dismissed whenever another prompt wants its place, also while it fades out with an answer.
        if (Resolved)
            return;
        Result = result;
        Resolved = true;
    }

    public override void Dismiss() => Resolve(null);

    private static DataComposition OnlineSlot(int index)
    {
        var lockData = new PlayerSlotLockData(playerTypeLocked: index < SeatsOfPeople);
        var typeData = new PlayerTypeData(PlayerTypeData.PlayerType.Human);
        return new DataComposition(new PlayerJoinSlotNameData(lockData, typeData), lockData, typeData);
    }
}
