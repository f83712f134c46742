using System.Globalization;
using Stage;
using Stage.UI;

namespace marro;

/// <summary>Writes how many cards the mirror has in a pile, however many of them are shown.</summary>
public sealed class PileCountObserver : Observer
{
    [Authored]
    public Label? numberField;

    public override void DirtyUpdate()
    {
        if (parent?.data is { } pile)
            numberField.OrNone()?.Text = pile.Children.Count.ToString(CultureInfo.InvariantCulture);
    }
}
