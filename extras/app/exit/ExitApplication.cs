using System.Collections;
using Stage;
using zyv.core.commands;

namespace zyv.core;

/// <summary>Ends the program in good order. It comes to an end itself only when that is refused.</summary>
/// <param name="forced">Nobody is asked.</param>
public sealed class ExitApplication(bool forced = false) : Command
{
    protected override IEnumerator execute()
    {
        if (!forced)
        {
            var request = new ExitApplicationRequest();
            yield return Finder.FindOrThrow<ExitApplicationEndorser>().Endorse(request);
            if (request.Denied)
                yield break;
        }

        // A mere wish to quit would have the endorser asked once more.
        ExitApplicationControl.GlobalForceQuit();
        while (!Host.Current.HasQuit)
            yield return null;
    }
}
