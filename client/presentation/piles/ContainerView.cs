using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace marro;

/// <summary>
/// A pile: it makes a view for each child of its entity, keeps them in order, and files for each a request for its slot. From then
/// on it doesn't follow the mirror by itself: moves take cards out and put them in. Derived classes say where the slots lie.
/// </summary>
public partial class ContainerView : EntityView
{
    /// <summary>Whether the <see cref="ViewManager"/> knows the pile and the cards that it makes. Only then do moves find them.</summary>
    [Authored]
    public bool register;

    /// <summary>What the cards sit below; the view's own transform, unless set.</summary>
    [Authored]
    public Transform? container;

    /// <summary>What paths and effects call the pile; its entity's name, unless set.</summary>
    [Authored]
    public string destinationID = "";

    /// <summary>The layer of the slots' requests.</summary>
    [Authored]
    public int moveLayer = MoveLayers.Default;

    /// <summary>A template for the provider of its paths. Without one it takes that on its own object, or the view manager's.</summary>
    [Authored]
    public PathProvider? pathGroup;

    private PathProvider? pathProviderInstance;
    private UnitViewProvider? viewProvider;

    /// <summary>Runs the commands that the pile starts. There from the first binding on.</summary>
    public CommandExecutor ce { get; private set; } = null!;

    private ViewManager Registry => vm ?? Finder.FindOrThrow<ViewManager>();

    /// <summary>Despawns the cards that it holds, and makes those of the new entity.</summary>
    public override void Init(EntityComponent? entity, EntityView? parent)
    {
        reset();
        base.Init(entity, parent);
        ce = Finder.FindOrThrow<CommandExecutor>();
        pathProviderInstance ??= MakeOwnPathProvider() ?? vm?.pathGroup;
        viewProvider ??= MakeViewProvider();
        container ??= t;

        // Its observers must also hear of a binding that leaves it empty.
        um?.Add(this);
        if (entity is null)
            return;

        if (register)
            Registry.AddView(this);
        CreateViews(entitiesToCreateOnInit(), null);
    }

    /// <summary>Leaves it empty and unbound.</summary>
    public void Reset() => Init(null, null);

    /// <summary>Makes and adds a view for each entity; without slots, after those that it holds.</summary>
    public virtual void CreateViews(IReadOnlyList<EntityComponent> entities, IReadOnlyList<int>? slots)
    {
        for (var i = 0; i < entities.Count; i++)
            AddView(createView(entities[i]), slots?[i] ?? views.Count);
        LayoutViews();
    }

    /// <inheritdoc cref="createView"/>
    public UnitView CreateView(EntityComponent entity) => createView(entity);

    public void AddPathToContext(MoveContext context) => pathProviderInstance.OrNone()?.AddPathToContext(context);

    /// <summary>A bound view, which the pile doesn't hold until it is added.</summary>
    protected virtual UnitView createView(EntityComponent entity)
    {
        var view = (viewProvider ??= MakeViewProvider()).GetUnitView(entity) ?? throw new InvalidOperationException(
            $"The pile \"{Name}\" has no template for its cards. Set {nameof(ViewManager)}.{nameof(ViewManager.defaultUnit)}.");
        view.Init(entity, this);
        view.t.SetParent(ContainerForViewAndSlot(view, NoSlot), keepWorldPose: false);
        if (register)
            Registry.AddView(view);
        return view;
    }

    protected virtual IReadOnlyList<EntityComponent> entitiesToCreateOnInit() => [.. data!.Children];

    /// <summary>Before every binding: gives up its registration and all its cards.</summary>
    protected virtual void reset()
    {
        Unregister(data, this);
        while (views.Count > 0)
        {
            var view = views[0];
            Unregister(LetGo(view), view);
            view.poolable.Despawn();
        }
    }

    private void Unregister(EntityComponent? entity, EntityView view)
    {
        if (register && entity is not null && vm?.TryViewFor(entity.EntityID) == view)
            vm.RemoveView(entity.EntityID);
    }

    private PathProvider? MakeOwnPathProvider()
    {
        var provider = !pathGroup.IsLive() ? Get<PathProvider>()
            : pathGroup.gameObject == gameObject ? pathGroup
            : pathGroup.Copy(t);
        provider?.Init();
        return provider;
    }

    private UnitViewProvider MakeViewProvider()
    {
        var provider = this.GetComponentForced<UnitViewProvider>();
        provider.Init(this);
        return provider;
    }
}
