using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>A side's mark for one of its tricks. It lies over the socket of that trick, unseen until the trick is taken.</summary>
internal sealed class Pip : Component
{
    private const float CardScale = 0.11f;

    private static readonly PanelLook Counting = Paints.Lined(Colour.White, Paints.Round, Paints.Line(Palette.Ink, 2));

    [Authored] private Image mark = null!;
    [Authored] private Panel disc = null!;
    [Authored] private Label points = null!;

    /// <summary>Plays <see cref="Motions.SocketPop"/>.</summary>
    [Authored]
    public Animator Animator { get; private init; } = null!;

    /// <summary>Those of its own side, unless two people have changed seats.</summary>
    public TableSide Colours { set => (mark.Sprite, disc.Colour) = (value.Mark(), value.Colour()); }

    /// <summary>A card below it is small enough to vanish under the mark.</summary>
    [Authored]
    public Transform Anchor { get; private init; } = null!;

    /// <summary>The number of its socket, where that is the one that counts. It stands in place of the side's sign.</summary>
    public int? Points { set => (points.gameObject.IsActive, points.Text) = (value is not null, $"{value}"); }

    public static SceneObject Build(TableSide side)
    {
        var pip = new Pip
        {
            Animator = new Animator { Controller = Motions.SocketPop },
            Anchor = new Transform { LocalScale = Vector3.One * CardScale },
            mark = new Image { BlocksRays = false },
            disc = Parts.Coat(Counting),
            Colours = side,
            points = new Label("", Letters.Display(20), Alignment.Centre) { Wraps = false, BlocksRays = false },
        };
        return new SceneObject("Pip")
        {
            Place.Centre(0, 0), pip, pip.Animator,
            new SceneObject("Mark", active: false)
            {
                Place.Centre(32, 32), pip.mark,
                new SceneObject("Points", active: false) { Place.Centre(34, 34), pip.disc, pip.points },
            },
            new SceneObject("Anchor") { pip.Anchor },
        };
    }
}
