namespace Stage;

/// <summary>
/// Changes scenes between two frames, wherever the change was asked for: the old one ends completely before the new one is
/// built.
/// </summary>
internal sealed class SceneChanges(World world)
{
    private readonly Dictionary<string, Func<SceneObject[]>> builds = [];
    private readonly List<SceneLoad> waiting = [];

    public IReadOnlyCollection<string> Names => builds.Keys;

    public void Register(string name, Func<SceneObject[]> build)
    {
        if (!builds.TryAdd(name, build))
            throw new ArgumentException($"There are two scenes named \"{name}\".");
    }

    public bool Exists(string name) => builds.ContainsKey(name);

    public SceneLoad Load(string name, bool replaces)
    {
        if (!Exists(name))
            throw new ArgumentException($"There is no scene \"{name}\". Register it with {nameof(Scenes)}.{nameof(Scenes.Register)}.");
        var load = new SceneLoad(name, replaces);
        waiting.Add(load);
        return load;
    }

    /// <summary>To call between two frames.</summary>
    public void Run()
    {
        // What is asked for by callbacks of a new scene waits for the next time.
        for (var left = waiting.Count; left > 0; left--)
        {
            var load = waiting[0];
            waiting.RemoveAt(0);
            load.MarkReady();
            if (load.IsActivationAllowed)
                Change(load);
            else
                waiting.Add(load);
        }
    }

    private void Change(SceneLoad load)
    {
        if (load.Replaces)
            EndScenes();

        var scene = new Scene(load.Name);
        world.Scenes.Add(scene);
        if (load.Replaces)
            world.ActiveScene = scene;
        try
        {
            world.Enter(builds[load.Name](), scene);
        }
        catch (Exception exception)
        {
            scene.Fault = exception;
            Log.Exception(exception, $"Scene \"{load.Name}\" could not be built");
        }
        load.MarkDone();
        Scenes.RaiseLoaded(load.Name);
    }

    private void EndScenes()
    {
        var ending = world.Scenes.FindAll(scene => scene != world.Survivors);
        world.End(ending);
        world.Scenes.RemoveAll(ending.Contains);
        foreach (var scene in ending)
        {
            if (scene.Name != "")
                Scenes.RaiseUnloaded(scene.Name);
        }
    }
}
