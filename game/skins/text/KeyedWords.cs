using localization;
using ravirorade.localization;
using Stage;
using Stage.UI;

namespace Tricks.Skins;

/// <summary>Lets a piece speak the player's language: <c>Buttons.Brass("menu.solo").Localized()</c>.</summary>
internal static class KeyedWords
{
    /// <summary>Takes the words that the piece was given as keys. Raw labels, such as a player's name, stay as they are.</summary>
    public static SceneObject Localized(this SceneObject piece)
    {
        foreach (var dropDown in piece.GetAllBelow<DropDown>(includeInactive: true))
        {
            if (dropDown.Get<GlxDropdownLocalizer>() is null)
                dropDown.gameObject.Add(new GlxDropdownLocalizer { dropdownKeys = [.. dropDown.Options] });
        }
        foreach (var label in piece.GetAllBelow<Label>(includeInactive: true))
        {
            if (label is { Text: not "", IsRaw: false } && label.Get<GlxLocalizer>() is null)
                label.gameObject.Add(new GlxLocalizer { locKey = label.Text });
        }
        return piece;
    }
}
