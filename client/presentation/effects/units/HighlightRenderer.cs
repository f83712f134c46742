using Stage;

namespace marro.match.hud;

/// <summary>Where effects and views of the table are registered by a key, so that a script can light them up. A key that nobody knows does nothing.</summary>
public sealed class HighlightRenderer : Component
{
    public const string HintInteractive = "Interactive";

    [Authored] internal List<FXHelper> fxHelpers = [];

    private readonly Dictionary<string, ObelView> views = [];
    private readonly HashSet<string> interactionResponders = [];

    /// <summary>One that comes from a pool may register at each spawn.</summary>
    public void RegisterHelper(FXHelper helper)
    {
        if (!fxHelpers.Contains(helper))
            fxHelpers.Add(helper);
    }

    public void RegisterView(string key, ObelView view) => views[key] = view;

    public ObelView? GetView(string viewKey) => views.GetValueOrDefault(viewKey);

    /// <summary>The first that was registered counts.</summary>
    public FXHelper? helperForKey(string key) => fxHelpers.Find(helper => helper.IsLive() && helper.ContainsKey(key));

    public void SetVisible(string key, bool isVisible)
    {
        if (isVisible)
            helperForKey(key)?.FXSpawnAndPersist(key);
        else
            helperForKey(key)?.FXDespawnPersisted(key);
    }

    /// <summary>Whether the key's effect, as long as it is there, shows that the player interacts with something.</summary>
    public void AddInteractionResponder(string key, bool val)
    {
        if (val)
            interactionResponders.Add(key);
        else
            interactionResponders.Remove(key);
    }

    public void RespondToInteraction(bool isInteracting)
    {
        foreach (var key in interactionResponders)
            helperForKey(key)?.GetSpawnedFX(key)?.SetBool(HintInteractive, isInteracting);
    }
}
