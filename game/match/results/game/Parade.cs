using System.Collections;
using Stage;
using Stage.Effects;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Rooms;
using Tricks.Skins;

namespace Tricks.Matches;

/// <summary>
/// The clock's figures on the upper edge of the last summary. For a winner they come up from behind it, among stars; for a loser
/// they sleep. Either way it ends in a still picture.
/// </summary>
internal sealed class Parade : Component
{
    private const float SecondsBetweenBursts = 0.2f;

    /// <summary>From the outside in, so that the Monarch stands before all others and comes last.</summary>
    private static readonly (string Suit, string Power, float X, float Scale, bool IsMirrored)[] Cast =
    [
        ("Keys", "Swan", 268, 0.74f, false),
        ("Bells", "Treasure", 1012, 0.62f, true),
        ("Keys", "Woodcutter", 408, 0.82f, false),
        ("Keys", "Quorl", 902, 0.8f, false),
        ("Bells", "Witch", 526, 0.86f, false),
        ("Keys", "Witch", 760, 0.86f, true),
        ("Moons", "Monarch", 640, 1.04f, false),
    ];

    /// <summary>In the order in which they burst.</summary>
    private static readonly (float X, float Y, float Size)[] Stars =
    [
        (150, 90, 36), (1130, 90, 36), (300, 70, 18), (980, 66, 18), (90, 250, 26), (1196, 250, 26), (236, 150, 22), (1068, 150, 24),
    ];

    [Authored] private Transform awake = null!;
    [Authored] private Transform asleep = null!;
    [Authored] private Transform stars = null!;

    /// <param name="rail">The panel's upper edge, in a <see cref="Room.Frame"/>. The panel must lie in front.</param>
    public static SceneObject Build(float rail)
    {
        var parade = new Parade { awake = Place.Fill(), asleep = Place.Fill(), stars = Place.Fill() };
        return new SceneObject("Parade")
        {
            Place.Fill(), parade,
            new SceneObject("Asleep", active: false) { parade.asleep, Dusk(), Troupe(static (_, power) => $"Asleep{power}") },
            new SceneObject("Awake", active: false) { parade.awake, Troupe(static (suit, power) => suit + power) },
            new SceneObject("Stars") { parade.stars, Array.ConvertAll(Stars, star => Star(star.X, star.Y, star.Size)) },
        };

        SceneObject[] Troupe(Func<string, string, string> name) =>
            Array.ConvertAll(Cast, figure => Figures.Standing(name(figure.Suit, figure.Power), figure.X, rail, figure.Scale, figure.IsMirrored));
    }

    public void Sleep() => asleep.gameObject.IsActive = true;

    public IEnumerator Celebrate()
    {
        awake.gameObject.IsActive = true;
        var figures = awake.Children.Cast<RectangleTransform>().ToList();
        figures.ForEach(static figure => figure.gameObject.IsActive = false);
        foreach (var figure in figures)
        {
            Raise(figure);
            yield return this.Rest(Timing.FigureRises.Stagger);
        }
        foreach (var star in stars.Children)
        {
            star.gameObject.IsActive = true;
            star.Children[0].PopUp();
            yield return this.Rest(SecondsBetweenBursts);
        }
    }

    /// <summary>Over clock and room, far beyond the frame, so that it fills a window of any shape.</summary>
    private static SceneObject Dusk() => new("Dusk") { Place.Fill(-4 * Design.Size.X), Parts.Coat(PanelLook.Plain(Palette.Night.At(0.45f))) };

    private static SceneObject Star(float x, float y, float size) => new("Star", active: false)
    {
        Place.TopLeft(x, y, 0, 0), new Particles(Sparkles.Burst),
        new SceneObject("What stays") { Place.Centre(size, size), Parts.Icon("power", size > 25 ? Palette.BrassLight : Palette.Brass) },
    };

    private void Raise(RectangleTransform figure)
    {
        var standing = figure.AnchoredPosition;
        figure.gameObject.IsActive = true;
        Show(0);
        this.Tween(Timing.FigureRises, Show);

        // It swings past its height, not past its place: its feet never leave the panel.
        void Show(float way)
        {
            figure.AnchoredPosition = standing - new Vector2(0, figure.Height * Math.Max(0, 1 - way));
            figure.LocalScale = figure.LocalScale with { Y = Math.Max(1, way) };
        }
    }
}
