using System.Collections;

namespace zyv.core.commands;

/// <summary>Goes on in one of two ways, as a look at the finished command decides.</summary>
public class Either<T>(
    T command,
    Func<T, bool> decision,
    Func<T, IEnumerator> trueCommandGenerator,
    Func<T, IEnumerator> falseCommandGenerator) : Command where T : IEnumerator
{
    protected override IEnumerator execute()
    {
        foreach (var wait in command)
            yield return wait;

        foreach (var wait in decision(command) ? trueCommandGenerator(command) : falseCommandGenerator(command))
            yield return wait;
    }
}
