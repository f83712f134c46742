using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils.localization;

namespace Tricks.Menus;

/// <summary>
/// A form's one line on what isn't right yet. It says nothing of a field that the player hasn't come to. It is a quiet hint while
/// that field is being typed into or was left empty; once the player has left a wrong entry, the words stand in red below it.
/// </summary>
internal sealed class Complaint : Component, IEveryFrame
{
    private Subject? subject;
    private FieldError? red;

    [Authored] private Label words = null!;

    /// <param name="subjects">Each an <see cref="About"/>, in the order in which they matter.</param>
    public static SceneObject Line(params SceneObject[] subjects) => Line(out _, subjects);

    /// <param name="words">For a form's behaviour that writes them itself.</param>
    /// <inheritdoc cref="Line(SceneObject[])" path="/param"/>
    public static SceneObject Line(out Label words, params SceneObject[] subjects)
    {
        words = Texts.Fitted("", Letters.Note);
        return new SceneObject("Complaint") { words, new Complaint { words = words }, subjects };
    }

    /// <summary>A sign without a look of its own, which the form's behaviour activates while that entry isn't right.</summary>
    /// <param name="key">Of the words; none where the behaviour writes them.</param>
    public static SceneObject About(TextField field, string? key = null) => new("Sign", active: false) { new Subject { Field = field, Key = key } };

    public void EveryFrame()
    {
        var before = subject;
        subject = GetBelow<Subject>();
        if (subject != before && (subject ?? before)!.Key is not null)
            words.Text = subject is null ? "" : L.LT(subject.Key!);

        var wrong = subject?.Field is { Text: not "", IsEditing: false } left ? left.Get<FieldError>() : null;
        if (wrong != red)
            red?.Message = "";
        (red = wrong)?.Message = words.Text;
        words.Alpha = wrong is null && subject is { WasReached: true } ? 1 : 0;
    }

    private sealed class Subject : Component, IEveryFrame
    {
        private bool wasSelected;
        private bool wasLeft;

        [Authored]
        public TextField Field { get; init; } = null!;

        [Authored]
        public string? Key { get; init; }

        public bool WasReached => Field.Text != "" || wasLeft;

        public void EveryFrame()
        {
            wasLeft |= wasSelected && !Field.IsSelected;
            wasSelected = Field.IsSelected;
        }
    }
}
