namespace Services;

/// <summary>A player as the services know one.</summary>
public sealed class Account
{
    public required string ID { get; init; }

    public required string Email { get; init; }

    public required string ScreenName { get; init; }

    /// <summary>Four digits, which tell players of the same name apart.</summary>
    public required string ScreenNameID { get; init; }

    public required string Password { get; set; }

    /// <summary>From the last reset. It takes the old one's place when it is first used, so a stranger's reset locks nobody out.</summary>
    public string? NewPassword { get; set; }

    /// <summary>None until the player was asked.</summary>
    public bool? WantsMarketing { get; set; }

    /// <summary>As friends and rankings show it, such as "Ada+1001".</summary>
    public string FullName => $"{ScreenName}+{ScreenNameID}";
}
