namespace Stage.UI;

/// <summary>Catches pointers in its rectangle, and shows nothing.</summary>
public class HitArea : Graphic
{
    protected internal override void Paint(Painter painter)
    {
    }
}
