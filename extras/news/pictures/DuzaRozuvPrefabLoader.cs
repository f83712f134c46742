using System.Collections;
using marro;
using Stage;
using zyv.core.data;

namespace zyv.core.duzaRozuv;

/// <summary>Places the panel of an alert, if it has one: that was published, or came with the game.</summary>
public sealed class DuzaRozuvPrefabLoader : Subscriber<DuzaRozuvPrefabData>
{
    public const string Folder = "DuzaRozuv_Alerts";

    /// <summary>Where the panel goes, and inactive without one. If the scene has none, it goes below this object.</summary>
    [Authored]
    public SceneObject? container;

    private Routine? loading;
    private SceneObject? panel;

    protected override void modelChanged()
    {
        loading?.Stop();
        panel?.Destroy();
        container.OrNone()?.IsActive = false;
        loading = StartRoutine(Load(Model.ImageName ?? ""));
    }

    private IEnumerator Load(string name)
    {
        SceneObject? template = null;
        if (Finder.TryFind<BroadcastContentProvider>(out var published))
        {
            yield return Stage.Wait.Until(() => published.InitializedAssets);
            var load = published.BroadcastedAssets?.LoadPanel(name);
            yield return load;
            template = load?.Asset;
        }
        template ??= Assets.Load<SceneObject>($"{Folder}/{name}");
        panel = template?.Copy(container.OrNone()?.transform ?? transform);
        container.OrNone()?.IsActive = panel is not null;
    }
}
