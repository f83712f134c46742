/*
 * Lists the methods that build the older screens and turns them into the objects of a scene. The
 * tables hold methods, not objects, so a screen comes into being only when OfMenus or OfTable is
 * called, and each call builds a new set. Both join the common screens with those of their own
 * scene and pass the result to Build, which sets them on one canvas.
 */
using Stage;
using Stage.Events;
using Tricks.Look;

namespace Tricks.Older;

/// <summary>Every older screen, by the scene in which it lies ready. They find each other by their type.</summary>
internal static class OlderScreens
{
    /// <summary>
    /// These are built once for each scene, so the menus and the table have separate instances and
    /// share no state through them.
    /// </summary>
    private static readonly Func<SceneObject>[] InBothScenes =
    [
        // Messages and questions
        MessageDialogs.Ok,
        MessageDialogs.Error,
        MessageDialogs.ConfirmOrCancel,
        MessageDialogs.ContinueOrRestart,
        MessageDialogs.Quit,

        // Options
        SetupScreens.Sound,
        SetupScreens.Game,
        SetupScreens.Picture,
        SetupScreens.ConfirmPicture,
        FeedbackScreen.Build,
        RulesScreen.Build,
        AccountScreens.Terms,
    ];

    /// <summary>
    /// Screens are opened by type, so one that another leads to belongs in the same scene:
    /// HomeScreen goes to MoreScreens, and that goes to NewsBoard, both of which stand here.
    /// </summary>
    private static readonly Func<SceneObject>[] InMenus =
    [
        // Home
        HomeScreen.Build,
        HomeScreen.OfDemo,
        MoreScreens.Build,
        PlayScreens.Opponents,
        PlayScreens.Online,
        PlayScreens.Kinds,
        CampaignScreen.Build,
        PlayerNamesScreen.Build,
        Notes.TutorialOffer,
        Notes.Queue,

        // Friends
        FriendScreens.List,
        FriendScreens.Add,
        FriendScreens.Remove,
        FriendScreens.InviteToGame,
        FriendGameScreen.Build,
        FriendScreens.Picker,

        // Rankings
        RankingScreens.Menu,
        RankingScreens.OfScoreboards,
        RankingScreens.OfLobby,

        // News, and the dialogs that open from them
        NewsBoard.Build,

        // Account
        LoginScreen.Build,
        AccountScreens.ChangePassword,
        AccountScreens.ResetPassword,
        AccountQuestions.Upgrade,
        AccountQuestions.LogOut,
        AccountQuestions.ThanksForRegistering,

        // Options
        OptionsScreens.OfMenus,
        OptionsScreens.OfMenusOffline,

        // Online
        LobbyScreen.Build,
        WaitingRoomScreen.Build,
        GamePasswordScreen.Build,
        ConfigureGameScreen.Build,
        OnlineSetupScreen.Build,
        PassAndPlaySetupScreen.Build,
        CasualQueueScreen.Build,
        RunningGamesScreen.Build,
        DisconnectionAlerts.InMenus,
        NoticePopup.Build,
        GamesListMessage.Build,
    ];

    private static readonly Func<SceneObject>[] AtTable =
    [
        // Options, and ways out
        OptionsScreens.OfTable,
        LeavingDialogs.Resign,
        LeavingDialogs.HasResigned,
        DisconnectionAlerts.AtTable,
    ];

    public static SceneObject[] OfMenus() => Build([.. InBothScenes, .. InMenus]);

    /// <summary>
    /// The twelve common screens come first, then the four of the table. The array still has three
    /// objects: the canvas with all sixteen, the shield and the spinner.
    /// </summary>
    public static SceneObject[] OfTable() => Build([.. InBothScenes, .. AtTable]);

    /// <summary>What is shown last lies on top. Each needs the shield and the spinner.</summary>
    private static SceneObject[] Build(Func<SceneObject>[] screens) =>
    [
        new SceneObject("Older screens") { Design.Canvas(OlderDialogs.Layer), new CanvasRayCaster(), screens.Select(static build => build()) },
        OlderSigns.ClickShield(),
        OlderSigns.Spinner(),
    ];
}
