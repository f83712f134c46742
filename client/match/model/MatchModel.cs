using System.Collections;
using marro.src.account;
using Networking.eventtriggers;
using Networking.game;
using ravirorade.data;
using Stage;
using tricks.menus;
using vandry;
using Vesk;
using Vesk.data;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.progression;

namespace zyv.core.match;

/// <summary>
/// The match that the player is in or about to enter. It outlives the changes of scene on the way there. The table tells it what is
/// played, and clears it when the player leaves.
/// </summary>
public class MatchModel : DataProvider
{
    /// <summary>This game's name when the server is asked for a list of games.</summary>
    [Authored]
    public string jsonGameID = "";

    /// <summary>This game's name in the address of a live match.</summary>
    [Authored]
    public string socketGameID = "";

    /// <summary>A command is taking the player into a match.</summary>
    public bool EnteringMatch;

    /// <summary>A match is set up on the table.</summary>
    public bool MatchInitialized;

    /// <summary>The player looks at the results of a game that has ended earlier.</summary>
    public bool IsViewingResults;

    public GameID? GameID { get; set; }
    public ScenarioID? ScenarioID { get; set; }
    public MatchType MatchType { get; set; }

    /// <summary>What the match at the table is played with. None between matches.</summary>
    public GameOptionsData? Options { get; private set; }

    public bool HasResigned { get; set; }

    /// <summary>The next match that is found goes on with an earlier one.</summary>
    public bool ExpectingRejoin { get; set; }

    public MatchEndModel MatchEnd { get; } = new();

    /// <summary>The tutorial's arrows, by what they point at.</summary>
    public VersionedMap<EntityComponent, ArrowData> Doinkers { get; } = [];

    /// <summary>What the match was set up with, if it runs on this device.</summary>
    public MatchInitData? MatchInitData { get; set; }

    public bool IsOfflineMatch => MatchType is MatchType.Tutorial or MatchType.Solo or MatchType.PassAndPlay;

    public static MatchModel Find() => Finder.FindOrThrow<MatchModel>();

    public void ConfigureMatch(GameID gameID, GameOptionsData options)
    {
        configure(gameID, KindOf(options));
        (Options, MatchInitData) = (options, options.MatchInitData);
    }

    public void ConfigureMatch(GameID gameID, MatchType matchType) => configure(gameID, matchType);

    /// <summary>Options that name no kind of match change nothing.</summary>
    public void ConfigureMatch(GameID gameID, IReadOnlyDictionary<string, string> options)
    {
        if (Enum.TryParse(options.GetValueOrDefault(JYGameOptions.MatchType), out MatchType matchType))
            configure(gameID, matchType);
    }

    /// <summary>The match is left. Its kind is remembered, for the menu that follows.</summary>
    public virtual void Uninitialize()
    {
        MatchInitialized = false;
        GameID = null;
        Options = null;
        MatchInitData = null;
        HasResigned = false;
    }

    public virtual AccountID GetPlayerAccountID() => AccountUtils.GetLocalAccountID();

    public virtual bool IsTutorial() => MatchType == MatchType.Tutorial;

    public virtual bool IsCampaign() => MatchInitData?.ValueForOption(JYGameOptions.IsCampaign, "") == "True";

    /// <summary>Shows what follows a match in the older menus.</summary>
    public virtual Command GetPostMatchMenuCommand() => Finder.FindOrThrow<IOlderMenus>().AfterMatch(this);

    /// <summary>Leads from the table into the older menus.</summary>
    public virtual Command GetMatchExitCommand(bool returnToMenu) => Finder.FindOrThrow<IOlderMenus>().ExitMatch(this, returnToMenu);

    // The rest is for a game's own model to fill in.

    public virtual EntityComponent? GetPlayer() => null;

    /// <summary>What it takes to reach the table when its scene was opened on its own.</summary>
    public virtual Command BootstrapToPlaymat(Bootstrap bootstrap) => new Noop();

    public virtual FailableCommand ReJoinOnlineMatch(ZYVGameSession gameSession, int retries) => new ExceptionHandledCommand(new Noop());

    public virtual Command? StartOfflineMatch(MatchInitData data)
    {
        MatchInitData = data;
        return null;
    }

    public virtual Command? StartOnlineMatch(MatchInitData matchInitData, ZYVGameSession gameSession, string playerSessionID) => null;

    public virtual IEnumerator PassToNewPlayer(AccountID newPlayer)
    {
        yield break;
    }

    protected void configure(GameID gameID, MatchType matchType)
    {
        GameID = gameID;
        MatchType = matchType;
        Options = null;
        Initialized = true;
        HasResigned = false;
        IsViewingResults = false;
    }

    /// <summary>A challenge is a solo game here, and a live match one like any other on a server.</summary>
    private static MatchType KindOf(GameOptionsData options) => options switch
    {
        { IsTutorial: true } => MatchType.Tutorial,
        { IsPassAndPlay: true } => MatchType.PassAndPlay,
        { IsOfflineMatch: true } => MatchType.Solo,
        _ when options.IsFriend || options.Options.IsBetweenFriends() => MatchType.Friend,
        _ => MatchType.PBM,
    };
}
