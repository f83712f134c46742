using System.Collections;
using zyv.core.commands;
using zyv.core.session;

namespace zyv.core;

public sealed class LogoutRequest : Request;

/// <summary>Asks its subscribers before a <see cref="Logout"/> that wants to be confirmed.</summary>
public sealed class LogoutEndorser : SubscribableEndorser<LogoutRequest>;

/// <summary>Ends the session and leads to the menus.</summary>
/// <param name="confirmLogout">Whether others may refuse it.</param>
public sealed class Logout(bool confirmLogout) : Command
{
    private readonly bool showLogoutConfirmation = confirmLogout;

    protected override IEnumerator execute()
    {
        var endorser = Finder.FindOrThrow<LogoutEndorser>();
        var request = new LogoutRequest();
        if (showLogoutConfirmation)
            yield return endorser.Endorse(request);

        if (!request.Denied)
        {
            Finder.FindOrThrow<SessionProvider>().Logout();
            yield return CommandUtil.Execute(new ChangeScene(SceneNames.Menus));
        }
        yield return null;
    }
}
