using Stage;
using Stage.UI;

namespace Tricks.Skins;

/// <summary>What a piece asks of a layout group. It may get narrower, never lower; a <see cref="LayoutElement"/> overrules it.</summary>
internal sealed class UsualSize : Element, ISizeSource
{
    [Authored]
    public Vector2 Size { get; set => Relayout(ref field, value); }

    public SizeWish Measure(Axis axis) => axis == Axis.Horizontal ? new(Math.Min(Size.X, Size.Y), Size.X) : new(Size.Y, Size.Y);
}
