using System.Collections;
using marro;
using Stage;
using zyv.core.data;

namespace zyv.core.duzaRozuv;

/// <summary>Places the panel of an alert below its object: one that was published, or one that came with the game.</summary>
public sealed class DuzaRozuvPrefabLoader : Subscriber<DuzaRozuvPrefabData>
{
    public const string Folder = "DuzaRozuv_Alerts";

    private Routine? loading;
    private SceneObject? panel;

    protected override void modelChanged()
    {
        loading?.Stop();
        panel?.Destroy();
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
        panel = template?.Copy(transform);
    }
}
