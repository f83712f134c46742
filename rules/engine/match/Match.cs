using Networking.selection.messages;
using Vesk.attributes;
using Vesk.entities;
using Vesk.events;
using Vesk.messages;
using Vesk.utils.ids;

namespace Vesk;

/// <summary>
/// One running game. It owns the entities, the executors that run the rules, and the random sources. Everything enters
/// through <see cref="Write"/> and leaves through the callbacks that the host has set.
/// </summary>
/// <remarks>
/// The host makes the game's match, sets its callbacks, then calls <see cref="Configure"/> and <see cref="Start"/>. Both
/// <see cref="Start"/> and <see cref="Write"/> return when the rules wait for the next answer.
/// </remarks>
public abstract partial class Match
{
    public MatchInitData matchInitData { get; private set; } = null!;

    /// <summary>The options by name: the very map of the init data.</summary>
    public Dictionary<string, string>? GameOptions { get; private set; }
    public GameID? GameID { get; private set; }
    public AccountID[] HumanAccountIDs { get; protected set; } = [];
    public AccountID[] AIAccountIDs { get; protected set; } = [];

    /// <summary>Whose turn it is. The rules of the game keep it.</summary>
    public AccountID? ActiveAccountID { get; set; }

    /// <summary>Who chooses at the same time, and what each was asked.</summary>
    public Dictionary<AccountID, SelectionMessage> ActiveSimultaneousAccounts { get; } = [];

    /// <summary>The root of all entities.</summary>
    public Entity Playmat { get; protected set; } = null!;
    public Dictionary<EntityID, Entity> Entities { get; } = new(capacity: 64);
    public EventReactor EventReactor { get; } = new();

    /// <summary>The rules and the computer players draw from it.</summary>
    public VeskRandom Random { get; private set; } = null!;

    /// <summary>For the steps of the selection counter and the shuffles of piles.</summary>
    public Random SelectionRandom { get; private set; } = null!;

    /// <summary>
    /// For whatever must not shift the two others: the order of equally good choices, and answers in place of bad ones.
    /// </summary>
    public VeskRandom AIRandom { get; private set; } = null!;

    /// <summary>When the game began, as Unix time in milliseconds.</summary>
    public long startTime { get; protected set; } = UnixTimeUtil.Now();

    /// <summary>Whether people answer against the clock.</summary>
    public bool UseTimers { get; set; }

    /// <summary>A second switch, for the rules of the game.</summary>
    public bool UseTurnTimers { get; set; }

    /// <summary>Set by the rules when the game must end, for example because no person is left.</summary>
    public bool forceGameOver { get; set; }

    /// <summary>For diagnosis.</summary>
    public bool logging { get; set; }

    /// <summary>Set by the host when the table is gone. No executor takes another step then.</summary>
    public bool MatchDisposed
    {
        get => Volatile.Read(ref isDisposed);
        set => Volatile.Write(ref isDisposed, value);
    }

    private bool isDisposed;

    public virtual void Configure(MatchInitData mid)
    {
        matchInitData = mid;
        GameID = mid.gameID;
        HumanAccountIDs = mid.GetHumanAccountIDs();
        AIAccountIDs = mid.GetAIAccountIDs();
        GameOptions = mid.options;
        UseTimers = UseTurnTimers = false;

        SeedRandom(mid.randomSeed == 0 ? Environment.TickCount : mid.randomSeed);
    }

    /// <summary>Begins all random sources anew. One seed and the same answers give the same game from here on.</summary>
    public void SeedRandom(int seed)
    {
        Random = new VeskRandom(seed);
        SelectionRandom = new Random(seed);
        AIRandom = new VeskRandom(~seed);
    }

    /// <summary>Installs the routers and runs the first action of the game.</summary>
    public abstract void Start();

    /// <summary>Ends the game and announces the results.</summary>
    public abstract Action GetGameResults();

    /// <summary>What the game notes when <see cref="ResigningAccountID"/> gives up, before the results.</summary>
    public abstract void HandleResignGame();

    /// <summary>The player's time ran out too often.</summary>
    public abstract void HandleIdleResignFromGame(AccountID accountID);

    /// <summary>Runs before a computer player is asked.</summary>
    public abstract Action GetPreAIDecisionAction(SelectionMessage selection);

    /// <summary>Runs before a person is asked.</summary>
    public virtual Action PreProcessPlayerChoice(SelectionMessage selection) => Nothing;

    /// <summary>Run before a person is asked as well, for those that depend on who it is.</summary>
    public virtual IEnumerable<Action> PreProcessPlayerChoiceWithPlayer(SelectionMessage selection, PlayerEntity? player) => [];

    public abstract void AddPlayer(PlayerEntity player);
    public abstract PlayerEntity? GetPlayerEntity(AccountID? accountID);
    public abstract T? GetPlayerByIndex<T>(int index) where T : PlayerEntity;

    /// <summary>Rebuilds an entity of the right class when a state is restored.</summary>
    public abstract Entity CreateEntity(SerializedEntity se, Match m, Entity? parent);

    public PlayerEntity? CurrentPlayer() => GetPlayerEntity(ActiveAccountID);

    /// <summary>Under which game the analytics count this one; the scenario's, where one is played.</summary>
    public GameID? AnalyticsGameID
    {
        get => Playmat.GetAttributeValue(CoreAttributes.AnalyticsGameID, null) ?? GameID;
        set => Playmat.SetAttribute(CoreAttributes.AnalyticsGameID, value!);
    }

    public void AddDeviceIDForAnalyticsIfOfflineMatch(Dictionary<string, object?> dict)
    {
        if (!string.IsNullOrEmpty(matchInitData.deviceUniqueIdentifier))
            dict["device_id"] = matchInitData.deviceUniqueIdentifier;
    }
}
