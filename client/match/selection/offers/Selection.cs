using match.prediction;
using Networking.selection.messages;
using Stage;

namespace zyv.core.match.selection;

/// <summary>
/// Keeps the one question that the match has put to the player, from its request until it is answered or withdrawn.
/// </summary>
public class Selection : Component
{
    /// <summary>Logs every node that becomes current.</summary>
    [Authored] public bool Logging;

    private readonly OrderedDictionary<Type, IResponders> choiceResponders = [];
    private ISelectionNodeFactory factory = new SelectionNodeFactory();

    public event Action<ISelectionRoot> SelectionBegan = delegate { };

    /// <summary>Raised while the offer is still <see cref="CurrentOffer"/>, and not for one that a new request replaces.</summary>
    public event Action<ISelectionRoot> SelectionEnded = delegate { };

    public SelectionMessage? OfferMessage { get; private set; }

    public ISelectionRoot? CurrentOffer { get; private set; }

    /// <summary>The node that the player is working on.</summary>
    public ISelectionNode? CurrentChoice => CurrentOffer?.Current;

    public static Selection Get() => Finder.FindOrThrow<Selection>();

    /// <summary>Holds for the offers that begin afterwards.</summary>
    public void OverrideFactory(ISelectionNodeFactory factory) => this.factory = factory;

    /// <remarks>A root that decides by itself moves on within this call, and may even answer.</remarks>
    public void BeginOffer(SelectionMessage offer)
    {
        if (CurrentOffer is not null)
            throw new InvalidOperationException("Only one selection may be offered at one time.");

        OfferMessage = offer;
        ForgetPredictions();
        var root = CurrentOffer = factory.GetSelection(offer);
        root.OnSelectionSent += offerSent;
        root.OnChoiceEntered += newChoice;
        SelectionBegan(root);
        root.Enter(fromCancel: false);
        newChoice(root);
    }

    public void EndOffer() => Close(withNotice: true);

    public void EndOfferSilently() => Close(withNotice: false);

    private void Close(bool withNotice)
    {
        if (CurrentOffer is not { } root)
            return;

        ForgetPredictions();
        if (withNotice)
            SelectionEnded(root);
        root.OnSelectionSent -= offerSent;
        root.OnChoiceEntered -= newChoice;
        CurrentOffer = null;
        OfferMessage = null;
    }

    private static void ForgetPredictions() => Finder.TryFind<PrescienceAuthority>()?.Clear();

    private void offerSent() => EndOffer();

    /// <summary>The responder hears of every entered node that is a <typeparamref name="T"/>, a class or a contract.</summary>
    public void RegisterResponder<T>(Action<T> responder) where T : ISelectionNode
    {
        choiceResponders.TryAdd(typeof(T), new Responders<T>());
        RespondersOf<T>().Handlers += responder;
    }

    public void UnregisterResponder<T>(Action<T> responder) where T : ISelectionNode
    {
        if ((RespondersOf<T>().Handlers -= responder) is null)
            choiceResponders.Remove(typeof(T));
    }

    private Responders<T> RespondersOf<T>() => (Responders<T>)choiceResponders[typeof(T)];

    private void newChoice(ISelectionNode node)
    {
        if (Logging)
            Log.Info($"Entering a '{node.GetType().Name}' selection node.");

        // A copy, since a responder may unregister itself.
        foreach (var responders in choiceResponders.Values.ToArray())
            responders.Tell(node);
    }

    private interface IResponders
    {
        void Tell(ISelectionNode node);
    }

    private sealed class Responders<T> : IResponders
    {
        public Action<T>? Handlers { get; set; }

        public void Tell(ISelectionNode node)
        {
            if (node is T wanted)
                Handlers?.Invoke(wanted);
        }
    }
}
