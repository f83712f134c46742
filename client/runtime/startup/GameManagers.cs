using System.Diagnostics.CodeAnalysis;
using Stage;

namespace zyv.core;

/// <summary>
/// Hands out the managers that sit on its own object, which lives as long as the program. Once the program ends there are
/// none any more.
/// </summary>
public sealed class GameManagers : Component, IOnCreated, IOnDestroyed, IApplicationQuitHandler
{
    private static GameManagers? _instance;

    private readonly Dictionary<Type, IGameManager> registry = [];
    private bool shuttingDown;

    public static GameManagers Get() => _instance ?? throw new InvalidOperationException(
        "GameManager not found. This should be created in main and persist through all scenes. " +
        "Also, make sure to not use in components during Awake in first scene!");

    /// <summary>None once the program ends.</summary>
    public static T? GetMgr<T>() where T : class
    {
        var managers = Get();
        return managers.shuttingDown ? null : managers.GetManager<T>();
    }

    public static bool TryGetMgr<T>([NotNullWhen(true)] out T? manager) where T : class => Get().TryGetManager(out manager);

    public void OnCreated()
    {
        _instance = this;
        if (gameObject.Tag is "" or "Untagged" or "GameManager")
            gameObject.Tag = Finder.TAG;

        foreach (var manager in gameObject.GetAll<IGameManager>())
        {
            if (!registry.TryAdd(manager.GetType(), manager))
                Log.Error($"Duplicate GameManager for type: {manager.GetType().FullName}");
        }
    }

    public void OnDestroyed()
    {
        if (_instance == this)
            _instance = null;
    }

    /// <summary>For a manager that came after this component.</summary>
    public void RegisterManager(IGameManager manager) => registry.Add(manager.GetType(), manager);

    public T GetManager<T>() where T : class => TryGetManager<T>(out var manager)
        ? manager
        : throw new InvalidOperationException($"Could not find GameManager of type {typeof(T).Name}");

    /// <summary>Also by a base class or an interface; then the first that fits.</summary>
    public bool TryGetManager<T>([NotNullWhen(true)] out T? manager) where T : class
    {
        manager = null;
        if (shuttingDown)
            return false;
        if (!registry.TryGetValue(typeof(T), out var found))
        {
            found = registry.Values.FirstOrDefault(candidate => candidate is T);
            if (found is not null)
                registry.Add(typeof(T), found);
        }
        manager = found as T;
        return manager is not null;
    }

    public void HandleApplicationQuit() => shuttingDown = true;
}
