namespace ravirorade.menus;

/// <summary>One name in a line of players.</summary>
public sealed class PlayerListData
{
    public string playerName = "";

    /// <summary>Another name follows.</summary>
    public bool showDivider;

    public bool isTurn;
}
