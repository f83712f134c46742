using ravirorade.match.behaviours;
using Stage;
using Vesk.attributes;
using Vesk.utils;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.selection;

namespace ravirorade.match.selection;

/// <summary>
/// The one way by which the table's input reaches the open choice. It keeps a <see cref="ZOVSelectionCommand"/> running for the
/// current node, and holds every request against the script's filters and the node's own rules. Whatever it refuses changes nothing.
/// </summary>
public class ZOVSelectionResponder : Component, IVersionedModel, IOnStarted, IAfterEveryFrame, IOnDestroyed
{
    private Selection? selection;
    private ZOVEntitiesProvider? entitiesProvider;
    private ISelectionNode? cachedChoice;
    private SelectionFiltersData? filters;
    private ZOVSelectionCommand? selectionCommand;
    private InterruptableCommand? interruptableCommand;

    /// <summary>Rises at the end of each frame in which another node became current, or none.</summary>
    public virtual ulong Version { get; private set; }

    public bool HasSelection => selection?.CurrentOffer is not null;

    public bool FiltersActive => ActiveFilters is not null;

    public bool MayAdvance => CurrentChoice is { MayAdvance: true };

    public bool MayCancel => CurrentChoice is { MayCancel: true };

    public ISelectionNode? CurrentChoice => selection?.CurrentChoice;

    private SelectionFiltersData? ActiveFilters => filters is not null && filters.FiltersActive() ? filters : null;

    public void OnStarted()
    {
        selection = Finder.FindOrThrow<Selection>();
        entitiesProvider = Finder.FindOrThrow<ZOVEntitiesProvider>();
    }

    public virtual void AfterEveryFrame()
    {
        // A cancel that only took picks back has ended the command, though its node is still current.
        var choice = CurrentChoice;
        if (choice == cachedChoice && selectionCommand is not { HasLeftNode: true })
            return;

        var wasCancel = choice is not null && choice == cachedChoice?.Parent;
        cachedChoice = choice;
        Version++;
        EndCommand();
        if (entitiesProvider is { Initialized: true })
            filters = entitiesProvider.ZOVEntities.FindSelectionFilters();
        if (choice is null || (filters is not null && filters.AutoSelectActive() && filters.AutoSelectIfNeeded(choice)))
            return;

        selectionCommand = CommandFor(choice, wasCancel);
        interruptableCommand = selectionCommand?.WithInterrupt();
        if (interruptableCommand is not null)
            CommandUtil.Execute(interruptableCommand);
    }

    public void OnDestroyed() => EndCommand();

    /// <summary>Picks the entity, or takes back its pick.</summary>
    public bool AttemptSubmitSelection(EntityID entityId) =>
        ValidateSelection(entityId) && selectionCommand is { } command && command.SubmitSelection(entityId);

    /// <summary>What "confirm" and "skip" do: goes on if the node is satisfied, and else backs out of it if that is allowed.</summary>
    public bool AttemptAdvance()
    {
        if (CurrentChoice is not { } choice)
            return false;

        if (ValidateAdvance() && choice.MayAdvance)
            choice.Root.Advance();
        else if (ValidateCancel() && choice.MayCancel && !choice.CancelWouldPassForcedStep())
            choice.Root.Cancel();
        else
            return false;

        interruptableCommand?.Interrupt();
        return true;
    }

    public bool AttemptCancel() => ValidateCancel() && selectionCommand is { } command && command.CancelSelection();

    /// <summary>Whether the filters allow the entity, or the one that it stands for.</summary>
    public bool ValidateSelection(EntityID entityID) =>
        ActiveFilters is not { } filters
        || filters.CanSelect(entityID, CurrentChoice)
        || (ReferencedBy(entityID) is { } original && filters.CanSelect(original, CurrentChoice));

    public bool ValidateSelection(int choice) => ActiveFilters?.CanSelect(choice, CurrentChoice) ?? true;

    public virtual bool ValidateAdvance() => ActiveFilters?.MustAdvance(CurrentChoice) ?? true;

    public virtual bool ValidateCancel() => ActiveFilters?.CanCancel(CurrentChoice) ?? true;

    /// <summary>Any press may ask this, so it is no error that nothing is to be chosen.</summary>
    public virtual bool EntityIsSelectable(EntityID entityId) => CurrentChoice switch
    {
        IEntityListSelection list => list.AvailableSelections.Contains(entityId) && ValidateSelection(entityId),
        null => false,
        _ => Refuse("Selection current choice does not target entities."),
    };

    public virtual bool EntityIsSelectable(EntityComponent? entity) =>
        entity is null ? Refuse("Entity does not exist.")
        : !selection.IsLive() ? Refuse("Selection does not exist.")
        : EntityIsSelectable(entity.EntityID);

    /// <summary>Whether the offer's root offers the entity, and picking it there leads on to another node.</summary>
    public virtual bool EntityHasLeafSelection(EntityComponent entity, bool recurseAbilities) =>
        selection?.CurrentOffer is IEntityListSelection root
        && root.AvailableSelections.Contains(entity.EntityID)
        && root.PeekNode(entity.EntityID) is not null;

    /// <summary>None without an offer.</summary>
    public ReadOnlyAttribute<T>? GetOfferAttribute<T>(AttributeDefinition<T> attributeDefinition) =>
        selection?.CurrentOffer?.Attributes?.GetAttribute(attributeDefinition);

    protected virtual ZOVSelectionCommand getDefaultEntityListSelectionCommand(IEntityListSelection selection, bool wasCancel) =>
        new ZOVBasicEntityListSelectionCommand(selection, wasCancel);

    private ZOVSelectionCommand? CommandFor(ISelectionNode choice, bool wasCancel)
    {
        if (FlavoredClassFactory.Create<ZOVSelectionCommand>([choice.Kind ?? ""], choice, wasCancel) is { } flavored)
            return flavored;
        if (choice is IEntityListSelection list)
            return getDefaultEntityListSelectionCommand(list, wasCancel);

        Log.Error($"No matching selection command found for {choice.GetType().Name} with Kind {choice.Kind}");
        return null;
    }

    private void EndCommand()
    {
        var running = interruptableCommand;
        (selectionCommand, interruptableCommand) = (null, null);
        running?.Interrupt();
    }

    private EntityID? ReferencedBy(EntityID id) =>
        entitiesProvider!.Entities.TryGetValue(id, out var entity) && entity.TryGetOne<IDComponent<ReferencedEntityID>>() is { } reference
            ? (EntityID)reference.ID
            : null;

    private static bool Refuse(string error)
    {
        Log.Error(error);
        return false;
    }
}
