/*
 * Shows the spinner of the given type, waits, and hides it again.
 */
using System.Collections;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;

namespace vorn.src.ui.commands;

/// <summary>Shows the scene's spinner for some seconds of game time.</summary>
public sealed class ShowSpinner(float time, VornSpinner.Type type) : Command
{
    public float Time { get; } = time;

    public VornSpinner.Type Type { get; } = type;

    protected override IEnumerator execute()
    {
        var spinner = Finder.FindOrThrow<VornSpinner>();
        spinner.Show(Type, true);
        try
        {
            yield return Wait.Seconds(Time);
        }
        finally
        {
            // Stands in a finally block so that the spinner is also hidden when the enumerator is
            // disposed during the wait.
            spinner.Show(Type, false);
        }
    }
}
