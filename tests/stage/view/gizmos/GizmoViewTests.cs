/*
 * Paints a scene with one gizmo line and checks by single pixels where the line appears and, by
 * its colour, whether the component that draws it was told that its object is selected.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;

namespace Tests;

public sealed class GizmoViewTests : StageTest
{
    [Test]
    public void Lines_are_painted_where_the_camera_sees_them_and_the_selected_object_knows_it([Values] bool isSelected)
    {
        var marked = new SceneObject { new Diagonal() }.EnterScene();
        new SceneObject { new Camera { IsOrthographic = true, OrthographicSize = 4 }, new GizmoView { Selected = isSelected ? marked : null } }.EnterScene();

        using var picture = SKBitmap.Decode(Host.TakePicture());

        Assert.That(picture.GetPixel(740, 299), Is.EqualTo(isSelected ? SKColors.Red : SKColors.White));
        // Lower in the same column: the line climbs to the right and must not come here.
        Assert.That(picture.GetPixel(740, 499), Is.EqualTo(SKColors.Black));
    }

    private sealed class Diagonal : Component, IDrawsGizmos
    {
        public void DrawGizmos(bool isSelected)
        {
            Gizmos.Colour = isSelected ? Colour.Red : Colour.White;
            Gizmos.Line(new Vector3(0, 0, 5), new Vector3(2, 2, 5));
        }
    }
}
