using System.Collections;
using Stage;
using zyv.core.commands;

namespace zyv.core.duzaRozuv;

/// <summary>Lets a button open the alert, as soon as the news are there.</summary>
public abstract class DisplayDuzaRozuvAlertOnSelect : Component
{
    private DuzaRozuvProvider? provider;

    public void Event_DisplayPrompt()
    {
        provider ??= Finder.FindOrThrow<DuzaRozuvProvider>();
        CommandUtil.Execute(new OnceThereAreNews(this, provider, showZorederoAlert));
    }

    public void Event_HidePrompt() => hideZoreDeroAlert();

    protected abstract IEnumerator showZorederoAlert();

    protected abstract void hideZoreDeroAlert();
}
