using Stage;

namespace ravirorade.menus;

/// <summary>Names the players of a game that is under way, such as one of a list to be continued.</summary>
public sealed class PlayerListRenderer : Component
{
    [Authored] internal PlayerListRendererView listItemPrefab = null!;
    [Authored] internal Transform container = null!;

    private readonly List<PlayerListRendererView> renderers = [];

    public void Init(List<PlayerListData> listData)
    {
        foreach (var row in renderers)
            row.gameObject.Destroy();
        renderers.Clear();
        foreach (var player in listData)
        {
            var row = listItemPrefab.Copy(container);
            renderers.Add(row);
            row.Init(player);
        }
    }
}
