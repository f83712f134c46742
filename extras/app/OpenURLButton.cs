using Stage;
using zyv.core.commands;

namespace marro;

/// <summary>For a button whose wire brings the address.</summary>
public sealed class OpenURLButton : Component
{
    public void OpenMoreInfoUrl(string? url)
    {
        if (!string.IsNullOrEmpty(url))
            CommandUtil.Execute(new OpenURL(url));
    }
}
