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
    /// <param name="offered">May be of any length.</param>
    /// <param name="draft">The text as it is so far.</param>
    /// <param name="isCut">There was no room for the rest.</param>
    public string Of(string offered, Draft draft, out bool isCut)
    {
        var (before, after) = (draft.Text[..draft.Start], draft.Text[draft.End..]);
        var room = MaxLength > 0 ? MaxLength - before.Length - after.Length : int.MaxValue;
        // Only a validator can make room for characters beyond these.
        var text = Cleaned(offered, most: Validator is null && room < int.MaxValue ? Math.Max(0, room) + 1 : int.MaxValue);
        var admitted = new StringBuilder();
        isCut = false;
        for (int start = 0, end; start < text.Length; start = end)
        {
            end = Letters.After(text, start);
            var letter = Validator is null ? text[start..end] : Validated(text[start..end], before + admitted, after);
            isCut = admitted.Length + letter.Length > room;
            if (isCut)
                break;
            admitted.Append(letter);
        }
        return admitted.ToString();
    }

    /// <summary>A code or a password is often copied with the end of its line, which is no part of it.</summary>
    private string Cleaned(string text, int most)
    {
        text = text.ReplaceLineEndings("\n").Replace('\t', ' ');
        if (!TakesBreaks)
            text = text.Trim('\n').Replace('\n', ' ');
        return string.Concat(text.EnumerateRunes().Where(static rune => rune.Value == '\n' || !Rune.IsControl(rune)).Take(most));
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
