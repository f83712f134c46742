using System.Collections;
using zyv.core;
using zyv.core.commands;

namespace Tests.Runtime.Commands;

/// <summary>A command that takes some frames and then ends as told.</summary>
public sealed class Ends(ErrorInfo status, int frames = 0) : FailableCommand
{
    protected override ErrorInfo Outcome => Completed ? status : ErrorInfo.NONE;

    protected override IEnumerator execute()
    {
        for (var frame = 0; frame < frames; frame++)
            yield return null;
    }
}
