namespace Stage.Drawing;

/// <summary>
/// The glyphs of a word with their places, for a font size of 1: one shaping serves every size.
/// </summary>
internal sealed record ShapedWord(ushort[] Glyphs, Vector2[] Places, float[] Stops, bool IsComplete)
{
    /// <summary>
    /// The last place in its first half where the word can be parted unseen, since no glyph depends on one beyond it; 0 for none.
    /// </summary>
    public int Seam { get; init; }

    /// <summary><see cref="Stops"/> are the places before, between and behind the characters.</summary>
    public float Width => Math.Abs(Stops[^1] - Stops[0]);

    public bool IsRightToLeft => Stops[0] > Stops[^1];
}
