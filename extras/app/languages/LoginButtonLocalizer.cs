using lib.ravirorade.src.localization;
using marro.src.account;
using Stage;

namespace localization;

/// <summary>Lets one button read "Sign in" or "Sign out", whatever key its label has.</summary>
public sealed class LoginButtonLocalizer : AbstractLocalizationSubstitutor
{
    [Authored] public string loggedOutKey = "";
    [Authored] public string loggedInKey = "";

    public override string Substitute(string key) => AccountUtils.IsLoggedIn() ? loggedInKey : loggedOutKey;
}
