namespace ravirorade.menus;

/// <summary>One name in a line of players.</summary>
public sealed class PlayerListData
{
    /// <summary>As the player wrote it.</summary>
    public string playerName = "";

    /// <summary>One that texts know by name, or none.</summary>
    public string? style;

    /// <summary>Another name follows.</summary>
    public bool showDivider;

    public bool isTurn;
}
