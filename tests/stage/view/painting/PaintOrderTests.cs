/*
 * Checks the order in which the sprites before a camera are painted, from the first to the one on
 * top, and which are left out. Card puts a named white card into the scene; Order asks a new
 * PaintOrder and joins the names, so a test compares one string. Changes to cards or camera must
 * come before the call of Order.
 */
using Stage;
using Stage.Drawing;

namespace Tests;

public class PaintOrderTests
{
    private HeadlessHost host = null!;
    private Camera camera = null!;

    [SetUp]
    public void MakeCamera()
    {
        host = new HeadlessHost();
        camera = new SceneObject("Camera").EnterScene().Add<Camera>();
        camera.transform.Position = new Vector3(0, 0, -10);
    }

    [TearDown]
    public void EndHost() => host.Dispose();

    [Test]
    public void The_nearer_one_covers_the_other_whatever_came_first()
    {
        Card("near", new Vector3(0, 0, -1));
        Card("far", new Vector3(0.5f, 0, 1));
        Card("middle", new Vector3(0.2f, 0.2f, 0));

        Assert.That(Order(), Is.EqualTo("far middle near"));
    }

    [Test]
    public void A_higher_sorting_order_wins_over_distance_and_the_later_one_over_its_equal()
    {
        // Farther away than the other two, it still comes last.
        Card("behind but above", new Vector3(0, 0, 5)).SortingOrder = 1;
        Card("first", Vector3.Zero);
        Card("second", Vector3.Zero);

        Assert.That(Order(), Is.EqualTo("first second behind but above"));
    }

    [Test]
    public void Neighbours_in_a_tilted_fan_never_swap()
    {
        // Leaning back, the lower half of a card is nearer than the middle of the card that covers it.
        var hand = new SceneObject("Hand").EnterScene();
        hand.transform.LocalRotation = Quaternion.FromEuler(50, 0, 0);
        for (var index = 0; index < 9; index++)
        {
            var card = Card($"{index}", Vector3.Zero).transform;
            card.SetParent(hand.transform, keepWorldPose: false);
            card.LocalRotation = Quaternion.FromEuler(0, 0, 32 - 8 * index);
            // Sets the cards on an arc of radius 3, each 0.01 nearer than the one before. The tilt
            // outweighs this: the middle of card 0 lies about 0.46 lower in the hand than that of
            // card 4, hence about 0.35 nearer, so sorting by the distance of the middles would put
            // it on top.
            card.LocalPosition = card.LocalRotation * new Vector3(0, 3, 0) + new Vector3(0, -3, -0.01f * index);
        }

        Assert.That(Order(), Is.EqualTo("0 1 2 3 4 5 6 7 8"));
    }

    [Test]
    public void What_lies_behind_the_camera_or_is_hidden_from_it_is_left_out()
    {
        Card("behind", new Vector3(0, 0, -12));
        Card("elsewhere", new Vector3(40, 0, 0));
        Card("hidden layer", Vector3.Zero).gameObject.Layer = 3;
        Card("disabled", Vector3.Zero).enabled = false;
        Card("faded", Vector3.Zero).Colour = Colour.Transparent;
        Card("seen", Vector3.Zero);
        // Takes out layer 3 and keeps the others. Each card but the last is left out for a reason
        // of its own, so a missing check shows by its name.
        camera.CullingMask = ~(1 << 3);

        Assert.That(Order(), Is.EqualTo("seen"));
    }

    private static SpriteRenderer Card(string name, Vector3 position)
    {
        var card = new SceneObject(name).EnterScene().Add<SpriteRenderer>();
        card.transform.Position = position;
        // At half a pixel per unit the card is 2 by 2.8 units, large enough for shifted cards to
        // overlap.
        card.Picture = new Sprite(PictureLoader.Shared.FromPixels(name, 1, 1, [new ByteColour(255, 255, 255)]), new Rect(0, 0, 1, 1.4f))
        {
            PixelsPerUnit = 0.5f,
        };
        return card;
    }

    private string Order() => string.Join(' ', new PaintOrder().Find(camera).Select(seen => ((Component)seen.Sheet).Name));
}
