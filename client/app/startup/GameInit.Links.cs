using System.IO.Compression;
using System.Text;
using Networking.game;
using Stage;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.platform;
using zyv.core.platform.providers;

namespace marro;

// Links that bring a login, and maybe a game to join. Their query holds the player's token, and must never reach the log.
public partial class GameInit
{
    /// <summary>On the command line, with the link behind it.</summary>
    public const string LinkOption = "--link";

    /// <summary>The game that the last link named, if it named one.</summary>
    public ZYVGameSession? gameSession { get; private set; }

    /// <summary>The player has sat at that game's table before.</summary>
    public bool isRejoin { get; private set; }

    /// <summary>The text behind Base64 of a raw deflate stream.</summary>
    public static string Decompress(string text)
    {
        using var inflated = new DeflateStream(new MemoryStream(Convert.FromBase64String(text)), CompressionMode.Decompress);
        using var reader = new StreamReader(inflated, Encoding.UTF8);
        return reader.ReadToEnd();
    }

    /// <summary>Anybody can make a link. So it is checked whole, and a bad one changes nothing.</summary>
    public void Instance_LinkActivated(string link)
    {
        var parts = link.Split('#')[0].Split('?', 2);
        Log.Info($"A link was activated: {parts[0]}");
        if (parts is not [_, var query] || query.Split('=', 2) is not [_, var encoded])
            return;

        var payload = PlatformProvider.Decode<URLPayload>(Uri.UnescapeDataString(encoded));
        if (FaultOf(payload) is { } fault)
        {
            Log.Warning($"The link was ignored: {fault}.");
            return;
        }

        (gameSession, isRejoin) = (payload!.GameSession, payload.Rejoin);
        PlatformProvider.SetToken(payload.PlatformToken);
        AccountProvider.Find().Initialize(payload.PlatformToken!.ToSerializableAccount());
        if (gameSession is not null && ShouldGoDirectlyToGameOnLinkActivation())
            CommandUtil.Execute(GoDirectlyToGame());
    }

    /// <summary>Only from the menus. During the start the game waits for the start's end, and in a match for nothing: it is forgotten.</summary>
    protected virtual bool ShouldGoDirectlyToGameOnLinkActivation() => Scenes.ActiveName == SceneNames.Menus || Scenes.ActiveName == SceneNames.Menus_Phone;

    /// <summary>Plays the match that <see cref="gameSession"/> names. As it stands, the game needs a <see cref="MatchProvider"/>.</summary>
    protected virtual Command GoDirectlyToGame()
    {
        Log.Warning("Calling base GoDirectlyToGame(). This probably won't work!");
        return new PlayDeeplinkVeskMatch(new JoinOnlineMatchCommand(gameSession!, isRejoin, "Default", retries: 0), SceneNames.Menus);
    }

    /// <summary>Hands over the link that the program was started with.</summary>
    protected virtual void initDeepLinking()
    {
        if (Host.Current.CommandLine.SkipWhile(argument => argument != LinkOption).ElementAtOrDefault(1) is { } link)
            Instance_LinkActivated(link);
    }

    private static string? FaultOf(URLPayload? payload) => payload switch
    {
        null => "it can't be read",
        { PlatformToken: var token } when !token.HasAccount() => "it holds no valid login",
        { GameSession.GameSessionID: null or "" } => "its game has no id",
        _ => null,
    };
}
