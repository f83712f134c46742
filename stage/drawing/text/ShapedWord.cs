namespace Stage.Drawing;

/// <summary>
/// The glyphs of a word with their places, for a font size of 1: one shaping serves every size.
/// </summary>
internal sealed record ShapedWord(ushort[] Glyphs, Vector2[] Places, float[] Stops, bool IsComplete)
{
    /// <summary><see cref="Stops"/> are the places before, between and behind the characters.</summary>
    public float Width => Stops[^1];
}
