using System.Diagnostics.CodeAnalysis;
using zyv.core.platform.authentication;

namespace zyv.core.platform;

public static class PlatformExtensions
{
    /// <summary>Whether it is complete. Whether it is genuine, only the service that signed it can tell.</summary>
    public static bool IsValid([NotNullWhen(true)] this PlatformToken? token) => token is { AccountID: not null, Username: not null, Signature: not null };
}
