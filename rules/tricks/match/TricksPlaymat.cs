using tricks.vesk.actions;
using tricks.vesk.enums;
using Utils;
using Vesk.actions;
using Vesk.attributes;
using Vesk.data;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace tricks.vesk;

/// <summary>The table: deck, decree card and players lie on it, and it remembers where the round stands.</summary>
public sealed class TricksPlaymat : Entity
{
    private static readonly LocalizableTextVariables NoText = new("");

    private readonly TricksMatch match;

    /// <summary>The first card is the top.</summary>
    public Entity Deck { get; internal set; } = null!;

    /// <summary>Holds the card whose suit is trump.</summary>
    public Entity Decree { get; internal set; } = null!;
    public Entity LogHolder { get; internal set; } = null!;
    public Entity UndoStack { get; internal set; } = null!;

    public TricksPlaymat(TricksMatch match) : base(match, ZOVEntityNames.Playmat) => this.match = match;

    public TricksPlaymat(SerializedEntity serializedEntity, TricksMatch match, Entity? parent) : base(serializedEntity, match, parent)
    {
        this.match = match;
        TricksEntityNames.TakeChildrenBack(this);
    }

    /// <summary>Lays out a new game. The players must sit already, since they are drawn from the same generator first.</summary>
    public void initialize()
    {
        Deck = new Entity(match, TricksEntityNames.Deck).MoveTo(this);
        Decree = new Entity(match, TricksEntityNames.Decree).MoveTo(this);
        LogHolder = new Entity(match, TricksEntityNames.LogHolder).MoveTo(this);
        UndoStack = new Entity(match, TricksEntityNames.UndoStack).MoveTo(this);
        FillDeck();

        SetAttribute(TricksAttributes.MatchInitData, match.TricksMatchInitData);
        SetAttribute(TricksAttributes.TurnMoment, TricksTurnMoments.Setup);
        SetAttribute(TricksAttributes.RoundNumber, 1);
        SetAttribute(JYAttributes.OnTurn, 1);
    }

    private void FillDeck()
    {
        List<Entity> cards = [.. match.StartingDeckCards.Select(MakeCard)];
        cards.Shuffle(0, match.Random.Next());
        foreach (var card in cards)
            card.MoveTo(Deck);
    }

    private Entity MakeCard(StartingCard face)
    {
        var (rank, suit, kind) = face;
        var card = kind.Build(match, null, null);
        card.SetAttribute(TricksAttributes.Suit, suit);
        card.SetAttribute(TricksAttributes.Rank, rank);
        if (kind is RankCards.Monarch)
            card.SetAttribute(JYAttributes.Description, RankCards.Monarch.DescriptionFor(suit));
        return card;
    }

    public TricksPlayer? CurrentLeader() => FindPlayer(TricksAttributes.Leader);
    public TricksPlayer? CurrentDealer() => FindPlayer(TricksAttributes.Dealer);

    /// <summary>The first player as long as nobody leads.</summary>
    public TricksPlayer? CurrentFollower() => match.FirstPlayerExcept(CurrentLeader());

    private TricksPlayer? FindPlayer(AttributeDefinition<EntityID> role)
    {
        var id = GetAttributeValue(role, null);
        foreach (var player in match.Players)
        {
            if (player.EntityID == id)
                return player;
        }
        return null;
    }

    public int RoundNumber() => GetAttributeValue(TricksAttributes.RoundNumber, 0);

    /// <summary>The trick of this round that is being played; the first is 1.</summary>
    public int TurnNumber()
    {
        var number = 1;
        foreach (var player in match.Players)
            number += player.Tricks();
        return number;
    }

    /// <summary>Counts on over all rounds, whenever control passes. Saves are numbered by it.</summary>
    public int RawTurnNumber() => GetAttributeValue(JYAttributes.OnTurn, 0);

    public TricksTurnMoments TurnMoment() => GetAttributeValue(TricksAttributes.TurnMoment, TricksTurnMoments.Setup);
    public TricksPlayCardMoments PlayCardMoment() => GetAttributeValue(TricksAttributes.PlayCardMoment, TricksPlayCardMoments.None);

    /// <summary>Does nothing unless the round stands at the moment it starts from.</summary>
    public Action TransitionTurnMoment(TricksTurnMoments fromMoment, TricksTurnMoments toMoment, TricksPlayer? playerToPassTo) =>
        new TransitionTurnMoment(match, fromMoment, toMoment, playerToPassTo);

    /// <summary>Does nothing unless the playing of a card stands at the moment it starts from.</summary>
    public Action TransitionPlayCardMoment(TricksPlayCardMoments fromMoment, TricksPlayCardMoments toMoment, TricksPlayer? playerToPassTo) =>
        new TransitionPlayCardMoment(match, fromMoment, toMoment, playerToPassTo);

    /// <summary>Tells whoever isn't asked what the other player is doing.</summary>
    public Action SetNonPromptText(string key, TextVariables? variables = null) =>
        match.HasAudience ? ShowNonPromptText(new(key, variables)) : match.Nothing;

    public Action ClearNonPromptText() => HasNonPromptText ? ShowNonPromptText(NoText) : match.Nothing;

    internal bool HasNonPromptText => GetAttributeValue(CoreAttributes.NonSelectionPromptText, null) is { ID: not "" };

    private Action ShowNonPromptText(LocalizableTextVariables text) =>
        new ChangeAttribute<LocalizableTextVariables>(CoreAttributes.NonSelectionPromptText, text, match).WithContext(this);
}
