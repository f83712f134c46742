namespace zyv.core.account.registration;

/// <summary>Who wants an account, and from which service.</summary>
/// <param name="PlatformUrl">The account service, without the path to anything in it.</param>
/// <param name="Client">The game that asks. The service isn't told.</param>
/// <param name="Username">The e-mail address.</param>
public sealed record RegistrationRequest(string PlatformUrl, string Client, string Fullname, string Username, string Password, string ScreenName)
{
    /// <summary>Without the password, for it might be logged.</summary>
    public override string ToString() => $"{nameof(RegistrationRequest)} for {PlatformUrl}";
}
