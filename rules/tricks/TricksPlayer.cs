using Networking.selection.messages;
using tricks.vesk.ai;
using tricks.vesk.enums;
using tricks.vesk.networking;
using tricks.vesk.networking.effects;
using tricks.vesk.selectionfilters;
using Vesk;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;

namespace tricks.vesk;

/// <summary>A player with hand, taken tricks and score. People have a computer opponent's profile as well, for when they leave.</summary>
public sealed class TricksPlayer : PlayerEntity
{
    private readonly TricksMatch match;

    /// <summary>None for a saved player whom the set-up doesn't know.</summary>
    public TricksPlayerMatchInitData? playerInitData { get; }
    public TricksAIProfile aiProfile { get; private set; } = null!;

    /// <summary>What the player may be held to, in tutorials and challenges.</summary>
    public TricksPlayerSelectionFiltering playerSelectionFilter { get; private set; } = null!;

    /// <summary>Shows the client what the filters allow right now.</summary>
    public Entity selectionAttrsEnt { get; internal set; } = null!;

    public Entity Hand { get; internal set; } = null!;

    /// <summary>Holds the card of the current trick.</summary>
    public Entity PlayArea { get; internal set; } = null!;

    /// <summary>The cards of all tricks won this round.</summary>
    public Entity TakenTricks { get; internal set; } = null!;

    public TricksPlayer(TricksMatch match, AccountID accountID, TricksPlayerMatchInitData initData)
        : base(match, accountID, TricksEntityNames.TricksPlayer)
    {
        this.match = match;
        playerInitData = initData;
        Hand = new Entity(match, this, null, TricksEntityNames.Hand).MoveTo(this);
        PlayArea = new Entity(match, this, null, TricksEntityNames.PlayArea).MoveTo(this);
        TakenTricks = new Entity(match, this, null, TricksEntityNames.TakenTricks).MoveTo(this);

        if (initData.metadata?.GetValueOrDefault("clientVersion") is { } version)
            SetAttribute(CoreAttributes.ClientVersion, version);
        if (initData.metadata?.GetValueOrDefault("clientPlatform") is { } platform)
            SetAttribute(CoreAttributes.ClientPlatform, platform);

        initializeSelectionFilter(match, isReload: false);
        initialize();
        setAIProfile();
    }

    public TricksPlayer(SerializedEntity serializedEntity, Match m, Entity? parent) : base(serializedEntity, m, parent)
    {
        match = (TricksMatch)m;
        TricksEntityNames.TakeChildrenBack(this);
        // A rebuilt player owns all below it. A card would keep that owner for good, even in the other player's hand.
        foreach (var entity in Descendents.Where(entity => entity is TricksEntity || entity == selectionAttrsEnt))
            entity.OwningPlayer = null;
        playerInitData = match.TricksMatchInitData.tricksPlayers?.Find(player => player.accountID == AccountID);
        match.AddPlayer(this);
        initializeSelectionFilter(match, isReload: true);
        setAIProfile();
    }

    /// <summary>Sets the player's state to that of a new game.</summary>
    public void initialize()
    {
        var initData = playerInitData!;
        SetAttribute(TricksAttributes.Points, initData.startingPoints);
        SetAttribute(TricksAttributes.Tricks, 0);
        SetAttribute(CoreAttributes.ScreenName, initData.name);
        SetAttribute(CoreAttributes.AILevel, initData.aiLevel);
        SetAttribute(JYAttributes.IsAIPlayer, !initData.isHuman);
    }

    public void setAIProfile() => aiProfile = new TricksAIProfile(match, this);

    public void initializeSelectionFilter(TricksMatch match, bool isReload)
    {
        if (!isReload)
            selectionAttrsEnt = new Entity(match, TricksEntityNames.SelectionFilter).MoveTo(this);
        playerSelectionFilter = TricksChallengeNamesUtils.SelectionFilterFor(match, this) ?? new TricksPlayerSelectionFiltering(match);
        playerSelectionFilter.init();
    }

    public int Points() => GetAttributeValue(TricksAttributes.Points, 0);
    public int Tricks() => GetAttributeValue(TricksAttributes.Tricks, 0);
    public int PointsEarnedLastRound() => GetAttributeValue(TricksAttributes.PointsEarnedLastRound, 0);

    /// <summary>By the number of the round.</summary>
    public Dictionary<int, EndOfRoundEffectEntry> EachRoundResults() => GetAttributeValue(TricksAttributes.EachRoundResults, null) ?? [];

    public TricksEntity? ChosenGift() =>
        GetAttributeValue(TricksAttributes.ChosenGift, null) is { } id ? match.Entities.GetValueOrDefault(id) as TricksEntity : null;

    public TricksPlayer? Opponent => match.FirstPlayerExcept(this);
    public string PlayerName => GetAttributeValue(CoreAttributes.ScreenName, null) ?? "???";

    /// <summary>Whether the player's own condition of victory is met.</summary>
    public bool DidWin() => playerInitData!.winCondition.Implementation().DidWin(this);

    /// <summary>Whether the game ended because this player left it.</summary>
    public bool HasGivenTheGameUp => match.EndedBy == AccountID;

    public TricksGameResultsEntry CreateGameResultsEntry(TricksPlayer winner) => new()
    {
        accountID = AccountID,
        playerName = PlayerName,
        didWin = winner == this,
        finalScore = Points(),
        roundScores = EachRoundResults(),
        roundsPlayed = match.RoundNumber() - 1,
        expectationError = aiProfile.expectationErrors,
    };

    protected override void Decide(SelectionMessage selection, Match m)
    {
        var context = new TricksAIChoiceContext(match, this, selection);
        try
        {
            aiProfile.MakeChoice(selection, context);
        }
        catch (Exception exception)
        {
            Logging.Debug.LogError($"Caught error trying to SelectFrom {selection} with prompt {selection.Prompt}");
            Logging.Debug.LogError($"Error is {exception.GetType()}: {exception.Message}");
            Logging.Debug.LogError($"    with {match.GetThread(MatchThread.MAIN_THREAD).DebugInfo()}");
            Logging.Debug.LogError(exception.StackTrace);
            DefaultRandomChoice(selection, context);
        }
    }

    public override string ToString() => $"{Name} [{GetAttributeValue(CoreAttributes.ScreenName, null)}]";
}
