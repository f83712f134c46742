using tricks.match;
using tricks.vesk.enums;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace tricks.menus.prompts;

/// <summary>Asks how long a match against a friend should be. It has no result if the player went back.</summary>
public class TricksConfigureFriendGamePrompt(AccountID friend)
    : ResolvablePrompt<TricksFriendGameConfigData>, IPromptWithData
{
    public virtual DataComposition PromptData { get; } =
        new(new TricksFriendGameConfigData { FriendID = friend, GameLength = TricksGameLength.Normal });
}
