using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>What a screen knows about a row, and its control doesn't. It also rules the hairline between two plain rows.</summary>
internal sealed class ListRow : Graphic
{
    private static readonly PanelLook Hairline = PanelLook.Plain(Palette.BrassDark.At(0.35f));

    public ListRow() => BlocksRays = false;

    /// <summary>It is about the player.</summary>
    public bool IsOwn
    {
        get => Skin.Has(Mood.Own);
        set => Skin.Insist(Mood.Own, value);
    }

    /// <summary>To be set only where the row is no toggle.</summary>
    public bool IsChosen
    {
        get => Skin.Has(Mood.On);
        set => Skin.Insist(Mood.On, value);
    }

    /// <summary>To the row above.</summary>
    [Authored]
    public float Gap { get; init; }

    protected override Rect PaintedArea => Rectangle.Area.Grown(Gap);

    private Skin Skin => Get<Skin>()!;

    private bool IsPlain => IsActiveAndEnabled && !IsOwn && !IsChosen && !Skin.Has(Mood.Hovered) && !Skin.Has(Mood.Focused);

    /// <summary>Rows that hide for a while don't count.</summary>
    private ListRow? Above
    {
        get
        {
            var index = transform.Index - 1;
            while (index >= 0 && !transform.Parent!.Children[index].gameObject.IsActive)
                index--;
            return index >= 0 ? transform.Parent!.Children[index].Get<ListRow>() : null;
        }
    }

    protected override void Paint(Painter painter)
    {
        var area = Rectangle.Area;
        if (IsPlain && Above is { IsPlain: true })
            painter.Panel(new Rect(area.Left + 10, area.Top + Gap / 2 - 1, area.Width - 20, 1.2f), Hairline);
    }
}
