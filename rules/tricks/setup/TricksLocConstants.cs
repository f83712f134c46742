namespace tricks.vesk;

/// <summary>Text keys of the menus in which games are set up.</summary>
public static class TricksLocConstants
{
    /// <summary>Follows the name of whoever opened the game.</summary>
    public const string LobbyGameName = "'s Game";

    public const string GameLengthLabel = "singleplayer.length.label";
    public const string GameLengthShort = "singleplayer.length.short";
    public const string GameLengthNormal = "singleplayer.length.normal";
    public const string GameLengthLong = "singleplayer.length.long";
    public const string LobbyGameLengthShort = "configuregame.option.gamelength.short";
    public const string LobbyGameLengthNormal = "configuregame.option.gamelength.normal";
    public const string LobbyGameLengthLong = "configuregame.option.gamelength.long";
    public const string MaximumGamesError = "playonline.error.maximum";
    public const string CreateFriendGameWith = "friends.createfriendgame.withfriend";
}
