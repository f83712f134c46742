/*
 * Builds the tree of nodes for a request by looking up a maker under the runtime type of the
 * message or step. The constructor fills one map for roots and one for steps, and a derived
 * factory adds its own entries in its constructor, as VeskSelectionNodeFactory does. Each maker
 * passes this factory on to its node, so nodes further down come from the same maps and the same
 * overrides. SessionWriter says where answers go.
 */
using Networking.selection.messages;
using Networking.selection.targetinformation;
using Stage;
using Vesk.utils.ids;
using zyv.core.session;

namespace zyv.core.match.selection;

/// <summary>Finds the maker of a node by the type of its request or step, so that a new kind needs only one more line.</summary>
public class SelectionNodeFactory : ISelectionNodeFactory
{
    /// <summary>
    /// Keyed by message type, and InfoMap by step type. The order of entries doesn't affect which
    /// maker is found, only which names come first in the error about ambiguous makers.
    /// </summary>
    protected readonly OrderedDictionary<Type, Func<SelectionMessage, ISelectionRoot>> SelectionMap = [];
    protected readonly OrderedDictionary<Type, NodeFactory> InfoMap = [];
    /// <summary>
    /// Null until OverrideSessionWriter is called. Until then the writer is looked up in the scene.
    /// </summary>
    private ISessionWriter? sessionWriter;

    /// <summary>
    /// Only registers the makers; no node is made yet. They capture this instance, so nodes built
    /// later also see what a derived factory overrides or adds.
    /// </summary>
    public SelectionNodeFactory()
    {
        AddRoot<MultipleSelectionWithTargetsRequired>(message => new MultipleSelectionWithTargetsNode(message, this));
        AddRoot<SelectionWithTargetsRequired>(message => new SelectionWithTargetsNode(message, this));
        AddRoot<MulliganChoiceRequired>(message => new MulliganChoiceNode(message, this));
        AddRoot<SelectionWithTargetsAndActionsRequired>(message => new SelectionWithTargetsAndActionsNode(message, this));
        AddRoot<ArchetypeCustomChoiceRequired>(message => new ArchetypeCustomChoiceNode(message, this));
        AddRoot<CustomChoiceRequired>(message => new CustomChoiceNode(message, this));
        AddRoot<CustomChoiceWithTargetsRequired>(message => new CustomChoiceWithTargetsNode(message, this));

        AddStep<EntityListTargetInformation>((info, mayCancel, root, parent, subsequent) =>
            new EntityListTargetNode(this, info, mayCancel, root, parent, subsequent, info.GetKind()));
        AddStep<XTargetInformation>((info, mayCancel, root, parent, subsequent) =>
            new XTargetNode(this, info, mayCancel, root, parent, subsequent));
        // The kind is the runtime type's name here, so a subtype that is made through this entry
        // still goes by its own name.
        AddStep<CustomChoiceTargetInformation>((info, mayCancel, root, parent, subsequent) =>
            new CustomChoiceInfoNode(this, info, mayCancel, root, parent, subsequent, info.GetType().Name));
        AddStep<RevealEntityListTargetInformation>((info, mayCancel, root, parent, subsequent) =>
            new RevealEntityListTargetInfoNode(this, info, mayCancel, root, parent, subsequent));
        AddStep<RevealDetailedEntityListTargetInformation>((info, mayCancel, root, parent, subsequent) =>
            new RevealDetailedEntityListTargetInfoNode(this, info, mayCancel, root, parent, subsequent));
        AddStep<KnapsackEntityListTargetInformation>((info, mayCancel, root, parent, subsequent) =>
            new KnapsackEntityListTargetNode(this, info, mayCancel, root, parent, subsequent, info.GetKind()));
    }

    /// <summary>
    /// Takes the base type TargetInformation so that makers for different steps fit into one map.
    /// AddStep puts the cast back to the concrete type around each of them.
    /// </summary>
    protected delegate TargetInfoNode NodeFactory(
        TargetInformation info, bool mayCancel, ISelectionRoot root, ISelectionNode parent, IEnumerable<TargetInformation>? subsequent);

