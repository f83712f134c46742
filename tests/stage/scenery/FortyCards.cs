/*
 * Builds a fixed scene out of plain numbers, with nothing random, so that its pictures can be
 * compared. Build places the camera and the table and adds two fans and the flying cards, all made
 * by Card. TableTop and CardFace paint themselves from panels and text. The camera looks from
 * negative z, so a smaller z is nearer to it.
 */
using Stage;
using Stage.Drawing;

namespace Tests;

/// <summary>
/// A table with two fans of twenty cards under a perspective camera, and three more in flight: the scene that pictures of
/// the engine are judged by.
/// </summary>
internal static class FortyCards
{
    private static readonly ByteColour[] Suits = [new(0xf2, 0x8a, 0x11), new(0x7c, 0x97, 0xc4), new(0x66, 0x3c, 0x81), new(0x2c, 0x4f, 0x16)];

    /// <summary>
    /// The objects are returned without having entered a scene; that is left to the caller.
    /// </summary>
    public static SceneObject[] Build()
    {
        var camera = new Camera { FieldOfView = 40, Background = new ByteColour(0x07, 0x18, 0x20) };
        var eye = new SceneObject("Camera", Camera.MainTag) { camera };
        eye.transform.LocalPosition = new Vector3(0, -5.5f, -13);
        eye.transform.LocalRotation = Quaternion.FromEuler(-22, 0, 0);

        var table = new SceneObject("Table") { new TableTop() };
        // Behind the cards, which lie at z 0 or less.
        table.transform.LocalPosition = new Vector3(0, 0, 0.2f);
        return [eye, table, Fan("Near", -3.1f, isOpen: true), Fan("Far", 3.1f, isOpen: false), Flying()];
    }

    /// <summary>
    /// Sets twenty cards on an arc of radius 14 whose centre is below an open fan and above a
    /// closed one. They are 2.2 degrees apart around the middle, 9.5, so the angles run from -20.9
    /// to 20.9.
    /// </summary>
    private static SceneObject Fan(string name, float height, bool isOpen)
    {
        var fan = new SceneObject(name);
        fan.transform.LocalPosition = new Vector3(0, height, 0);
        for (var index = 0; index < 20; index++)
        {
            var side = isOpen ? -1 : 1;
            var card = Card(index, isOpen);
            card.transform.LocalRotation = Quaternion.FromEuler(0, 0, side * (index - 9.5f) * 2.2f);
            // Turns the arm from the centre to the card, then moves the centre away, so a card at
            // angle 0 would lie at the fan's own place. The rotation must be set before, as it is
            // read here. Each card is 0.01 nearer than the one before, which settles which covers
            // which.
            card.transform.LocalPosition =
                card.transform.LocalRotation * new Vector3(0, -side * 14, 0) + new Vector3(0, side * 14, -0.01f * index);
            fan.Add(card);
        }
        return fan;
    }

    private static SceneObject Flying()
    {
        var flying = new SceneObject("Flying");
        for (var index = 0; index < 3; index++)
        {
            // Numbers 7 to 9 give the ranks 8 to 10 in three different suits.
            var card = Card(index + 7, isOpen: true);
            card.transform.LocalPosition = new Vector3(-2.4f + index * 2.2f, 0.2f, -1.2f - index);
            card.transform.LocalRotation = Quaternion.FromEuler(-15 + index * 20, 30 - index * 25, 15 * index);
            flying.Add(card);
        }
        return flying;
    }

    /// <summary>
    /// Ranks run from 1 to 11 and suits through four colours. As 11 and 4 share no factor, a pair
    /// comes back only after 44 numbers, and no two cards of a fan are alike.
    /// </summary>
    private static SceneObject Card(int number, bool isOpen) => new($"Card {number}") { new CardFace(number % 11 + 1, Suits[number % 4], isOpen) };

    private sealed class TableTop : Renderer
    {
        private static readonly PanelLook Lacquer = new()
        {
            Radius = 1,
            Fill = Fill.Radial(
                new Vector2(0.5f, 0.5f), 0.6f, new ColourStop(0, new ByteColour(0x1d, 0x55, 0x60)), new ColourStop(1, new ByteColour(0x0c, 0x29, 0x32))),
            Edges = [new Edge(0.06f, (Colour)new ByteColour(0xe8, 0xb4, 0x4c)), new Edge(0.02f, (Colour)new ByteColour(0xe8, 0xb4, 0x4c), 0.15f)],
        };

        /// <summary>
        /// Centred on the object's origin, as is the area of a card, so positions and rotations
        /// apply to the middle.
        /// </summary>
        public override Rect LocalArea => new(-9, -5.5f, 18, 11);

        public override void Paint(Painter painter) => painter.Panel(LocalArea, Lacquer);
    }

    private sealed class CardFace(int rank, Colour suit, bool isOpen) : Renderer
    {
        private static readonly Colour Ink = new ByteColour(0x1b, 0x18, 0x30);
        private static readonly Colour Ivory = new ByteColour(0xfb, 0xf3, 0xe1);
        private static readonly Colour Lacquer = new ByteColour(0x0c, 0x29, 0x32);
        private static readonly Colour Brass = new ByteColour(0xe8, 0xb4, 0x4c);

        private static readonly PanelLook Paper = new()
        {
            Radius = 0.1f,
            Fill = Ivory,
            Edges = [new Edge(0.025f, Ink)],
            Shadows = [new Shadow(new Colour(0, 0, 0, 0.4f), 0.12f, new Vector2(0, -0.05f))],
        };

        /// <summary>
        /// Depends on the suit and on the side shown, so each card has its own, while all share one
        /// Paper.
        /// </summary>
        private readonly PanelLook window = new()
        {
            Radius = 0.06f,
            Fill = isOpen ? suit : Lacquer,
            Edges = [new Edge(0.02f, isOpen ? Ink : Brass)],
        };

        /// <summary>
        /// Laid out once per card and not at each painting; a closed card has it too but does not
        /// paint it.
        /// </summary>
        private readonly TextLayout index = Typesetter.Shared.Layout(
            $"{rank}", new TextStyle("Open Sans", 0.3f) { Weight = FontWeight.Bold, Colour = Ink });

        public override Rect LocalArea => new(-0.75f, -1.05f, 1.5f, 2.1f);

        public override void Paint(Painter painter)
        {
            painter.Panel(LocalArea, Paper);
            // On an open card the window starts at -0.33 and leaves a strip 0.42 wide at the left,
            // where the rank is painted. What is painted later lies on top, so the paper comes
            // first.
            painter.Panel(isOpen ? new Rect(-0.33f, -0.97f, 1, 1.94f) : LocalArea.Grown(-0.08f), window);
            if (isOpen)
                painter.Text(index, new Vector2(-0.66f, 1));
        }
    }
}
