using System.Collections;
using Stage;
using Stage.UI;
using vorn.src.menus;
using zyv.core.data;
using zyv.core.duzaRozuv.data;

namespace zyv.core.duzaRozuv;

/// <summary>Lists the news of some types. They are laid out anew at each showing.</summary>
public class DuzaRozuvTilesDialogRenderer : DialogRenderer, IOnStarted
{
    /// <summary>An inactive tile of the dialog, whose copies stand beside it.</summary>
    [Authored]
    public SubscriptionProvider? tileTemplate;

    /// <summary>Without any, all types are listed.</summary>
    [Authored]
    public List<string> tileTypes = [];

    /// <summary>What opens the dialog, if it stays down meanwhile. It can be used only while there is something to list.</summary>
    [Authored]
    public Toggle? dialogToggle;

    protected List<SubscriptionProvider> tiles { get; } = [];

    protected DuzaRozuvProvider provider { get; private set; } = null!;

    public virtual void OnStarted()
    {
        provider = Finder.FindOrThrow<DuzaRozuvProvider>();
        if (dialogToggle.IsLive())
            StartRoutine(KeepToggleInStep(dialogToggle));
    }

    public override void Hide()
    {
        dialogToggle.OrNone()?.IsOn = false;
        clearTiles();
        base.Hide();
    }

    public override void GoBack()
    {
        clearTiles();
        base.GoBack();
    }

    protected override IEnumerator show()
    {
        clearTiles();
        buildTiles();
        yield break;
    }

    protected virtual SubscriptionProvider? getTileTemplate() => tileTemplate.OrNone();

    protected virtual void buildTiles()
    {
        if (getTileTemplate() is not { } template)
            return;
        foreach (var tile in provider.DuzaRozuvData.Where(IsListed))
        {
            var view = template.Copy(template.transform.Parent);
            view.Data = tile;
            view.gameObject.IsActive = true;
            tiles.Add(view);
        }
    }

    protected virtual void clearTiles()
    {
        foreach (var view in tiles)
            view.OrNone()?.gameObject.Destroy();
        tiles.Clear();
    }

    protected static string? TypeOf(DataComposition tile) => tile.TryGetOne<ZoreDeroTypeData>()?.ZoreDeroType;

    private bool IsListed(DataComposition tile) => tileTypes.Count == 0 || tileTypes.Contains(TypeOf(tile)!);

    private IEnumerator KeepToggleInStep(Toggle toggle)
    {
        while (enabled && toggle.IsLive())
        {
            toggle.Interactable = provider.DuzaRozuvData.Any(IsListed);
            yield return Stage.Wait.Seconds(DuzaRozuvProvider.DuzaRozuvDialogUpdateTime);
        }
    }
}
