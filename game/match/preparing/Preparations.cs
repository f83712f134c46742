using marro;
using Stage;

namespace Tricks.Matches;

/// <summary>Does behind the curtain what would make a frame of the first round late. The match looks and plays the same without it.</summary>
internal static class Preparations
{
    public static SceneObject Build() => new("Preparations")
    {
        new DryRun(),
        new EntityView(), new PlaymatViewDataProvider(), new PreparedDrawings(), new DrawingsOfMatch(),
    };
}
