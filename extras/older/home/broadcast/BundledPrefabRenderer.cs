using System.Collections;
using marro;
using Stage;
using Stage.Animation;
using zyv.core;

namespace vorn.src.menus;

/// <summary>Shows a panel that was published after the game. Without one it stays empty.</summary>
public class BundledPrefabRenderer : DialogRenderer
{
    /// <summary>Where the panel goes; without one, below this object.</summary>
    [Authored] protected internal Transform? container;

    private AssetLoad<SceneObject>? template;
    private string? cachedName;

    public SceneObject? instance { get; private set; }

    private bool IsThere => template is { IsDone: false } or { Asset.IsDestroyed: false };

    /// <summary>Before <see cref="Show"/>. Ask again if the panel wasn't there: its bundle may have come since.</summary>
    /// <returns>Whether there is such a panel. Its picture may still be on the way.</returns>
    public bool Configure(string name)
    {
        if (name != cachedName || !IsThere)
        {
            template = Finder.TryFind<BroadcastContentProvider>()?.BroadcastedAssets?.LoadPanel(name.ToLowerInvariant());
            cachedName = IsThere ? name : null;
        }
        if (!IsThere)
            Log.Error($"Failed to load prefab {name}");
        return IsThere;
    }

    public override IEnumerator Show()
    {
        yield return template;
        DestroyInstance();
        if (IsThere)
        {
            instance = template!.Asset!.Copy(container.OrNone() ?? transform);
            if (!animator.IsLive())
                animator = instance.GetBelow<Animator>()!;
        }
        yield return base.Show();
    }

    /// <summary>However it is left. The panel fades with the dialog.</summary>
    public override IEnumerator HideAndWait()
    {
        yield return base.HideAndWait();
        if (!Visible)
            DestroyInstance();
    }

    private void DestroyInstance()
    {
        instance?.Destroy();
        instance = null;
    }
}

/// <summary>The message of the day, if one was published as a panel.</summary>
public class BundledMOTDRenderer : BundledPrefabRenderer;
