using Stage;
using zyv.core.commands;

namespace marro;

/// <summary>A link in a template, which knows its own address.</summary>
public sealed class URLObjectBehaviour : Component
{
    [Authored]
    internal string? url;

    public void Event_OpenURL()
    {
        if (!string.IsNullOrEmpty(url))
            CommandUtil.Execute(new OpenURL(url));
    }
}
