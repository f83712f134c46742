namespace zyv.core.platform.providers;

/// <summary>A player as lists and menus show one, whether friend, stranger or oneself.</summary>
public interface IUserEntry
{
    string? AccountID { get; }

    /// <summary>The display name with the number that tells players of the same name apart.</summary>
    string Username { get; }

    string ScreenName { get; }
    bool Online { get; }
}
