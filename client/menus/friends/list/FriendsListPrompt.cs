using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

public enum FriendsListPromptResult { Dismiss, AddFriend, RemoveFriend, InviteFriend }

/// <summary>The friends list. It closes for whatever else wants to be read, and its result then is that nothing was asked for.</summary>
public class FriendsListPrompt(ScrollPositionData scrollData)
    : BasePrompt, IDismissablePrompt, IResolvablePrompt<FriendsListPromptResult>, IPanelPrompt, IPromptWithData
{
    public virtual DataComposition PromptData { get; } = new(new SelectedData(null), scrollData);

    /// <summary>The row that a result other than <see cref="FriendsListPromptResult.Dismiss"/> is about.</summary>
    public DataComposition? Selected => PromptData.GetOne<SelectedData<DataComposition>>().Selected;

    public virtual FriendsListPromptResult Result { get; private set; }

    /// <summary>The player hasn't closed it: something else wanted to be read.</summary>
    public bool HasMadeWay { get; private set; }

    public virtual bool DismissOnYield => true;

    public virtual bool YieldsTo(IPrompt? otherPrompt) => true;

    public virtual void Resolve(FriendsListPromptResult result)
    {
        // A prompt that wants the place dismisses the list also while it closes with a result.
        if (Resolved)
            return;
        (Result, Resolved) = (result, true);
    }

    public virtual void Dismiss()
    {
        HasMadeWay |= !Resolved;
        Resolve(FriendsListPromptResult.Dismiss);
    }
}
