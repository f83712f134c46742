/*
 * Sends each online choice through the login form, with the wanted screen to follow it, while a
 * game at one device skips the login and depends on whether a save of that kind exists.
 */
using ravirorade.menus;
using vorn.src.menus.friendList;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using MatchType = zyv.core.match.MatchType;

namespace vorn.src.menus;

/// <summary>All ways to play with somebody else. Those that lead online ask for an account first.</summary>
public class MultiplayerGameSelect : DialogRenderer
{
    public void CreateFriendMatch() => Goto<LoginForm>().ThenContinueTo<CreateFriendGame>();

    public void PlayRankedMatch() => Goto<LoginForm>().ThenContinueTo<RankedGameSelect>();

    public void ContinueOnlineMatch() => Goto<LoginForm>().ThenContinueTo<ContinueGameMenu>();

    public void PlayPassAndPlayMatch()
    {
        // With a save, the setup dialog opens only as the prompt's callback, so a player who
        // continues doesn't pass through it.
        if (Finder.FindOrThrow<SaveMetaDataProvider>().GetFirstMatchOfType(MatchType.PassAndPlay) is { } save)
            CommandUtil.Execute(new PromptContinueOrRestart(save, () => Goto<PassAndPlaySetupDialog>()));
        else
            Goto<PassAndPlaySetupDialog>();
    }
}
