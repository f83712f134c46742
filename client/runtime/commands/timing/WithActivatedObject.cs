using System.Collections;
using Stage;

namespace zyv.core.commands;

/// <summary>Shows an object, such as a spinner, while a command runs longer than some seconds of game time.</summary>
public class WithActivatedObject(IEnumerator command, SceneObject spinner, float after) : Command
{
    protected override IEnumerator execute()
    {
        var start = Clock.Time;
        try
        {
            foreach (var wait in command)
            {
                if (after < Clock.Time - start && spinner.IsLive())
                    spinner.IsActive = true;
                yield return wait;
            }
        }
        finally
        {
            if (spinner.IsLive())
                spinner.IsActive = false;
        }
    }
}
