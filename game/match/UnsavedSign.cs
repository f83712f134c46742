using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Motion;
using Tricks.Skins;
using zyv.core;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>
/// Says that the disk refuses the game at this table, until it takes it. Play goes on, and the player can make room meanwhile. It
/// stands where an online match, which no disk here keeps, has its <see cref="ConnectionSigns"/>.
/// </summary>
internal sealed class UnsavedSign : Component, IEveryFrame
{
    [Authored]
    public Animator Animator { get; init; } = null!;

    private SaveMetaDataProvider Saves => field ??= Finder.FindOrThrow<SaveMetaDataProvider>();

    private MatchModel Match => field ??= MatchModel.Find();

    public static SceneObject Build()
    {
        var coming = ConnectionSigns.Coming(after: 0);
        return new SceneObject("Not saved")
        {
            Place.Fill(), coming, new UnsavedSign { Animator = coming }, ConnectionSigns.Alert("save", "match.unsaved").At(ConnectionSigns.BesideButtons),
        };
    }

    public void EveryFrame() => Animator.SetBool(Motions.Visible, Match.GameID is { } game && Saves.IsUnsaved(game));
}
