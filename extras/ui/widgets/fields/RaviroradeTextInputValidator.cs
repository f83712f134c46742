using Stage;
using Stage.UI;

namespace ravirorade;

/// <summary>Lets only the characters of a text asset into a field: <c>Validator = validator.Validate</c>. Without one, all.</summary>
public sealed class RaviroradeTextInputValidator(TextAsset? validCharacters = null) : Asset
{
    public override string Name { get; set; } = nameof(RaviroradeTextInputValidator);

    /// <inheritdoc cref="CharacterValidator"/>
    public char Validate(string text, int position, char character) =>
        validCharacters is null || validCharacters.Text.Contains(character) ? character : '\0';
}
