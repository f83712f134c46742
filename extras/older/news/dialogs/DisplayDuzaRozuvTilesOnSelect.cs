using System.Collections;
using Stage;
using zyv.core.commands;

namespace zyv.core.duzaRozuv;

/// <summary>Lets a button open the news, as soon as there are any.</summary>
public abstract class DisplayDuzaRozuvTilesOnSelect : Component
{
    private DuzaRozuvProvider? provider;

    public void Event_ShowDuzaRozuv()
    {
        provider ??= Finder.FindOrThrow<DuzaRozuvProvider>();
        CommandUtil.Execute(new OnceThereAreNews(this, provider, showDuzaRozuv));
    }

    public void Event_HideDuzaRozuv() => hideDuzaRozuv();

    protected abstract IEnumerator showDuzaRozuv();

    protected abstract void hideDuzaRozuv();
}
