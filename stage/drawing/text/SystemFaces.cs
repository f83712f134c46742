using System.Text;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// The system's fonts, for letters that none of ours has: people write their names in every script. Whoever sends ten thousand rare
/// signs must not stop the game, so each is looked for once.
/// </summary>
internal sealed class SystemFaces
{
    private readonly Dictionary<int, FontFace?> faces = [];
    private readonly Dictionary<string, FontFace> found = [];
    private readonly Lazy<InstalledFonts?> installed = new(InstalledFonts.Open);

    /// <summary>None when no font has it.</summary>
    public FontFace? FaceFor(int letter)
    {
        if (!faces.TryGetValue(letter, out var face))
            faces[letter] = face = OperatingSystem.IsLinux() ? installed.Value?.FaceWith(letter) : AskSystem(letter);
        return face;
    }

    /// <summary>Each question takes a while, so a letter first looks among its neighbours. A symbol might find itself there without its colours.</summary>
    private FontFace? AskSystem(int letter)
    {
        if (Rune.IsLetter(new Rune(letter)) && found.Values.FirstOrDefault(face => face.Has(letter)) is { } neighbour)
            return neighbour;
        if (SKFontManager.Default.MatchCharacter(letter) is not { } typeface)
            return null;
        if (!found.TryGetValue(typeface.FamilyName, out var face))
            found[typeface.FamilyName] = face = new FontFace(typeface);
        return face;
    }
}
