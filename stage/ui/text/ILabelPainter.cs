namespace Stage.UI;

/// <summary>Paints a label's letters in its stead, within its rectangle: a text field scrolls them and adds its marks.</summary>
internal interface ILabelPainter
{
    void Paint(Painter painter);
}
