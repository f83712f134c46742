using Stage;

namespace Tricks.Table;

/// <summary>Where the cards of a hand lie: along an arc round the middle one, each on top of its left neighbour.</summary>
/// <param name="Gap">From card to card, as long as they fit into <paramref name="Width"/>.</param>
/// <param name="Width">From the first card's left edge to the last one's right, at most.</param>
/// <param name="Degrees">From card to card. A negative turn hangs the fan from above.</param>
/// <param name="Scale">Of the cards.</param>
internal sealed record Fan(float Gap, float Width, float Degrees, float Scale = 1)
{
    // Later cards lie a little nearer to the camera, too little to be seen.
    private const float Thickness = 0.02f;

    public static Fan Own { get; } = new(Gap: 95, Width: 845, Degrees: 1.4f);

    public static Fan Opponents { get; } = new(Gap: 44, Width: 490, Degrees: -2.2f, Scale: 0.62f);

    /// <summary>Lays out all children of the hand.</summary>
    public void Spread(Transform hand)
    {
        var count = hand.Children.Count;
        var gap = Math.Min(Gap, (Width - CardLook.Size.X * Scale) / Math.Max(1, count - 1));
        // A crowded hand bends no more than one that just fits, or its outer cards would leave the window.
        var degrees = Degrees * gap / Gap;
        for (var index = 0; index < count; index++)
        {
            var steps = index - (count - 1) / 2f;
            var drop = gap * Angle.ToRadians(degrees) * steps * steps / 2;
            var card = hand.Children[index];
            card.LocalPosition = new Vector3(gap * steps, -drop, -Thickness * index);
            card.LocalRotation = Quaternion.FromEuler(0, 0, -degrees * steps);
            card.LocalScale = Vector3.One * Scale;
        }
    }
}
