/*
 * Holds each tag as a constant whose text is its own identifier, by nameof, so a misspelt use does
 * not compile. Renaming one also changes the text by which templates are looked up. Prompts pass
 * the tags on through PrefabLookupTags.
 */
namespace zyv.core.ui.prompt.prompts;

/// <summary>The tags by which prompts ask for one of several templates.</summary>
public static class PromptFlavors
{
    // Spinners.
    public const string WaitingForServer = nameof(WaitingForServer);
    /// <summary>
    /// FlavoredSpinner copies its flavors when it is built, so later changes to the caller's list
    /// don't reach the lookup.
    /// </summary>
    public const string SigningIn = nameof(SigningIn);
    public const string SaveIcon = nameof(SaveIcon);
    public const string GameStart = nameof(GameStart);
    public const string FadeOutIn = nameof(FadeOutIn);
    public const string PlaymatOutro = nameof(PlaymatOutro);
    public const string MobileLoading = nameof(MobileLoading);

    // Messages and menus.
    public const string GenericPrompt = nameof(GenericPrompt);
    /// <summary>
    /// A message that is given a list of tags does not get GenericPrompt as well; that stands in
    /// only for a null list.
    /// </summary>
    public const string Demo = nameof(Demo);
    public const string Playmat = nameof(Playmat);
    public const string Frontend = nameof(Frontend);
    public const string Leaderboard = nameof(Leaderboard);
    public const string Tutorial = nameof(Tutorial);
    public const string TutorialChallengePrompt = nameof(TutorialChallengePrompt);
    public const string Rules = nameof(Rules);
    public const string Settings = nameof(Settings);
    public const string Confirm = nameof(Confirm);
    public const string ConfirmOrCancel = nameof(ConfirmOrCancel);
    public const string Hideable = nameof(Hideable);
    public const string Narrow = nameof(Narrow);

    // Questions.
    public const string Quit = nameof(Quit);
    /// <summary>
    /// WithFlavor appends such a tag after the platform's.
    /// </summary>
    public const string Resign = nameof(Resign);
    public const string CallOff = nameof(CallOff);
    public const string EndGameForTwo = nameof(EndGameForTwo);
    public const string LeaveTutorial = nameof(LeaveTutorial);
    public const string RemoveFriend = nameof(RemoveFriend);
    public const string UnreadableSave = nameof(UnreadableSave);
    public const string LeaveOtherGame = nameof(LeaveOtherGame);
    public const string LostLobby = nameof(LostLobby);
    public const string LostTable = nameof(LostTable);
    public const string NotificationPrompt = nameof(NotificationPrompt);
    public const string NoCancelNotificationPrompt = nameof(NoCancelNotificationPrompt);
    public const string GameResults = nameof(GameResults);

    // Platforms.
    public const string Desktop = nameof(Desktop);
    /// <summary>
    /// BasePrompt adds the current platform's tag itself, unless it is empty. A FlavoredSpinner is
    /// no BasePrompt, and carries only the flavors it was given.
    /// </summary>
    public const string Phone = nameof(Phone);
    public const string Switch = nameof(Switch);
    public const string Android = nameof(Android);
}