    /// <summary>
    /// Looked up anew on each read and not kept, so a writer that appears or changes later is
    /// found. VeskSelectionNodeFactory asks for its match first, so there the override counts only
    /// when no match is found.
    /// </summary>
    public virtual ISessionWriter SessionWriter => sessionWriter ?? Finder.FindOrThrow<ISessionWriter>();

    public void OverrideSessionWriter(ISessionWriter sessionWriter) => this.sessionWriter = sessionWriter;

    public virtual ISelectionRoot GetSelection(SelectionMessage message)
    {
        // Throws ArgumentException when neither the message's type nor an ancestor is registered,
        // and InvalidOperationException when several ancestors match.
        var make = MakerFor(message.GetType(), SelectionMap) ?? throw Unsupported(message.GetType());
        return make(message);
    }

    public virtual TargetInfoNode GetSelection(
        TargetInformation info, bool mayCancel, ISelectionRoot root, ISelectionNode parent, IEnumerable<TargetInformation>? subsequent)
    {
        var make = MakerFor(info.GetType(), InfoMap);
        // Logged before the null check, so that a step without a maker still leaves its type in
        // the log. An ambiguous type throws in MakerFor and never gets this far.
        Log.Info($"SelectionNodeFactory.GetSelection({info.GetType()})");
        return make is null ? throw Unsupported(info.GetType()) : make(info, mayCancel, root, parent, subsequent);
    }

    /// <summary>
    /// Needs no lookup, since a choice among actions has one kind of node. A derived factory
    /// replaces it by overriding.
    /// </summary>
    public virtual IActionSelection GetSelection(
        IReadOnlyDictionary<SelectableAction, TargetInformation[]> actions, ISelectionRoot root, ISelectionNode parent) =>
        new ActionsNode(this, root, parent, actions);

    public virtual MultipleTargetInformationNode GetSelection(
        MultipleTargetInformation info, EntityID source, ISelectionRoot root, ISelectionNode parent) =>
        new(this, root, parent, info, source);

    /// <summary>
    /// The indexer overwrites, so a derived factory can replace a maker by registering the same
    /// type again. The cast holds because MakerFor returns a maker only for types that are
    /// assignable to its key.
    /// </summary>
    protected void AddRoot<T>(Func<T, ISelectionRoot> make) where T : SelectionMessage =>
        SelectionMap[typeof(T)] = message => make((T)message);

    protected void AddStep<T>(Func<T, bool, ISelectionRoot, ISelectionNode, IEnumerable<TargetInformation>?, TargetInfoNode> make)
        where T : TargetInformation =>
        InfoMap[typeof(T)] = (info, mayCancel, root, parent, subsequent) => make((T)info, mayCancel, root, parent, subsequent);

    /// <summary>The maker for the type itself, or else that of its only registered ancestor.</summary>
    private static TMaker? MakerFor<TMaker>(Type type, OrderedDictionary<Type, TMaker> makers) where TMaker : Delegate
    {
        // The exact type has to win before ancestors are searched, or a registered type with a
        // registered base would match both and be refused as ambiguous.
        if (makers.TryGetValue(type, out var exact))
            return exact;

        // Doesn't look for the nearest ancestor. If A and its subtype B are both registered, an
        // unregistered C derived from B matches both and throws, so C needs an entry of its own.
        // Registered interfaces count as ancestors too.
        return makers.Keys.Where(type.IsAssignableTo).ToArray() switch
        {
            [] => null,
            [var ancestor] => makers[ancestor],
            [var first, var second, ..] =>
                throw new InvalidOperationException($"Ambiguous factories found for {type}: {first} and {second}"),
        };
    }

    private static ArgumentException Unsupported(Type type) =>
        new($"Target Information was of an unsupported type! Target Information: {type}");
}
