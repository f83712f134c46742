using System.Text;

namespace Stage.UI;

/// <summary>Judges one character that the player wants to put in: gives it back, or another one, or <c>'\0'</c> to refuse it.</summary>
/// <param name="text">As it is so far, without what the character replaces.</param>
/// <param name="position">Where it would go.</param>
public delegate char CharacterValidator(string text, int position, char character);

/// <summary>What a field lets in of a typed or pasted text. A letter of several characters comes in whole or not at all.</summary>
internal readonly record struct Admission(bool TakesBreaks, int MaxLength, CharacterValidator? Validator)
{
    /// <summary>The part of the offered text that may replace the draft's selection.</summary>
    public string Of(string offered, Draft draft)
    {
        var (before, after) = (draft.Text[..draft.Start], draft.Text[draft.End..]);
        var room = MaxLength > 0 ? MaxLength - before.Length - after.Length : int.MaxValue;
        var text = Cleaned(offered);
        var admitted = new StringBuilder();
        for (int start = 0, end; start < text.Length; start = end)
        {
            end = Letters.After(text, start);
            var letter = Validator is null ? text[start..end] : Validated(text[start..end], before + admitted, after);
            if (admitted.Length + letter.Length > room)
                break;
            admitted.Append(letter);
        }
        return admitted.ToString();
    }

    /// <summary>A code or a password is often copied with the end of its line, which is no part of it.</summary>
    private string Cleaned(string text)
    {
        text = text.ReplaceLineEndings("\n").Replace('\t', ' ');
        if (!TakesBreaks)
            text = text.Trim('\n').Replace('\n', ' ');
        return string.Concat(text.EnumerateRunes().Where(static rune => rune.Value == '\n' || !Rune.IsControl(rune)));
    }

    private string Validated(string letter, string before, string after)
    {
        var validated = "";
        foreach (var character in letter)
        {
            var judged = Validator!(before + validated + after, before.Length + validated.Length, character);
            if (judged == '\0')
                return "";
            validated += judged;
        }
        return validated;
    }
}
