using marro;
using Stage;
using zyv.core;
using zyv.core.match;
using zyv.core.match.data;

namespace Tests;

/// <summary>
/// A match's services, a pooled card template, and <see cref="Lay"/>, which makes a mirror and a registered pile for each of its
/// piles. These lie in rows, each <see cref="RowDistance"/> above the one before.
/// </summary>
public abstract class TableTest : ClientTest
{
    protected const float CardDistance = Row.CardDistance;
    protected const float RowDistance = 200;

    protected UpdateManager Updates { get; private set; } = null!;

    protected PoolManager Pools { get; private set; } = null!;

    protected ViewManager Views { get; private set; } = null!;

    protected UnitView CardTemplate { get; private set; } = null!;

    protected PlainEntities Mirror { get; private set; } = null!;

    /// <summary>How many requests have been taken from the pool and not given back. A card at rest in a pile has two.</summary>
    protected int RequestsOut => int.Parse(Pools.positions.GetStatistics().Split(':', ',')[1]);

    /// <summary>The cards in the piles' views, written as the mirror writes itself.</summary>
    protected string Shown => string.Join(", ", Mirror.Playmat!.Children.Select(pile =>
        $"{pile.EntityName}:{string.Concat(Pile(pile.EntityName!).views.Select(view => $" {view.data?.EntityName}"))}"));

    [SetUp]
    public void MakeServices()
    {
        CardTemplate = new SceneObject("Card") { new SpriteRenderer() }.Add<UnitView>();
        Updates = new UpdateManager();
        Pools = new PoolManager { PoolDefinitions = [new() { Prefab = CardTemplate.gameObject.Add<PoolableItem>() }] };
        Views = new PlainViewManager { defaultUnit = CardTemplate };
        new SceneObject("Match", Finder.TAG) { new EntitiesProvider(), Updates, Pools, Views }.EnterScene();
    }

    /// <summary>A table such as "Hand: a b c, Trick:", with every card in its place.</summary>
    /// <param name="kindOf">Gives the view for a pile by its name, alone or on an object at rest; none for a <see cref="Row"/>.</param>
    protected void Lay(string table, Func<string, ContainerView?>? kindOf = null)
    {
        MakeMirror(table);
        foreach (var (row, name) in Mirror.Playmat!.Children.Select(pile => pile.EntityName!).Index())
        {
            var pile = kindOf?.Invoke(name) ?? new Row();
            pile.register = true;
            var isOnAnObject = pile.IsActiveAndEnabled;
            var holder = isOnAnObject ? pile.gameObject : new SceneObject { pile };
            holder.Name = name;
            holder.transform.LocalPosition = new Vector3(0, row * RowDistance, 0);
            holder.Add(new PlaymatPileDataProvider { pileName = name });
            holder.EnterScene();
        }
        Views.OnDeserialize();
        Host.RunFrames();
    }

    /// <summary>The mirror alone, without any view.</summary>
    protected void MakeMirror(string table)
    {
        Mirror = new PlainEntities(table.Split(", "));
        EntitiesProvider.Find().Initialize(Mirror);
    }

    /// <summary>Lets that provider choose the paths of all moves. Call it before <see cref="Lay"/>.</summary>
    protected T UsePaths<T>(T provider) where T : PathProvider
    {
        Views.pathGroup = Views.gameObject.Add(provider);
        provider.Init();
        return provider;
    }

    protected ContainerView Pile(string name) => (ContainerView)Views.ViewFor(Mirror[name]);

    protected UnitView Card(string name) => (UnitView)Views.ViewFor(Mirror[name]);

    /// <summary>Reports the entity changed, and lets a frame show it.</summary>
    protected void Report(EntityComponent entity)
    {
        Updates.Add(entity);
        Host.RunFrames();
    }

    private sealed class PlainViewManager : ViewManager
    {
        protected override void init() { }
    }
}
