using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Motion;

namespace Tricks.Table;

/// <summary>A side's mark for one of its tricks. It lies over the socket of that trick, unseen until the trick is taken.</summary>
internal sealed class Pip : Component
{
    private const float CardScale = 0.11f;

    [Authored] private Image mark = null!;

    /// <summary>Plays <see cref="Motions.SocketPop"/>.</summary>
    [Authored]
    public Animator Animator { get; private init; } = null!;

    /// <summary>Those of its own side, unless two people have changed seats.</summary>
    public TableSide Colours { set => mark.Sprite = value.Mark(); }

    /// <summary>A card below it is small enough to vanish under the mark.</summary>
    [Authored]
    public Transform Anchor { get; private init; } = null!;

    public static SceneObject Build(TableSide side)
    {
        var pip = new Pip
        {
            Animator = new Animator { Controller = Motions.SocketPop },
            Anchor = new Transform { LocalScale = Vector3.One * CardScale },
            mark = new Image { BlocksRays = false },
            Colours = side,
        };
        return new SceneObject("Pip")
        {
            Place.Centre(0, 0), pip, pip.Animator,
            new SceneObject("Mark", active: false) { Place.Centre(32, 32), pip.mark },
            new SceneObject("Anchor") { pip.Anchor },
        };
    }
}
