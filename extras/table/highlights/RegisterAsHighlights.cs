using marro.match.hud;
using Stage;
using zyv.core;

namespace marro;

/// <summary>Beside a view of a pooled object: makes it known to the <see cref="HighlightRenderer"/> under a key, whenever it is spawned.</summary>
public sealed class RegisterViewAsHighlight : Component, IOnCreated
{
    [Authored]
    public string viewKey = "";

    void IOnCreated.OnCreated() => GetAbove<PoolableItem>()!.OnSpawn.Add(Register);

    private void Register(PoolableItem spawned)
    {
        var view = Get<ObelView>()!;
        view.InitProperties();
        Finder.FindOrThrow<HighlightRenderer>().RegisterView(viewKey, view);
    }
}

/// <summary>On or below a pooled object: offers its effects to the whole table, whenever it is spawned.</summary>
public sealed class RegisterFxAsHighlights : Component, IOnCreated
{
    [Authored]
    public FXHelper? highlights;

    void IOnCreated.OnCreated() => GetAbove<PoolableItem>()?.OnSpawn.Add(Register);

    private void Register(PoolableItem spawned)
    {
        if (highlights.IsLive())
            Finder.FindOrThrow<HighlightRenderer>().RegisterHelper(highlights);
    }
}
