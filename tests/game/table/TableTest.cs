using SkiaSharp;
using Stage;
using Stage.Drawing;
using Tricks.Gallery;
using Tricks.Table;

namespace Tests;

/// <summary>Begins with the showpiece of a table in play, at rest.</summary>
public abstract class TableTest
{
    protected HeadlessHost Host { get; private set; } = null!;

    private protected static TableLook Table => Scenes.Find<TableLook>()!;

    [SetUp]
    public void LayTable()
    {
        Host = new HeadlessHost();
        Showpieces.Load("table");
        Host.RunSeconds(0.5f);
    }

    [TearDown]
    public void ClearTable()
    {
        var complaints = Host.Logged.Where(entry => entry.Type != LogType.Log).ToList();
        Host.Dispose();
        Assert.That(complaints, Is.Empty);
    }

    private protected static CardLook Card(string name) => Scenes.FindAll<CardLook>().Single(card => card.Name == name);

    /// <summary>The pixel of the screen at a point of a card, counted from its middle.</summary>
    protected static Vector2 On(Component card, float x, float y) => Camera.Main!.WorldToScreenPoint(card.transform.PointToWorld(new Vector3(x, y, 0))).XY;

    protected void Resize(int width, int height)
    {
        (Host.Screen.Width, Host.Screen.Height) = (width, height);
        Host.RunFrames(2);
    }

    protected SKBitmap Picture() => SKBitmap.Decode(Host.TakePicture());
}
