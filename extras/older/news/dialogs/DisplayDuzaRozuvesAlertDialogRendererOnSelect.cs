/*
 * Remembers the alert dialog found at the latest showing, which the base class starts after the
 * news have come; hiding before any showing does nothing.
 */
using System.Collections;
using Stage;
using zyv.core;
using zyv.core.duzaRozuv;

namespace lib.duzarozuv;

/// <summary>Opens the scene's alert.</summary>
public sealed class DisplayDuzaRozuvesAlertDialogRendererOnSelect : DisplayDuzaRozuvAlertOnSelect
{
    private DuzaRozuvAlertDialogRenderer? dialog;

    protected override IEnumerator showZorederoAlert()
    {
        dialog = Finder.FindOrThrow<DuzaRozuvAlertDialogRenderer>();
        return dialog.Show();
    }

    protected override void hideZoreDeroAlert() => dialog.OrNone()?.Hide();
}
