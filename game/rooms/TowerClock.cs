/*
 * Builds a clock from a face and two hands, which the Time setter turns about their centres. Build
 * sets a resting time; whoever holds the component can set another.
 */
using Stage;
using Stage.UI;
using Tricks.Skins;

namespace Tricks.Rooms;

/// <summary>The clock behind the figures. Its hands rest where they leave the figures' heads free, unless it is told the time.</summary>
internal sealed class TowerClock : Component
{
    public const float Size = 740;

    [Authored] private Transform hourHand = null!;
    [Authored] private Transform minuteHand = null!;

    public TimeOnly Time
    {
        set
        {
            // The minutes carry the hour hand onwards: 1:53 gives (1 + 53/60) * 30 = 56.5 degrees,
            // and the minute hand 53 * 6 = 318.
            hourHand.LocalRotation = Clockwise((value.Hour + value.Minute / 60f) * 30);
            minuteHand.LocalRotation = Clockwise(value.Minute * 6);
        }
    }

    public static SceneObject Build(float scale = 1)
    {
        // Time comes last because initialisers run in written order and its setter needs both
        // hands.
        var clock = new TowerClock { hourHand = Place.Centre(40, 340), minuteHand = Place.Centre(48, 470), Time = new TimeOnly(1, 53) };
        var place = Place.Centre(Size, Size);
        place.LocalScale = Vector3.One * scale;
        return new SceneObject("Clock")
        {
            place, clock, Parts.Picture("rooms/clock"),
            new SceneObject("Hour hand") { clock.hourHand, Parts.Picture("rooms/hour-hand") },
            new SceneObject("Minute hand") { clock.minuteHand, Parts.Picture("rooms/minute-hand") },
        };
    }

    /// <summary>
    /// A positive turn about z runs anticlockwise, hence the minus.
    /// </summary>
    private static Quaternion Clockwise(float degrees) => Quaternion.FromEuler(0, 0, -degrees);
}
