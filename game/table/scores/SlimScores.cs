/*
 * Cross-fades two compact score lines with the plates through one tween: whatever alpha the lines
 * have, the plates get the rest up to 1. Come fades the lines in at once. Go first waits in a
 * routine, so a Come within that time keeps them up without a flicker. Both cancel a pending wait
 * before they start anew. Write fills in a line whether or not it can be seen.
 */
using System.Collections;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>Both players' tricks and points, a line each. It stands in for the plates while a large card takes their room.</summary>
internal sealed class SlimScores : Component
{
    /// <summary>Longer than <see cref="LargeCard.SecondsBeforeShown"/>, so that the plates stay away from one card of a hand to the next.</summary>
    public const float SecondsLingering = 0.8f;

    private const float SecondsToCome = 0.1f;
    private const float SecondsToGo = 0.25f;

    [Authored] private CanvasGroup plates = null!;
    [Authored] private CanvasGroup lines = null!;
    [Authored] private Line own = null!;
    [Authored] private Line opponents = null!;
    private Tween? fading;
    private Routine? lingering;

    /// <summary>
    /// Stays true through the wait and the whole fade out, until the alpha reaches 0.
    /// </summary>
    public bool IsInSight => lines.Alpha > 0;

    /// <param name="plates">What fades out as this fades in.</param>
    public static SceneObject Build(CanvasGroup plates)
    {
        // The lines start hidden, while the plates keep the alpha they came with until the first
        // fade.
        var scores = new SlimScores { plates = plates, lines = new CanvasGroup { Alpha = 0 } };
        return new SceneObject("Slim scores")
        {
            Place.Centre(300, 62), scores, scores.lines, Parts.Coat(Surfaces.Plate),
            Line.Build(y: -13).Its(out scores.opponents), Line.Build(y: 13).Its(out scores.own),
        };
    }

    /// <param name="colours">Those of its own side, unless two people have changed seats.</param>
    public void Write(TableSide side, TableSide colours, string name, int tricks, int points) =>
        (side == TableSide.You ? own : opponents).Write(colours, name, tricks, points);

    public void Come()
    {
        lingering?.Stop();
        FadeTo(1, SecondsToCome);
    }

    public void Go()
    {
        // Each call starts the full wait again: a second Go after 0.5 seconds puts the fade off to
        // 1.3 seconds after the first.
        lingering?.Stop();
        lingering = StartRoutine(LingerAndGo());
    }

    private IEnumerator LingerAndGo()
    {
        yield return Wait.Seconds(SecondsLingering);
        FadeTo(0, SecondsToGo);
    }

    private void FadeTo(float alpha, float seconds)
    {
        // The routine ends once it has started the fade, so stopping it can't halt the tween.
        // Without this line two tweens could write both alphas at once. The new one sets out from
        // the current alpha: with the lines at 0.3, the plates are at 0.7.
        fading?.Stop();
        fading = this.Tween(() => lines.Alpha, value => (lines.Alpha, plates.Alpha) = (value, 1 - value), alpha, seconds);
    }

    private sealed class Line : Component
    {
        [Authored] private Image mark = null!;
        [Authored] private Label playerName = null!;
        [Authored] private Label tricks = null!;
        [Authored] private Label points = null!;

        /// <summary>
        /// Of the 276 across, the mark takes 20, three gaps take 18 and the points at least 80. The
        /// name gets what the tricks then leave.
        /// </summary>
        public static SceneObject Build(float y)
        {
            var line = new Line
            {
                mark = new Image { BlocksRays = false },
                playerName = Texts.Fitted("", Letters.Display(16).In(Palette.Porcelain), Alignment.Left),
                tricks = Texts.Fitted("", Letters.Text(15).In(Palette.Porcelain), Alignment.Right),
                points = Texts.Fitted("", Letters.Text(15, FontWeight.SemiBold), Alignment.Right),
            };
            line.playerName.IsRaw = true;
            return new SceneObject("Line")
            {
                Place.Centre(276, 30, y: y), line, new HorizontalLayout { Spacing = 6, Alignment = Alignment.Centre },
                new SceneObject("Mark") { LayoutElement.Fixed(20, 20), line.mark },
                new SceneObject("Name") { new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 }, line.playerName },
                new SceneObject("Tricks") { line.tricks },
                new SceneObject("Points") { new LayoutElement { MinWidth = 80 }, line.points },
            };
        }

        /// <summary>
        /// The colours reach only the mark and the points; name and tricks keep the one from Build.
        /// </summary>
        public void Write(TableSide colours, string name, int tricksTaken, int score)
        {
            (mark.Sprite, points.Colour) = (colours.Mark(), colours.Colour());
            (playerName.Text, tricks.Text, points.Text) = (name, TableWords.Tricks(tricksTaken), TableWords.Points(score));
        }
    }
}
