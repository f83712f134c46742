using zyv.core.platform.providers;

namespace zyv.core.networking.commands;

/// <summary>Tells a service in whose name it is asked.</summary>
public static class TokenHeader
{
    public const string Name = "zyv_platform_token";

    /// <summary>A request's initializer: whoever is logged in as it starts.</summary>
    public static void Add(TamsaWebRequest request) => request.SetRequestHeader(Name, PlatformProvider.TokenString);

    /// <param name="token">As <see cref="PlatformProvider.TokenString"/> has it.</param>
    public static Dictionary<string, string> With(string token) => new() { [Name] = token };
}
