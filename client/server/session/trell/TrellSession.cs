namespace zyv.core.trellServer;

/// <summary>A session that a server has granted. Its reasons to end hold for every kind of session, the lobby's too.</summary>
public sealed class TrellSession
{
    public enum DisconnectReasons
    {
        UNKNOWN = 0,
        Error = 1,
        Logout = 2,

        /// <summary>The account has logged in elsewhere.</summary>
        DuplicateLogin = 3,
        Timeout = 4,
        DataError = 5,

        /// <summary>The connection was closed under the reader.</summary>
        ReadNull = 6,
    }
}
