using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;

namespace zyv.core.match.tovarin;

/// <summary>A second mirror that waits for no animation. It knows who is to act and in which pile each entity lies, but not where in it.</summary>
public sealed class TrueTimelineMatchData : ISelectionModel
{
    private static readonly Dictionary<Type, Action<TrueTimelineMatchData, IGameMessage>> handlers = new(
    [
        Handler<EntityMoved>((model, move) => model.Entities![move.DestinationID!].AddChild(model.Entities[move.EntityID!])),
        Handler<EntityAdded>((model, added) => model.Entities!.Add(added.EntityID!, added.OwningPlayerID, added.ParentEntityID)),
        Handler<EntityIntroduced>((model, known) => model.Entities!.Introduce(known.EntityID!, known.EntityName!, known.AttributeMap!)),
        Handler<ActivePlayerSet>((model, turn) => model.ActivePlayer = turn.AccountID),
    ]);

    private Func<SerializedGameState, Entities>? entitiesGenerator;

    /// <param name="localAccount">Plays no part: the model is the same for every seat.</param>
    /// <param name="entitiesGenerator">Makes its tree of the first state.</param>
    public TrueTimelineMatchData(AccountID? localAccount, Func<SerializedGameState, Entities> entitiesGenerator) =>
        this.entitiesGenerator = entitiesGenerator;

    public AccountID? ActivePlayer { get; private set; }

    // For whoever holds the model; it sets none of them itself.
    public AccountID? Player1 { get; set; }
    public AccountID[]? Players { get; set; }
    public bool Observing { get; set; }
    public LocalizedString Prompt { get; } = new();

    /// <summary>None until it is initialized.</summary>
    public Entities? Entities { get; private set; }

    public bool Initialized => Entities is not null;

    /// <summary>Only the first state counts.</summary>
    public void Initialize(SerializedGameState state)
    {
        if (entitiesGenerator is null)
            return;
        Entities = entitiesGenerator(state);
        entitiesGenerator = null;
        ActivePlayer = Entities.Playmat!.GetAttribute(JYAttributes.CurrentTurnPlayer).Value;
    }

    public void Apply(IGameMessage message)
    {
        if (!Initialized)
            throw new InvalidOperationException("Not Initialized.");
        handlers.GetValueOrDefault(message.GetType())?.Invoke(this, message);
    }

    private static KeyValuePair<Type, Action<TrueTimelineMatchData, IGameMessage>> Handler<T>(Action<TrueTimelineMatchData, T> handle) =>
        new(typeof(T), (model, message) => handle(model, (T)message));
}
