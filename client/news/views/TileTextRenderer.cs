using Stage;
using Stage.UI;
using zyv.core.data;

namespace zyv.core.duzaRozuv.messages;

/// <summary>Writes one of a tile's texts into a label.</summary>
public abstract class TileTextRenderer<TModel> : Subscriber<TModel> where TModel : class
{
    /// <summary>Without one, that of its own object.</summary>
    [Authored]
    public Label? text;

    protected abstract string? Words { get; }

    protected override void onEnable()
    {
        base.onEnable();

        // The language may have changed meanwhile.
        if (Model is not null)
            Write();
    }

    protected override void modelChanged()
    {
        base.modelChanged();
        Write();
    }

    private void Write() => (text = text.OrNone() ?? Get<Label>())!.Text = Words ?? "";
}
