using Stage;
using Stage.UI;

namespace marro;

/// <summary>
/// Keeps emoji out of the fields that name it: <c>Validator = validator.Validate</c>. Every pair of surrogates is refused,
/// since its second half is, and a field takes a letter whole or not at all.
/// </summary>
public sealed class StripEmojisValidator : Asset
{
    /// <summary>The first code unit that is refused.</summary>
    public const int EmojiIndex = 55357;

    private int startSelectIndex;
    private int endSelectIndex;

    public override string Name { get; set; } = nameof(StripEmojisValidator);

    /// <summary>Of several fields that share it, the last to start.</summary>
    public TextField? inputField { get; private set; }

    /// <summary>Whether some of that field's text is selected.</summary>
    public bool isSelected => startSelectIndex != endSelectIndex;

    public void Init(TextField inputField)
    {
        StopListening();
        this.inputField = inputField;
        NoteSelection(inputField.Selection);
        inputField.onSelectionChanged.Add(NoteSelection);
    }

    /// <inheritdoc cref="CharacterValidator"/>
    public char Validate(string text, int pos, char ch) => ch < EmojiIndex ? ch : '\0';

    protected override void Free() => StopListening();

    private void StopListening() => inputField?.onSelectionChanged.Remove(NoteSelection);

    private void NoteSelection((int Start, int End) selection) => (startSelectIndex, endSelectIndex) = selection;
}
