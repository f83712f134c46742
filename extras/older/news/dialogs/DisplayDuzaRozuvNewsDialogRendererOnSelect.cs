/*
 * Looks up the scene's news dialog at each showing, once the base class has waited for the news,
 * and remembers it so that hiding needs no search.
 */
using System.Collections;
using Stage;
using zyv.core;
using zyv.core.duzaRozuv;

namespace lib.duzarozuv;

/// <summary>Opens the scene's list of news.</summary>
public sealed class DisplayDuzaRozuvNewsDialogRendererOnSelect : DisplayDuzaRozuvTilesOnSelect
{
    private DuzaRozuvNewsTilesDialogRenderer? dialog;

    protected override IEnumerator showDuzaRozuv()
    {
        dialog = Finder.FindOrThrow<DuzaRozuvNewsTilesDialogRenderer>();
        return dialog.Show();
    }

    protected override void hideDuzaRozuv() => dialog.OrNone()?.Hide();
}
