using Stage;
using zyv.core;

namespace marro.match.hud;

/// <summary>Lets a script show and hide parts of the table that it knows only by a key.</summary>
public sealed class SetObjectActiveController : Component
{
    private readonly Dictionary<string, SceneObject> table = [];

    /// <summary>Fails if the key is taken.</summary>
    public void Register(string key, SceneObject target) => table.Add(key, target);

    public void EnableObject(string key, bool active)
    {
        if (table.TryGetValue(key, out var target))
            target.OrNone()?.IsActive = active;
        else
            Log.Error($"Set Active Object Controller Missing Key: {key}");
    }
}

/// <summary>Files its object with the scene's <see cref="SetObjectActiveController"/>, if there is one.</summary>
public sealed class SetObjectActiveRenderer : Component, IOnCreated
{
    [Authored]
    public string key = "";

    public void OnCreated() => Finder.TryFind<SetObjectActiveController>()?.Register(key, gameObject);
}
