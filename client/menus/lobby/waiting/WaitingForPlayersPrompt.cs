using ravirorade.data;
using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

public enum WaitingForPlayersResult
{
    /// <summary>Nothing about the game has changed. Also if the room was dismissed.</summary>
    Cancel = 0,
    Leave = 1,
    StartEarly = 2,

    /// <summary>The game has ended, or has no seat left for the player.</summary>
    Removed = 3,

    /// <summary>The player has a seat, but can't play.</summary>
    Invalid = 4,
}

/// <summary>The room of one lobby game, for those who wait in it and those who have a look.</summary>
/// <param name="game">As the lobby's game provider describes it.</param>
public sealed class WaitingForPlayersPrompt(DataComposition game)
    : ZOVTopLevelMenuPrompt, IResolvablePrompt<WaitingForPlayersResult>, IPromptWithData, IPromptWithPlayerSlots
{
    public override string SceneName => "3dMenu_PassAndPlay";

    public override string CameraAnimName => "ConfigureGamePrompt";

    public override bool UnloadOnResolve => false;

    public WaitingForPlayersResult Result { get; private set; }

    public DataComposition PromptData => game;

    public IReadOnlyList<DataComposition> PlayerSlots => game.GetOne<PendingGameData>().PlayerData;

    /// <summary>The first answer stands.</summary>
    public void Resolve(WaitingForPlayersResult result)
    {
        if (Resolved)
            return;
        Result = result;
        Resolved = true;
    }

    public override void Dismiss() => Resolve(WaitingForPlayersResult.Cancel);
}
