using System.Text.RegularExpressions;
using Stage;
using Stage.UI;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>Keeps characters out of the field beside it, after whatever check that has already.</summary>
internal sealed class FilterInputWithRegex : Component, IOnStarted
{
    /// <summary>What matches it is refused.</summary>
    [Authored]
    public string regexValidation = "[\n]";

    private Regex pattern = null!;

    public void OnStarted()
    {
        pattern = new Regex(regexValidation);
        var field = this.GetComponentOrThrow<TextField>();
        var earlier = field.Validator;
        field.Validator = (text, position, character) => Admit(earlier?.Invoke(text, position, character) ?? character);
    }

    private char Admit(char character) => char.IsSurrogate(character) || pattern.IsMatch(character.ToString()) ? '\0' : character;
}
