using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Solo;
using Vesk.utils.localization;

namespace Tricks.Matches;

/// <summary>What the end of a game tells between the players and the buttons: achievements, and what has decided it. It lies on the panel, which grows by a line for it.</summary>
internal sealed class SummaryNotes : Component
{
    private const float WholeLine = 964;
    private const float SecondLine = 20;
    private const float SentenceHeight = 34;

    [Authored] private SceneObject achievements = null!;
    [Authored] private SceneObject tie = null!;
    private Label? sentence;

    /// <summary>None while the panel has no room for it. Once it has, that stays.</summary>
    public string? Sentence
    {
        get => sentence?.Text;
        set
        {
            sentence ??= MakeRoom();
            sentence.Text = value ?? "";
        }
    }

    /// <param name="top">Of the first line, from the panel's upper edge.</param>
    public static SceneObject On(SceneObject panel, float top)
    {
        var notes = new SummaryNotes
        {
            achievements = Achievements().At(Place.TopLeft(38, top, 640, 28)),
            tie = Texts.Line("match.endofgame.tie", Letters.Note, Alignment.Right).Localized().At(Place.TopRight(38, top + 2, 500, 24)),
        };
        return panel.With(notes).With(notes.achievements, notes.tie);
    }

    /// <param name="mayGrow">Otherwise two achievements share a line, and only their names have room.</param>
    public void Show(AchievementFace[] earned, bool isTie, string? words, bool mayGrow)
    {
        (achievements.IsActive, tie.IsActive) = (earned.Length > 0, isTie);
        if (!isTie)
            achievements.Sized(WholeLine);
        if (words is not null)
            Sentence = words;

        var needsTwoLines = earned.Length == 2 && words is null && mayGrow;
        if (needsTwoLines)
        {
            Grow();
            var (width, height) = ((RectangleTransform)achievements.transform).Size;
            achievements.Sized(width, height + SecondLine);
        }
        var names = earned.Length == 1 || needsTwoLines
            ? string.Join('\n', earned.Select(static face => L.LT("match.endofgame.achieved.for", face.Name, face.Task)))
            : string.Join(", ", earned.Select(static face => face.Name));
        achievements.GetBelow<Label>(includeInactive: true)!.Text = L.LT("match.endofgame.achieved", names);
    }

    private static SceneObject Achievements() => new("Achievements")
    {
        new RectangleTransform(), Marks.Icon("trophy", 22, Palette.BrassDark).At(Place.Left(0, 0, 22, 22)),
        Texts.Line("", Letters.Label).At(Place.Fill(30, 0, 0, 0)),
    };

    private void Grow() => ((RectangleTransform)transform).SizeDelta += new Vector2(0, SecondLine);

    /// <summary>Below achievements, the sentence goes on as they begin.</summary>
    private Label MakeRoom()
    {
        Grow();
        var (alignment, place) = achievements.IsActive
            ? (Alignment.Left, Place.BottomLeft(68, 89, 934, SentenceHeight))
            : (Alignment.Centre, Place.Bottom(0, 93, 980, SentenceHeight));
        return gameObject.Add(Texts.Line("", Letters.Text(19), alignment).Named("What decided").At(place)).Get<Label>()!;
    }
}
