using System.Collections;
using Stage;
using zyv.core.commands;

namespace zyv.core.duzaRozuv;

/// <summary>Waits for the news, and then shows them. Where none come, nothing happens.</summary>
/// <param name="asker">Whoever wants to see them. Once that is gone, nobody does.</param>
internal sealed class OnceThereAreNews(Component asker, DuzaRozuvProvider provider, Func<IEnumerator> show) : Command
{
    protected override IEnumerator execute()
    {
        while (asker.IsLive() && !provider.Initialized)
            yield return null;
        if (asker.IsLive())
            yield return show();
    }
}
