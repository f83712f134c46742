using System.Collections;
using Stage.Animation;
using zyv.core;
using zyv.core.commands;

namespace vorn.src.menus;

/// <summary>Shows one of the scene's indicators while a command runs. Where the scene has no such icon, the command simply runs.</summary>
public static class DecoratorExtensions
{
    // Long enough to be read as "don't switch off now".
    private const int DiskIconSeconds = 3;

    /// <summary>The scene must have a spinner. The blocking one takes over from the other, within this call.</summary>
    public static IFailable WithSpinner(this IEnumerator command, VornSpinner.Type type = VornSpinner.Type.Blocking)
    {
        var spinner = Finder.FindOrThrow<VornSpinner>();
        var animator = spinner.AnimatorFor(type) ?? throw new InvalidOperationException($"{spinner} has no animator for the type {type}.");
        if (type == VornSpinner.Type.Blocking)
            spinner.ShowNonBlocking(false);
        return Showing(animator, command);
    }

    /// <summary>With an icon it takes three seconds at least; the command itself is not delayed.</summary>
    public static Command WithDiskAccessIcon(this IEnumerator command) =>
        Finder.TryFind<DiskAccessIcon>(out var icon) ? Showing(icon.Animator, command, DiskIconSeconds) : command.AsCommand();

    /// <summary>Keys and gamepads are blocked from this call on, until the command ends.</summary>
    public static Command WithConnectivityIcon(this IEnumerator command)
    {
        if (!Finder.TryFind<ConnectivityIcon>(out var icon))
            return command.AsCommand();
        icon.Block(true);
        return RunAndUnblock().AsCommand();

        IEnumerator RunAndUnblock()
        {
            try
            {
                foreach (var wait in Showing(icon.Animator, command))
                    yield return wait;
            }
            finally
            {
                icon.Block(false);
            }
        }
    }

    private static FailableCommand Showing(Animator animator, IEnumerator command, int leastSeconds = 0) =>
        command.WithAnimationParameter(animator, DialogRenderer.VisibleParameter, true, leastSeconds);
}
