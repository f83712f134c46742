/*
 * Builds the button of one challenge with its states inside it at once: an open face, a won face,
 * a lock and a ring. ChallengeProgressionStatusRenderer is given the button, the lock and the won
 * face; SelectedChallengeObject is given the ring's animator parameter and the same
 * SubscriptionProvider that sits on the root. One Skin, shared by both faces and the focus ring,
 * ties their looks to the button's moods.
 */
using ravirorade.challenges;
using ravirorade.dataRenderers;
using ravirorade.menus.behaviours;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;
using zyv.core.data;
using static ravirorade.utils.ZOVConstants;

namespace Tricks.Solo;

/// <summary>One challenge on the ladder: a lock, an arrowhead while it is open, or a tick on brass. A ring goes round the one that is chosen.</summary>
internal static class ChallengeButton
{
    public const float Size = 42;

    /// <summary>
    /// How far the lower edge lies below a face, and also how far a press moves the face, so a
    /// pressed face comes down exactly onto its edge.
    /// </summary>
    private const float Depth = 3;

    private static readonly Colour LockedInk = Palette.Hex(0x8d8062);
    private static readonly PanelLook Locked = Paints.Lined(Palette.Hex(0xe2d3ae), Paints.Round, Paints.Line(LockedInk, 1.8f));
    private static readonly PanelLook ChosenRing = Paints.Lined(null, Paints.Round, new Edge(4, Paints.Teal, -7.5f));

    public static SceneObject Build(ChallengeDifficulties difficulty, ChallengeBranchRenderer branch)
    {
        var (button, skin, provider) = (new Button(), new Skin(), new SubscriptionProvider());
        var open = Face("Open", ButtonLook.Plain, skin, Marks.Icon("play", 22, Palette.Ink).At(Place.Centre(22, 22)));
        var won = Face("Won", ButtonLook.Brass, skin, Marks.Icon("tick", 26, Palette.Ink).At(Place.Centre(26, 26)));
        var locked = new SceneObject("Locked")
        {
            Place.Fill(-0.5f), Parts.Coat(Locked), Marks.Icon("lock", 18, LockedInk).At(Place.Centre(18, 18)), LockedChallenge.Build(difficulty, branch),
        };
        // Starts at alpha 0 and lets rays through, so the ring stays unseen until its animator
        // shows it and takes no clicks meant for the button.
        var chosen = new SceneObject("Chosen")
        {
            RingPlace(), Parts.Coat(ChosenRing), new CanvasGroup { Alpha = 0, BlocksRays = false }, new Animator { Controller = Motions.Mark },
            new SelectedChallengeObject { challengeBranchRenderer = branch, challengeProvider = provider, selectedParam = Motions.Visible },
        };
        return Parts.Control($"{difficulty}", button, skin, open, won)
            .With(provider, new SelectChallengeDifficultyButton { challengeBranchRenderer = branch })
            .With(new ChallengeProgressionStatusRenderer { button = button, lockedObject = locked, completedObject = won })
            .With(chosen, Parts.Focus(skin, Paints.RoundRing, RingPlace()), new SceneObject("Reach") { Place.Fill(-14), new HitArea() }, locked);
    }

    /// <summary>
    /// Goes round face and lower edge together, 1.5 wider at either side and 3 at the bottom: a 42
    /// by 42 button gets a 45 by 45 square, so the round ring stays a circle.
    /// </summary>
    private static RectangleTransform RingPlace() => Place.Fill(-Depth / 2, 0, -Depth / 2, -Depth);

    private static SceneObject Face(string name, ButtonLook look, Skin skin, SceneObject content)
    {
        var (top, lowerEdge) = (Place.Fill(), Parts.Coat(look.LowerEdge));
        skin.Moves(Mood.Pressed, top, down: Depth).Hides(Mood.Disabled, lowerEdge);
        return new SceneObject(name)
        {
            Place.Fill(),
            new SceneObject("Lower edge") { Place.Fill(0, Depth, 0, -Depth), lowerEdge },
            new SceneObject("Face") { top, skin.Coats(look.Rest, (Mood.Hovered, look.Hovered), (Mood.Pressed, look.Pressed)), content },
        };
    }
}
