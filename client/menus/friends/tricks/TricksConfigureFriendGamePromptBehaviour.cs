/*
 * Lets the player set up a friend match. The initialize method must run first: it takes the config
 * out of the prompt's data, and the events then change that same object and resolve the prompt
 * with it. Going back resolves with null, which the caller takes as no match.
 */
using Stage;
using Stage.UI;
using tricks.match;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.data;
using zyv.core.platform.providers;
using zyv.core.ui.prompt.behaviours;

namespace tricks.menus.prompts.behaviours;

/// <summary>Names the friend, and lets the player choose the length of the match.</summary>
public sealed class TricksConfigureFriendGamePromptBehaviour : PromptBehaviour<TricksConfigureFriendGamePrompt>
{
    private static readonly int Lengths = Enum.GetValues<TricksGameLength>().Length;

    [Authored] internal Label selectedGameLengthText = null!;

    private TricksFriendGameConfigData config = null!;

    public void Event_ChangeLengthOption(int byAmount)
    {
        // Adding Lengths keeps a step back from going negative: with three lengths, 0 - 1 + 3
        // gives 2, and 2 + 1 + 3 wraps to 0. It needs enum values that run from 0 without gaps,
        // and byAmount no lower than -Lengths.
        config.GameLength = (TricksGameLength)(((int)config.GameLength + byAmount + Lengths) % Lengths);
        ShowLength();
    }

    public void Event_OnGameCreate() => Prompt.Resolve(config);

    public void Event_Back() => Prompt.Resolve(null!);

    protected override void initialize()
    {
        config = Prompt.PromptData.GetOne<TricksFriendGameConfigData>();
        var friend = Finder.FindOrThrow<PlatformProvider>().Friends.GetEntryByID(config.FriendID!.ToString());
        // A friend missing from the list gets an empty name. The raw name is stored, and only the
        // displayed one is escaped.
        config.FriendName = friend?.ScreenName ?? "";
        Prompt.PromptData.Add(new BasicDescription(L.LT("friends.createfriendgame.withfriend", Markup.Escape(config.FriendName.AsPlayerName()))));
        ShowLength();
    }

    private void ShowLength() => selectedGameLengthText.Text = L.LT(config.GameLength switch
    {
        TricksGameLength.Short => "configuregame.option.gamelength.short",
        TricksGameLength.Long => "configuregame.option.gamelength.long",
        _ => "configuregame.option.gamelength.normal",
    });
}
