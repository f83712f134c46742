using System.Collections;

namespace zyv.core.util;

/// <summary>For components that take part when a <see cref="SetResolutionCommand"/> changes the screen.</summary>
public interface IScreenResizeHandler
{
    /// <summary>The change waits until this routine has ended, however long it takes.</summary>
    IEnumerator PreScreenResize();

    void PostScreenResize();
}
