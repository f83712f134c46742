using SkiaSharp;
using Stage;
using Stage.Drawing;
using Tricks.Gallery;
using Tricks.Table;
using tricks.match;

namespace Tests;

/// <summary>Begins with the gallery's table in play, at rest.</summary>
public abstract class TableTest : HeadlessTest
{
    private protected static TableLook Table => Scenes.Find<TableLook>()!;

    [SetUp]
    public void LayTable()
    {
        OpenScene("table", TableGallery.Build);
        Host.RunSeconds(0.5f);
    }

    private protected static CardLook Card(string name) => Scenes.FindAll<CardLook>().Single(card => card.Name == name);

    /// <summary>The pixel of the screen at a point of a card, counted from its middle.</summary>
    protected static Vector2 On(Component card, float x, float y) => Camera.Main!.WorldToScreenPoint(card.transform.PointToWorld(new Vector3(x, y, 0))).XY;

    /// <summary>Sets the flags as the renderers of a match do.</summary>
    private protected static void GiveTurnTo(TableSide player)
    {
        Table.Ring.Pointer.SetBool(TrickMeterCurrentPlayerRotationRenderer.PlayerTurnActive, player == TableSide.Opponent);
        foreach (var side in Enum.GetValues<TableSide>())
            Table.PlateOf(side).Glow.SetBool(TrickMeterCurrentPlayerRotationRenderer.PlayerTurnActive, side == player);
    }

    /// <inheritdoc cref="GiveTurnTo"/>
    protected static void ShowTricks(int own, int opponents)
    {
        foreach (var (side, tricks) in new[] { (TableSide.You, own), (TableSide.Opponent, opponents) })
        {
            Table.Scores.ShowTricks(side, tricks);
            foreach (var (index, pip) in Table.Ring.PipsOf(side).Index())
                pip.Animator.SetBool(TrickMeterPipRenderer.Show, index < tricks);
        }
    }

    protected void Resize(int width, int height)
    {
        (Host.Screen.Width, Host.Screen.Height) = (width, height);
        Host.RunFrames(2);
    }

    protected SKBitmap Picture() => SKBitmap.Decode(Host.TakePicture());
}
