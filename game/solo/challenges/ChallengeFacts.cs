/*
 * Shows the chosen challenge as four lines of icon and words, in two columns. Build puts the same
 * label instances into the scene and into the subscriber's fields, so dirtyUpdate only has to set
 * their text. The length is the exception: its label goes to a TricksGameLengthRenderer, and this
 * class doesn't write it.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.menus.challenges;
using tricks.vesk;
using Vesk;
using Vesk.utils.localization;
using zyv.core.data;

namespace Tricks.Solo;

/// <summary>The numbers of the chosen challenge, in words: its goal and length, the computer's level, and who has a head start.</summary>
internal sealed class ChallengeFacts : VersionedSubscriber<SelectedData<MatchInitData>>
{
    private const float LineHeight = 28;
    private const float FirstColumn = 232;

    [Authored] private Label goal = null!;
    [Authored] private Label opponent = null!;
    [Authored] private Label headStart = null!;

    public static SceneObject Build()
    {
        var (facts, length) = (new ChallengeFacts { goal = Words(), opponent = Words(), headStart = Words() }, Words());
        return new SceneObject("Facts")
        {
            facts, new TricksGameLengthRenderer { gameLength = length },
            Fact("trophy", facts.goal).At(Place.TopLeft(0, 0, FirstColumn, LineHeight)),
            Fact("timer", length).At(Place.TopLeft(0, LineHeight, FirstColumn, LineHeight)),
            Fact("computer", facts.opponent).At(Place.AlongTop(LineHeight, left: FirstColumn)),
            Fact("add", facts.headStart).At(Place.AlongTop(LineHeight, y: LineHeight, left: FirstColumn)),
        };
    }

    protected override void dirtyUpdate()
    {
        // Needs exactly two players, the person first and the computer second, which is the order
        // ChallengeLadder fills them in. With nothing selected, or another kind of match, the
        // labels keep their last words.
        if (Model.Selected is not TricksMatchInitData { tricksPlayers: [var person, var computer] } challenge)
            return;

        goal.Text = L.LT("challenges.goal", challenge.victoryScore);

        // The two highest levels are a match for each other.
        opponent.Text = L.LT(computer.aiLevel == 1 ? "challenges.opponent.medium" : "challenges.opponent.hard");
        // Only the difference counts. A head start of -6 in the ladder gives the person 0 points
        // and the computer 6: 0 - 6 = -6 falls to the last arm and is shown as 6 for the computer.
        headStart.Text = (person.startingPoints - computer.startingPoints) switch
        {
            0 => L.LT("challenges.headstart.none"),
            > 0 and var lead => L.LT("challenges.headstart.person", Points(lead)),
            var lead => L.LT("challenges.headstart.computer", Points(-lead)),
        };
    }

    private static string Points(int count) => L.LT(count == 1 ? "challenges.points.one" : "challenges.points.many", count);

    private static Label Words() => Texts.Fitted("", Letters.Text(16, FontWeight.Medium), Alignment.Left);

    private static SceneObject Fact(string icon, Label words) => new("Fact")
    {
        Marks.Icon(icon, 22, Palette.BrassDark).At(Place.Left(0, 0, 22, 22)), new SceneObject("Words") { Place.Fill(30, 0, 0, 0), words },
    };
}
