using Stage;
using Stage.Events;
using Tricks.Look;

namespace Tricks.Older;

/// <summary>Every older screen, by the scene in which it lies ready. They find each other by their type.</summary>
internal static class OlderScreens
{
    /// <summary>They lie over all others.</summary>
    private static readonly Func<SceneObject>[] Messages =
    [
        MessageDialogs.Ok,
        MessageDialogs.Error,
        MessageDialogs.ConfirmOrCancel,
        MessageDialogs.ContinueOrRestart,
        MessageDialogs.Quit,
    ];

    private static readonly Func<SceneObject>[] InBothScenes =
    [
        // Options
        SetupScreens.Sound,
        SetupScreens.Game,
        SetupScreens.Picture,
        SetupScreens.ConfirmPicture,
        FeedbackScreen.Build,
        RulesScreen.Build,
        AccountScreens.Terms,
    ];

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

        // What else the makers have to show
        CatalogScreen.Build,
        PublishedPanelScreen.Build,
        RuleBooksScreen.Build,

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
        TrayScreen.Build,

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

    public static SceneObject[] OfTable() => Build([.. InBothScenes, .. AtTable]);

    /// <summary>What is shown last lies on top. Each needs the shield and the spinner.</summary>
    private static SceneObject[] Build(Func<SceneObject>[] screens) =>
    [
        // First, so that a message is found before a screen that derives from it.
        Canvas("Older messages", OlderDialogs.MessageLayer, Messages),
        Canvas("Older screens", OlderDialogs.Layer, screens),
        OlderSigns.ClickShield(),
        OlderSigns.Spinner(),
    ];

    private static SceneObject Canvas(string name, int layer, Func<SceneObject>[] screens) =>
        new(name) { Design.Canvas(layer), new CanvasRayCaster(), screens.Select(static build => build()) };
}
