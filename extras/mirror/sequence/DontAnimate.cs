using System.Collections;
using zyv.core.commands;

namespace marro;

/// <summary>Runs another command as it is, under a type that whoever groups commands into flights doesn't know.</summary>
public sealed class DontAnimate(Command innerCommand) : Command
{
    protected override IEnumerator execute()
    {
        foreach (var step in innerCommand)
            yield return step;
    }
}
