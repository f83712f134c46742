using System.Collections;

namespace zyv.core.commands;

/// <summary>
/// Lets a command step another routine within its own steps: <c>foreach (var wait in routine) yield return wait;</c>
/// Unlike with a routine that is only yielded, an exception in it then is the command's own. However the loop ends, the
/// routine gets to clean up.
/// </summary>
public static class Stepping
{
    public static Loop GetEnumerator(this IEnumerator routine) => new(routine);

    public struct Loop(IEnumerator routine) : IDisposable
    {
        private bool isUnderWay;

        public readonly object? Current => routine.Current;

        public bool MoveNext() => isUnderWay = routine.MoveNext();

        public readonly void Dispose()
        {
            if (isUnderWay)
                Interruption.Abandon(routine);
            else
                (routine as IDisposable)?.Dispose();
        }
    }
}
