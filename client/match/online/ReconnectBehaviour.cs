namespace zyv.core.match;

/// <summary>How the player leaves a table whose connection can't be saved.</summary>
public enum ReconnectBehaviour
{
    None = 0,
    ReturnToMainMenu = 1,

    /// <summary>The match goes on, but only a new table can show it.</summary>
    ReloadPlaymat = 2,
}
