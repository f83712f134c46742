using System.Collections;
using Networking.eventtriggers.clientactions;
using zyv.core.commands;

namespace marro;

/// <summary>Ends at once and shows nothing. A script written for a table with such arrows can run all the same.</summary>
public sealed class ShowArrowCommand(ShowArrow message) : Command
{
    public ShowArrow Message => message;

    protected override IEnumerator execute()
    {
        yield break;
    }
}

/// <inheritdoc cref="ShowArrowCommand"/>
public sealed class HideArrowCommand(HideArrow message) : Command
{
    public HideArrow Message => message;

    protected override IEnumerator execute()
    {
        yield break;
    }
}
